/*
 * Maps one music school, which stands between its Company, named by CompanyCode, and its School
 * buildings.
 */
using System.Text.Json.Serialization;
using Tavik.API.APIClient;

namespace Tavik.API.Master;

/// <summary>A music school; its buildings are the <see cref="School"/>s.</summary>
public sealed class SchoolGroup : RESTfulAPI<SchoolGroup, string>, DropdownOption
{
    [JsonPropertyName("code")]
    public override string? ID { get; set; }

    [JsonPropertyName("name")]
    public string? Name { get; set; }

    [JsonPropertyName("company_code")]
    public string? CompanyCode { get; set; }

    /// <summary>
    /// The derived path would be /school_groups, without /master; Find still uses that one.
    /// </summary>
    public override string Path => "/master/school_groups";

    public string Text => Name ?? "";
}
