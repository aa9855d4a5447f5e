using System.Text.Json.Serialization;
using Tavik.API.APIClient;

namespace Tavik.API;

/// <summary>The operas whose downloads are asked for.</summary>
public sealed class OperaCodes : Json.Serializable
{
    [JsonPropertyName("codes")]
    public List<string>? Codes { get; set; }
}
