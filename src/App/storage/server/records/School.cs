/*
 * Maps one school building, tied to its SchoolGroup by SchoolGroupsCode, and offers it as
 * drop-down entry.
 */
using System.Text.Json.Serialization;
using Tavik.API.APIClient;

namespace Tavik.API.Master;

/// <summary>One building of a music school.</summary>
public sealed class School : RESTfulAPI<School, string>, DropdownOption
{
    [JsonPropertyName("code")]
    public override string? ID { get; set; }

    [JsonPropertyName("name")]
    public string? Name { get; set; }

    [JsonPropertyName("address")]
    public string? Address { get; set; }

    [JsonPropertyName("school_groups_code")]
    public string? SchoolGroupsCode { get; set; }

    /// <summary>
    /// Serves All and Save; Find asks under TableName, /schools/{id}.
    /// </summary>
    public override string Path => "/master/schools";

    /// <summary>
    /// A building without a name gives an empty entry, not null.
    /// </summary>
    public string Text => Name ?? "";
}
