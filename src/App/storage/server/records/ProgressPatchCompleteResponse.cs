/*
 * Maps the answer to a ProgressPatchCompleteRequest; Message stays null when none comes.
 */
using System.Text.Json.Serialization;
using Tavik.API.APIClient;

namespace Tavik.API;

/// <summary>The server's thanks for it.</summary>
public sealed class ProgressPatchCompleteResponse : Json.Serializable
{
    [JsonPropertyName("message")]
    public string? Message { get; set; }
}
