/*
 * One row for each play of a child, told apart by child, finishing time and both sub-categories.
 */
using System.Text.Json.Serialization;
using SQLite;

namespace FamilyServer;

/// <summary>The result of one play. The same play sent twice, after a lost answer, stays one row.</summary>
internal sealed class Score
{
    /// <summary>
    /// One name on four columns makes a single joint index: two rows may agree in three of them,
    /// but not in all four.
    /// </summary>
    private const string OnePlay = "OnePlay";

    [Indexed(OnePlay, 1, Unique = true), JsonIgnore] public string ChildCode { get; set; } = "";

    [Indexed(OnePlay, 2, Unique = true)] public long FinishedAt { get; set; }

    [Indexed(OnePlay, 3, Unique = true)] public int FstSubCategory { get; set; }

    [Indexed(OnePlay, 4, Unique = true)] public int SndSubCategory { get; set; }

    public int InGameCategory { get; set; }
    public int Grade { get; set; }
    public int Stage { get; set; }
    public int Medal { get; set; }

    /// <summary>
    /// Without this name the naming policy would send it as "points".
    /// </summary>
    [JsonPropertyName("score")] public int Points { get; set; }

    public int SubCategoryStage { get; set; }
    public string Progress { get; set; } = "";
    public string ContentVer { get; set; } = "";
}
