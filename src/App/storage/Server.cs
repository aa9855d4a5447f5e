using System.Text.Json;
using System.Text.Json.Serialization;
using Engine;

namespace Tavik.API.APIClient;

/// <summary>Where the app's server is. Without an address of its own the app uses the server that it brings along.</summary>
public sealed class Server
{
    public const string Directory = "API";
    public const string FilePath = Directory + "/Server";

    private static Server? _instance;

    [JsonInclude, JsonPropertyName("production")]
    private string _production = "";

    [JsonInclude, JsonPropertyName("staging")]
    private string _staging = "";

    /// <summary>The settings, read at first use and kept. Null makes the next use read them again.</summary>
    public static Server Instance { get => _instance ??= Load(); internal set => _instance = value; }

    /// <summary>What every request's path is put behind.</summary>
    [JsonIgnore]
    public string EndPoint { get; private set; } = "";

    private static Server Load()
    {
        var settings = Read();
        settings.EndPoint = Device.IsDebug ? settings._staging : settings._production;
        return settings;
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
}
