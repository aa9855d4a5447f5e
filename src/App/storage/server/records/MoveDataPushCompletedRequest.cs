using System.Text.Json.Serialization;
using Tavik.API.APIClient;

namespace Tavik.API.MoveData;

/// <summary>The upload is complete. The code holds the parent's own: it never goes to a log.</summary>
public sealed class MoveDataPushCompletedRequest : Json.Serializable
{
    [JsonPropertyName("move_code")]
    public string? MoveCode { get; set; }
}
