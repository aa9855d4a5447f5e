using System.Net;

namespace Tavik.API.APIClient;

/// <summary>The one way out of the app, for requests and downloads alike.</summary>
public static class Web
{
    /// <summary>The address of the server that the app brings along. It is reached inside the process: no port, nothing to start.</summary>
    public const string BuiltInServer = "http://server.internal";

    private static HttpClient? _client;

    /// <summary>Has no time-out of its own: a bundle may take long, and each request knows its own patience.</summary>
    public static HttpClient Client { get => _client ??= NewClient(); internal set => _client = value; }

    public static bool IsBuiltIn(string address) => address.StartsWith(BuiltInServer, StringComparison.Ordinal);

    internal static void Reset()
    {
        _client?.Dispose();
        _client = null;
    }

    private static HttpClient NewClient() => new(new BuiltInServerHandler(new SocketsHttpHandler
    {
        ConnectTimeout = TimeSpan.FromSeconds(10),
        PooledConnectionLifetime = TimeSpan.FromMinutes(5),
        AutomaticDecompression = DecompressionMethods.All,
    }))
    { Timeout = Timeout.InfiniteTimeSpan };
}
