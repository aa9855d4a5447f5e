/// <summary>A row of a game's own table.</summary>
public sealed class StageTable
{
    public int Stage { get; set; }

    public int LevelBStartPoints { get; set; }

    public int LevelGStartPoints { get; set; }

    /// <summary>
    /// So many plays since the last change of stage are enough whatever their scores, as
    /// CanGoToNextStage counts them.
    /// </summary>
    public int ACountForNextStage { get; set; }

    public int BCountForNextStage { get; set; }

    public int GCountForNextStage { get; set; }

    public int Grade { get; set; }
}
