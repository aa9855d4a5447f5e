/*
 * Maps one teacher, tied to a school by SchoolCode, and offers the full name as drop-down entry.
 */
using System.Text.Json.Serialization;
using Tavik.API.APIClient;

namespace Tavik.API.Master;

/// <summary>A teacher of a school.</summary>
public sealed class Teacher : RESTfulAPI<Teacher, string>, DropdownOption
{
    [JsonPropertyName("code")]
    public override string? ID { get; set; }

    [JsonPropertyName("first_name")]
    public string? FirstName { get; set; }

    [JsonPropertyName("last_name")]
    public string? LastName { get; set; }

    [JsonPropertyName("school_code")]
    public string? SchoolCode { get; set; }

    public override string Path => "/master/teachers";

    /// <summary>
    /// Family name first. A missing part counts as empty, so with neither name the entry is a
    /// single blank.
    /// </summary>
    public string Text => LastName + " " + FirstName;
}
