/*
 * Maps one opera of the shop's catalogue, with its texts, counts and picture address; the
 * inherited calls fetch it, and its number is the key.
 */
using System.Text.Json.Serialization;
using Tavik.API.APIClient;

namespace Tavik.API;

/// <summary>One opera of the catalogue of stories.</summary>
public sealed class Opera : RESTfulAPI<Opera, int>
{
    [JsonPropertyName("id")]
    public override int ID { get; set; }

    [JsonPropertyName("code")]
    public string? Code { get; set; }

    [JsonPropertyName("base_name")]
    public string? BaseName { get; set; }

    [JsonPropertyName("title")]
    public string? Title { get; set; }

    [JsonPropertyName("summay")]
    public string? Summary { get; set; }

    [JsonPropertyName("sort_key")]
    public int SortKey { get; set; }

    [JsonPropertyName("num_of_stories")]
    public int NumOfStories { get; set; }

    /// <summary>
    /// A text, unlike the two story counts, so it must be parsed before any reckoning.
    /// </summary>
    [JsonPropertyName("num_of_songs")]
    public string? NumOfSongs { get; set; }

    [JsonPropertyName("image_url")]
    public string? ImageURL { get; set; }

    [JsonPropertyName("num_of_free_stories")]
    public int NumOfFreeStories { get; set; }

    [JsonPropertyName("sound_title")]
    public string? SoundTitle { get; set; }

    [JsonPropertyName("main_sound_title1")]
    public string? MainSoundTitle1 { get; set; }

    [JsonPropertyName("main_sound_title2")]
    public string? MainSoundTitle2 { get; set; }

    /// <summary>
    /// All and Save go here; Find and PathForDestroy build on TableName instead and do not have
    /// /shop in front.
    /// </summary>
    public override string Path => "/shop/operas";
}
