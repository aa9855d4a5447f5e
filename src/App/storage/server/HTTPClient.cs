using System.Net;
using System.Net.Http.Headers;
using System.Text;
using System.Text.Json.Serialization;
using Engine;
using Tavik.API.APIClient.Extensions;

namespace Tavik.API.APIClient;

/// <summary>The app's requests to its server: one at a time, in the order of asking, with the parent's token, which it renews when it has grown old.</summary>
public static class HTTPClient
{
    /// <summary>A data move is the one request that the server may turn down in peace: a wrong code gives no data.</summary>
    private const string DataMove = "/move_data/";

    private static SemaphoreSlim _semaphore = new(1, 2);

    public static Action? OnServiceUnavailable { get; set; }

    /// <summary>The request got no answer at all.</summary>
    public static Action? OnNetworkError { get; set; }

    public static Action? OnStart { get; set; }

    /// <summary>An answer has come and is about to be read.</summary>
    public static Action? OnSuccess { get; set; }

    /// <summary>The request is over, whatever came of it: each OnStart has its OnEnd.</summary>
    public static Action? OnEnd { get; set; }

    /// <summary>How long one request may take; a family would not wait longer either.</summary>
    internal static TimeSpan TimeOut { get; set; } = TimeSpan.FromSeconds(30);

    private static string _host => Server.Instance.EndPoint;

    public static Task<T?> Get<T>() where T : class => Get<T>("/" + typeof(T).Name.ToSnake());

    /// <summary>The record below a path. A path that ends in somebody's code is shown in the log as <paramref name="shown"/>.</summary>
    public static async Task<T?> Get<T>(string path, string? shown = null) where T : class =>
        (await Request<Helper<T>>("GET", path, null, shown))?.Data;

    public static async Task<T[]> GetArray<T>(string path) =>
        (await Request<ArrayHelper<T>>("GET", path, null))?.Data ?? [];

    public static async Task<T?> Send<T>(string json, string path, string method) where T : class =>
        (await Request<Helper<T>>(method, path, json))?.Data;

    public static async Task<T[]> SendArray<T>(string json, string path, string method) =>
        (await Request<ArrayHelper<T>>(method, path, json))?.Data ?? [];

    public static Task<U?> SendAndGetResponse<T, U>(T request, string path, string method = "POST") where T : Json.ISerializable where U : class =>
        Send<U>(request.ToJson(), path, method);

    public static Task<U[]> SendAndGetArrayResponse<T, U>(T request, string path, string method = "POST") where T : Json.ISerializable =>
        SendArray<U>(request.ToJson(), path, method);

    /// <summary>As at the start of the app: no listeners, nobody waiting.</summary>
    internal static void Reset()
    {
        OnServiceUnavailable = OnNetworkError = OnStart = OnSuccess = OnEnd = null;
        TimeOut = TimeSpan.FromSeconds(30);
        _semaphore = new(1, 2);
    }

    /// <summary>Whoever waits behind a request gets its turn, also when the screen that sent it has gone.</summary>
    private static Task<TEnvelope?> Request<TEnvelope>(string method, string path, string? json, string? shown = null)
        where TEnvelope : class => Worker.ToItsEnd(() => Ask<TEnvelope>(method, path, json, shown));

    private static async Task<TEnvelope?> Ask<TEnvelope>(string method, string path, string? json, string? shown, bool mayRenew = true)
        where TEnvelope : class
    {
        shown ??= path;
        if (Session.IsOverdue && path != Session.Path)
            await Session.Create(QuenteralNative.GetParentCode());
        var (status, body) = await Exchange(method, path, json, shown);

        if (status.IsUnauthorized() && mayRenew && path != Session.Path)
        {
            await Session.Create(QuenteralNative.GetParentCode());
            return await Ask<TEnvelope>(method, path, json, shown, mayRenew: false);
        }

        var isRefused = status.IsClientError() && !status.IsUnauthorized();
        if (isRefused && path.StartsWith(DataMove, StringComparison.Ordinal))
            return null;

        if (status >= 400)
        {
            Log.Error($"{status} {shown}");
            if (status.IsServiceUnavailable())
                OnServiceUnavailable?.Invoke();
            throw new HttpRequestException(isRefused && method == "GET" ? "ClientError" : "StatusCode:" + status, null, (HttpStatusCode)status);
        }

        Log.Line($"{status} {shown}");
        OnSuccess?.Invoke();
        return Json.Deserialize<TEnvelope>(body);
    }

    /// <summary>Waits its turn, sends the request and reads the whole answer.</summary>
    private static async Task<(long Status, string Body)> Exchange(string method, string path, string? json, string shown)
    {
        using var request = new HttpRequestMessage(new(method), _host + path);
        var turn = _semaphore;
        await turn.WaitAsync();
        try
        {
            // Read only now: a request that waited behind a renewal carries the new token.
            SetRequestHeaders(request);
            if (json != null)
                request.Content = new StringContent(json, Encoding.UTF8, new MediaTypeHeaderValue("application/json"));
            Log.Line($"{method} {shown}");
            OnStart?.Invoke();
            using var patience = new CancellationTokenSource(TimeOut);
            using var answer = await Worker.Track(Web.Client.SendAsync(request, patience.Token));
            return ((long)answer.StatusCode, await answer.Content.ReadAsStringAsync());
        }
        catch (Exception broken) when (broken is HttpRequestException or OperationCanceledException)
        {
            Log.Error($"no answer to {method} {shown}", broken);
            OnNetworkError?.Invoke();
            throw broken as HttpRequestException ?? new HttpRequestException("The server did not answer in time", broken);
        }
        finally
        {
            turn.Release();
            OnEnd?.Invoke();
        }
    }

    private static void SetRequestHeaders(HttpRequestMessage request)
    {
        request.Headers.TryAddWithoutValidation("Authorization", "Token " + Session.Token);
        request.Headers.Add("X-OS-Type", "android");
    }

    /// <summary>What every answer is wrapped in; only its data leaves this class.</summary>
    public sealed class Helper<T>
    {
        [JsonPropertyName("meta")]
        public MetaData? Meta { get; set; }

        [JsonPropertyName("data")]
        public T? Data { get; set; }
    }

    public sealed class ArrayHelper<T>
    {
        [JsonPropertyName("meta")]
        public MetaData? Meta { get; set; }

        [JsonPropertyName("data")]
        public T[]? Data { get; set; }
    }

    public sealed class MetaData
    {
        [JsonPropertyName("status")]
        public int Status { get; set; }

        [JsonPropertyName("message")]
        public string? Message { get; set; }

        [JsonPropertyName("validation_errors")]
        public ValidationError[]? ValidationErrors { get; set; }
    }
}
