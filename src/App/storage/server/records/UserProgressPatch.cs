using System.Text.Json.Serialization;
using Tavik.API.APIClient;

namespace Tavik.API;

/// <summary>The progress that the server holds ready for one child.</summary>
public sealed class UserProgressPatch : Json.Serializable
{
    [JsonPropertyName("user_code")]
    public string? UserCode { get; set; }

    [JsonPropertyName("progresses")]
    public List<Progress>? Progresses { get; set; }
}
