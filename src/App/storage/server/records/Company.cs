/*
 * Gives the music school companies at /master/companies through the inherited calls, each keyed by
 * its text code and offering its name as drop-down entry.
 */
using System.Text.Json.Serialization;
using Tavik.API.APIClient;

namespace Tavik.API.Master;

/// <summary>A company that runs music schools.</summary>
public sealed class Company : RESTfulAPI<Company, string>, DropdownOption
{
    [JsonPropertyName("code")]
    public override string? ID { get; set; }

    [JsonPropertyName("name")]
    public string? Name { get; set; }

    public override string Path => "/master/companies";

    public string Text => Name ?? "";
}
