/*
 * Maps the answer to a cancelled move; Message stays null when none comes.
 */
using System.Text.Json.Serialization;
using Tavik.API.APIClient;

namespace Tavik.API.MoveData;

/// <summary>The move is called off.</summary>
public sealed class MoveDataCancelResponse : Json.Serializable
{
    [JsonPropertyName("message")]
    public string? Message { get; set; }
}
