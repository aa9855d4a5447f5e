using System.Text.Json.Serialization;
using SQLite;

namespace FamilyServer;

/// <summary>A stage that a child's course is to be set to, waiting until the child's device has done so.</summary>
internal sealed class Correction
{
    [PrimaryKey, AutoIncrement] public int PatchId { get; set; }

    [Indexed, JsonIgnore] public string ChildCode { get; set; } = "";

    [JsonIgnore] public bool IsDone { get; set; }

    public string ContentVer { get; set; } = "";

    /// <summary>A course: "010" reading, "020" sight-reading, "030" rhythm, "040" listening.</summary>
    public string Category { get; set; } = "";

    public int Grade { get; set; }
    public int Stage { get; set; }
    public string CreatedAt { get; set; } = "";
}
