/*
 * Maps one grade and stage for a course, as listed in a UserProgressPatch, with its creation time
 * kept as text until CreatedAt is read.
 */
using System.Text.Json.Serialization;
using Tavik.API.APIClient;
using System.Globalization;

namespace Tavik.API;

/// <summary>The grade and stage that a child shall have in one course.</summary>
public sealed class Progress : Json.Serializable
{
    [JsonPropertyName("patch_id")]
    public int ID { get; set; }

    [JsonPropertyName("content_ver")]
    public string? ContentVer { get; set; }

    [JsonPropertyName("category")]
    public string? CourseCode { get; set; }

    [JsonPropertyName("grade")]
    public int Grade { get; set; }

    [JsonPropertyName("stage")]
    public int Stage { get; set; }

    [JsonPropertyName("created_at")]
    public string? created_at { get; set; }

    /// <summary>
    /// A text with an offset or Z comes out in local time; a missing one throws a FormatException.
    /// </summary>
    public DateTime CreatedAt => DateTime.Parse(created_at ?? "", CultureInfo.InvariantCulture);
}
