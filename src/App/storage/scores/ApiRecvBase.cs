/*
 * The common shape of upload answers: a meta part with status and messages, and a data part with a
 * message. Json skips members without a JSON name, so each property here carries one.
 */
using System.Text.Json.Serialization;
using Tavik.API.APIClient;

/// <summary>What every answer to an upload has.</summary>
public abstract class ApiRecvBase
{
    /// <summary>
    /// Stays null when the answer leaves it out, so readers must check first.
    /// </summary>
    [JsonPropertyName("meta")]
    public ApiRecvBase_Meta? meta { get; set; }

    [JsonPropertyName("data")]
    public ApiRecvBase_Data? data { get; set; }

    public sealed class ApiRecvBase_Meta
    {
        [JsonPropertyName("status")]
        public int status { get; set; }

        [JsonPropertyName("message")]
        public string? message { get; set; }

        [JsonPropertyName("validation_errors")]
        public ValidationError[]? validation_errors { get; set; }
    }

    public sealed class ApiRecvBase_Data
    {
        [JsonPropertyName("message")]
        public string? message { get; set; }
    }
}
