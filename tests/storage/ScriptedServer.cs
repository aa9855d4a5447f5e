/*
 * Stands in for the network by being the message handler of the app's HttpClient: a request ends
 * in SendAsync, is recorded in Requests and is answered by the function given to the constructor.
 * Constructing it redirects the global log, folders, server address and web client, so it must
 * come before the code under test runs. Dispose puts the log back, clears the address and deletes
 * the folder.
 */
using System.Net;
using Engine;
using Tavik.API.APIClient;

namespace Tests.Storage;

/// <summary>A server that answers as the test says and remembers what it was asked. The app runs in a folder of its own.</summary>
internal sealed class ScriptedServer : HttpMessageHandler
{
    private readonly Func<Asked, CancellationToken, Task<(int Status, HttpContent Body)>> _answer;
    private readonly string _folder = Directory.CreateTempSubdirectory("client").FullName;
    /// <summary>
    /// Field initializers run before the constructor's body, so this still catches the sink that
    /// was set before.
    /// </summary>
    private readonly Action<string> _logBefore = Log.Sink;

    /// <summary>
    /// The function is called twice for one request, once for the status and once for the body, so
    /// both calls must agree. Answers that change from call to call belong in the other
    /// constructor.
    /// </summary>
    public ScriptedServer(Func<Asked, (int Status, string Body)> answer)
        : this((asked, _) => Task.FromResult((answer(asked).Status, (HttpContent)new StringContent(answer(asked).Body))))
    {
    }

    public ScriptedServer(Func<Asked, CancellationToken, Task<(int Status, HttpContent Body)>> answer)
    {
        _answer = answer;
        Log.Sink = Lines.Add;
        Folders.Under(_folder);
        Server.UseAddress("http://family.test");
        // There is no time limit here, so that the app's own waiting time is what a test measures.
        Web.Client = new HttpClient(this, disposeHandler: false) { Timeout = Timeout.InfiniteTimeSpan };
    }

    public List<Asked> Requests { get; } = [];

    public List<string> Lines { get; } = [];

    public bool IsGone { get; set; }

    protected override async Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken cancel)
    {
        // The app's look whether anybody is there.
        if (request.RequestUri!.AbsolutePath == "/version")
            return IsGone ? throw new HttpRequestException("no route") : new HttpResponseMessage(HttpStatusCode.OK);
        var asked = new Asked(request.Method.Method, request.RequestUri.AbsolutePath,
            request.Headers.TryGetValues("Authorization", out var values) ? values.Single() : "",
            request.Content == null ? "" : await request.Content.ReadAsStringAsync(cancel));
        // Recorded before the answer is awaited, so a request that is never answered and gets
        // cancelled counts too. The /version look returns earlier and is not listed.
        Requests.Add(asked);
        var (status, body) = await _answer(asked, cancel);
        return new HttpResponseMessage((HttpStatusCode)status) { Content = body, RequestMessage = request };
    }

    protected override void Dispose(bool disposing)
    {
        Server.UseAddress("");
        Log.Sink = _logBefore;
        Directory.Delete(_folder, recursive: true);
        base.Dispose(disposing);
    }

    internal sealed record Asked(string Method, string Path, string Token, string Body);
}
