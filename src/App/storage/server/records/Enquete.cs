using System.Text.Json.Serialization;
using Tavik.API.APIClient;

namespace Tavik.API;

/// <summary>Which music school a child goes to.</summary>
public sealed class Enquete : RESTfulAPI<Enquete, string>
{
    private bool _isNew;

    [JsonPropertyName("code")]
    public override string? ID { get; set; }

    [JsonPropertyName("teacher")]
    public string? Teacher { get; set; }

    /// <summary>What the parent typed in.</summary>
    [JsonPropertyName("teacher_etc")]
    public string? TeacherEtc { get; set; }

    [JsonPropertyName("company")]
    public string? Company { get; set; }

    /// <summary>The code of a <see cref="Master.SchoolGroup"/>.</summary>
    [JsonPropertyName("school")]
    public string? School { get; set; }

    /// <summary>The code of a <see cref="Master.School"/>, the building.</summary>
    [JsonPropertyName("kousya")]
    public string? Kousya { get; set; }

    /// <summary>New is only what <see cref="SetID"/> began: its key is the child's, so the key cannot tell.</summary>
    public override bool IsNew => _isNew;

    public void SetID(string id)
    {
        ID = id;
        _isNew = true;
    }
}
