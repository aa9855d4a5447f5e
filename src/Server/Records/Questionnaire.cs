using SQLite;

namespace FamilyServer;

/// <summary>Where a child learns music.</summary>
internal sealed class Questionnaire
{
    /// <summary>The child's code.</summary>
    [PrimaryKey] public string Code { get; set; } = "";

    public string Teacher { get; set; } = "";

    /// <summary>A teacher who is on no list, in the parent's words.</summary>
    public string TeacherEtc { get; set; } = "";

    public string Company { get; set; } = "";

    /// <summary>The code of a school group; the school itself is the "kousya", its building.</summary>
    public string School { get; set; } = "";

    public string Kousya { get; set; } = "";
}
