/*
 * Passes score uploads to a connector and turns the JSON answers into objects. Initialize must
 * have finished before the first WebRequest. Each request checks reachability, waits for the
 * single turn, sends its body and reads the answer.
 */
using Corvane2018.Lib;
using Engine;
using Tavik.API.APIClient;

/// <summary>Sends score uploads one at a time, in the order of asking.</summary>
public sealed class CorvaneNetworkManager : Singleton<CorvaneNetworkManager>
{
    private readonly SemaphoreSlim _turn = new(1, 1);
    private INetworkConnector? networkConnector;

    /// <summary>
    /// Asked afresh at each reading; nothing is remembered here.
    /// </summary>
    public bool IsConnectFailed => !Reachability.ServerAnswers;

    public static bool IsSuccessApi(int result_code) => result_code is >= Defines.RESULT_SUCCESS_MIN and < Defines.RESULT_SUCCESS_MAX;

    public async Task Initialize(INetworkConnector myConnector, string url, string globalVersion) =>
        networkConnector = await myConnector.Initialize(url, globalVersion);

    /// <summary>Fails when the server cannot be reached, refuses, or answers with something that cannot be read.</summary>
    public Task<TRecv> WebRequest<TSend, TRecv>(string method, string api, TSend body, IProgress<float>? reportProgress = null)
        where TSend : class
        where TRecv : class => Worker.ToItsEnd(() => Exchange<TSend, TRecv>(method, api, body, reportProgress));

    private async Task<TRecv> Exchange<TSend, TRecv>(string method, string api, TSend body, IProgress<float>? reportProgress)
        where TSend : class
        where TRecv : class
    {
        // Checked before queueing, so without a reachable server the caller fails at once.
        if (IsConnectFailed)
            throw new IOException("ConnectFailed Exception");
        // Outside the try: the finally block may release only a turn that was really taken.
        await _turn.WaitAsync();
        try
        {
            var connector = networkConnector ?? throw new InvalidOperationException("The network manager is not initialized");
            var answer = await connector.WebRequest(method, api, Json.Serialize(body, indented: false), reportProgress);
            // An answer of the bare JSON text null ends here; malformed JSON already fails inside
            // Deserialize.
            return Json.Deserialize<TRecv>(answer) ?? throw new InvalidDataException("The answer is empty");
        }
        finally
        {
            _turn.Release();
        }
    }
}
