/*
 * Maps one page of notices; a field that the answer leaves out stays null or 0.
 */
using System.Text.Json.Serialization;
using Tavik.API.APIClient;

namespace Tavik.API;

/// <summary>The notices, newest page first.</summary>
public sealed class Informations : Json.Serializable
{
    [JsonPropertyName("informations")]
    public List<Information>? Data { get; set; }

    [JsonPropertyName("next_id")]
    public int NextID { get; set; }
}
