using System.Text.Json.Serialization;

namespace Tavik.API.APIClient;

/// <summary>One thing that the server did not like about a record.</summary>
public sealed class ValidationError
{
    [JsonPropertyName("code")]
    public string? Code { get; set; }

    [JsonPropertyName("message")]
    public string? Message { get; set; }
}
