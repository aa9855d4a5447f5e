using System.Text.Json.Serialization;
using Tavik.API.APIClient;

namespace Tavik.API.MoveData;

/// <summary>The old device wants to upload its data. The code holds the parent's own: it never goes to a log.</summary>
public sealed class MoveDataPushRequest : Json.Serializable
{
    [JsonPropertyName("move_code")]
    public string? MoveCode { get; set; }
}
