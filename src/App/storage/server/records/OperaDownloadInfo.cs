using System.Text.Json.Serialization;
using Tavik.API.APIClient;

namespace Tavik.API;

/// <summary>Where the bundle of one opera lies. The app takes the purchase address.</summary>
public sealed class OperaDownloadInfo : Json.Serializable
{
    [JsonPropertyName("code")]
    public string? Code { get; set; }

    [JsonPropertyName("base_name")]
    public string? BaseName { get; set; }

    [JsonPropertyName("content_url_free")]
    public string? ContentURLFree { get; set; }

    [JsonPropertyName("content_url_purchase")]
    public string? ContentURLPurchase { get; set; }
}
