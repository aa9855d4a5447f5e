/*
 * Maps the answer to a finished takeover; Message stays null when none comes.
 */
using System.Text.Json.Serialization;
using Tavik.API.APIClient;

namespace Tavik.API.MoveData;

/// <summary>The move is over.</summary>
public sealed class MoveDataPopCompletedResponse : Json.Serializable
{
    [JsonPropertyName("message")]
    public string? Message { get; set; }
}
