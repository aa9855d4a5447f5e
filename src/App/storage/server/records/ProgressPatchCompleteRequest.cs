using System.Text.Json.Serialization;
using Tavik.API.APIClient;

namespace Tavik.API;

/// <summary>Tells the server which progress the device has taken over.</summary>
public sealed class ProgressPatchCompleteRequest : Json.Serializable
{
    [JsonPropertyName("patched_ids")]
    public List<int> PatchedIDs { get; set; } = [];
}
