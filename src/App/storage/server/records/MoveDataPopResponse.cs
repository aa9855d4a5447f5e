using System.Text.Json.Serialization;
using Tavik.API.APIClient;

namespace Tavik.API.MoveData;

/// <summary>Where the archive lies, and the parent code that the new device takes over.</summary>
public sealed class MoveDataPopResponse : Json.Serializable
{
    [JsonPropertyName("local_data_url")]
    public string? LocalDataUrl { get; set; }

    [JsonPropertyName("parent_code")]
    public string? ParentCode { get; set; }
}
