/*
 * Maps the answer to a finished upload; Message stays null when none comes.
 */
using System.Text.Json.Serialization;
using Tavik.API.APIClient;

namespace Tavik.API.MoveData;

/// <summary>The server has the archive.</summary>
public sealed class MoveDataPushCompletedResponse : Json.Serializable
{
    [JsonPropertyName("message")]
    public string? Message { get; set; }
}
