using System.Text.Json.Serialization;
using Engine;

namespace Tavik.API.APIClient;

/// <summary>Where the app's server is, and how it feels. Without an address of its own the app uses the server that it brings along.</summary>
public sealed class Server : TableAsset
{
    public const string Directory = "API";
    public const string FilePath = Directory + "/Server";

    private static Server? _instance;

    /// <summary>The settings, read at first use and kept as long as the app runs.</summary>
    public static Server Instance
    {
        get
        {
            if (_instance == null)
                Use(Resources.Load<Server>(FilePath) ?? new());
            return _instance!;
        }
    }

    [JsonInclude]
    public string Production { get; private set; } = "";

    [JsonInclude]
    public string Staging { get; private set; } = "";

    /// <summary>What every request's path is put behind.</summary>
    [JsonIgnore]
    public string EndPoint { get; private set; } = "";

    /// <summary>The server said that it is busy, and no request has begun since.</summary>
    [JsonIgnore]
    public bool IsUnavailable { get; private set; }

    [JsonIgnore]
    public bool AcceptsClientVersion { get; private set; }

    /// <summary>Puts another address in the place of the settings, as tests and the option for it do.</summary>
    public static void UseAddress(string address) => Use(new() { Production = address, Staging = address });

    /// <summary>Asks which version of the app the server still understands.</summary>
    public async Task CheckRequiredVersion()
    {
        var answer = await HTTPClient.Get<Version>() ?? throw new HttpRequestException("The server names no version");
        AcceptsClientVersion = System.Version.Parse(Defines.VESSA_APP_VERSION) >= answer.Required;
    }

    private static void Use(Server server)
    {
        if (_instance != null)
            Forget();
        _instance = server;
        var address = (Device.IsDebug ? server.Staging : server.Production).TrimEnd('/');
        (server.EndPoint, server.IsUnavailable) = (address == "" ? Web.BuiltInServer : address, false);
        HTTPClient.OnStart += () => server.IsUnavailable = false;
        HTTPClient.OnServiceUnavailable += () => server.IsUnavailable = true;
        Game.Ended += Forget;
    }

    /// <summary>Everything about one server: its settings, its token, whether it answers, and who is waiting for it.</summary>
    private static void Forget()
    {
        _instance = null;
        HTTPClient.Reset();
        (Session.Token, Session.IsOverdue) = (null, false);
        Reachability.Forget();
        Web.Reset();
    }

    public sealed class Version : Json.Serializable
    {
        [JsonPropertyName("required")]
        public string? _required { get; set; }

        public System.Version Required => System.Version.Parse(_required ?? "");
    }
}
