using Engine;

namespace Tavik.API.APIClient;

/// <summary>
/// Whether the configured server answers; the built-in one always does. Asking costs nothing:
/// it gives what is known, and looks again in the background when that has grown old.
/// </summary>
public static class Reachability
{
    private static readonly TimeSpan GoodFor = TimeSpan.FromSeconds(10), Patience = TimeSpan.FromSeconds(3);

    private static bool _answers = true;
    private static long? _lookedAt;

    public static bool ServerAnswers
    {
        get
        {
            if (Web.IsBuiltIn(Server.Instance.EndPoint))
                return true;
            if (_lookedAt is not { } then || Environment.TickCount64 - then > GoodFor.TotalMilliseconds)
                _ = Look();
            return _answers;
        }
    }

    internal static void Forget() => (_answers, _lookedAt) = (true, null);

    /// <summary>Any answer counts, also a refusal: somebody is there.</summary>
    public static async Task<bool> Look()
    {
        _lookedAt = Environment.TickCount64;
        try
        {
            using var patience = new CancellationTokenSource(Patience);
            using var answer = await Web.Client.GetAsync(Server.Instance.EndPoint + "/version", HttpCompletionOption.ResponseHeadersRead, patience.Token);
            _answers = true;
        }
        catch (Exception silence) when (silence is HttpRequestException or OperationCanceledException)
        {
            if (_answers)
                Log.Line("the server does not answer");
            _answers = false;
        }

        return _answers;
    }
}
