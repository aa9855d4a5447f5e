/*
 * Maps one notice, whose published_at text becomes a date only when PublishedAt is read.
 */
using System.Text.Json.Serialization;
using Tavik.API.APIClient;
using System.Globalization;

namespace Tavik.API;

/// <summary>One notice to the parents.</summary>
public sealed class Information : RESTfulAPI<Information, int>
{
    [JsonPropertyName("id")]
    public override int ID { get; set; }

    [JsonPropertyName("title")]
    public string? Title { get; set; }

    [JsonPropertyName("body")]
    public string? Body { get; set; }

    [JsonPropertyName("unread")]
    public bool Unread { get; set; }

    [JsonPropertyName("published_at")]
    public string? published_at { get; set; }

    /// <summary>
    /// Throws a FormatException when the text is missing or unreadable.
    /// </summary>
    public DateTime PublishedAt => DateTime.Parse(published_at ?? "", CultureInfo.InvariantCulture);

    /// <summary>
    /// Humanizer treats "information" as uncountable, so the derived path would be /information.
    /// </summary>
    public override string Path => "/informations";
}
