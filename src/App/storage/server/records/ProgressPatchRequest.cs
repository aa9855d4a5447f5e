using System.Text.Json.Serialization;
using Tavik.API.APIClient;

namespace Tavik.API;

/// <summary>Asks for the progress that the server holds ready for some children.</summary>
public sealed class ProgressPatchRequest : Json.Serializable
{
    [JsonPropertyName("user_codes")]
    public List<string>? UserCodes { get; set; }
}
