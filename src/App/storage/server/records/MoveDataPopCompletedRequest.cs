using System.Text.Json.Serialization;
using Tavik.API.APIClient;

namespace Tavik.API.MoveData;

/// <summary>The new device has taken the data over. The code holds the parent's own: it never goes to a log.</summary>
public sealed class MoveDataPopCompletedRequest : Json.Serializable
{
    [JsonPropertyName("move_code")]
    public string? MoveCode { get; set; }
}
