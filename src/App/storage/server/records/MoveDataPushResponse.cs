using System.Text.Json.Serialization;
using Tavik.API.APIClient;

namespace Tavik.API.MoveData;

/// <summary>Where the old device uploads its archive.</summary>
public sealed class MoveDataPushResponse : Json.Serializable
{
    [JsonPropertyName("presigned_url")]
    public string? PresignedURL { get; set; }
}
