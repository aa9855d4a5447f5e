using System.Text.Json;
using System.Text.Json.Serialization;
using Corvane2018.Lib;
using Engine;

namespace Tavik.API.APIClient;

/// <summary>Where the app's server is, and how it feels. Without an address of its own the app uses the server that it brings along.</summary>
public sealed class Server
{
    public const string Directory = "API";
    public const string FilePath = Directory + "/Server";

    private static Server? _instance;

    [JsonInclude, JsonPropertyName("production")]
    private string _production = "";

    [JsonInclude, JsonPropertyName("staging")]
    private string _staging = "";

    /// <summary>The settings, read at first use and kept as long as the app runs.</summary>
    public static Server Instance
    {
        get
        {
            if (_instance == null)
                Instance = Read();
            return _instance!;
        }

        internal set
        {
            _instance = value;
            value.Begin();
            Run.OnEnd(() =>
            {
                _instance = null;
                HTTPClient.Reset();
            });
        }
    }

    /// <summary>What every request's path is put behind.</summary>
    [JsonIgnore]
    public string EndPoint { get; private set; } = "";

    /// <summary>The server said that it is busy, and no request has begun since.</summary>
    [JsonIgnore]
    public bool IsUnavailable { get; private set; }

    [JsonIgnore]
    public bool AcceptsClientVersion { get; private set; }

    internal static Server At(string address) => new() { _production = address, _staging = address };

    /// <summary>Asks which version of the app the server still understands.</summary>
    public async Task CheckRequiredVersion()
    {
        var answer = await HTTPClient.Get<Version>() ?? throw new HttpRequestException("The server names no version");
        AcceptsClientVersion = System.Version.Parse(Defines.VESSA_APP_VERSION) >= answer.Required;
    }

    private void Begin()
    {
        var address = (Device.IsDebug ? _staging : _production).TrimEnd('/');
        EndPoint = address == "" ? Web.BuiltInServer : address;
        HTTPClient.OnStart += () => IsUnavailable = false;
        HTTPClient.OnServiceUnavailable += () => IsUnavailable = true;
    }

    private static Server Read()
    {
        var file = Path.Combine(Folders.Content, FilePath + ".json");
        try
        {
            return JsonSerializer.Deserialize<Server>(File.ReadAllBytes(file)) ?? new();
        }
        catch (Exception unreadable) when (unreadable is IOException or JsonException)
        {
            Log.Error(FilePath + " cannot be read", unreadable);
            return new();
        }
    }

    public sealed class Version : Json.Serializable
    {
        [JsonPropertyName("required")]
        public string? _required { get; set; }

        public System.Version Required => System.Version.Parse(_required ?? "");
    }
}
