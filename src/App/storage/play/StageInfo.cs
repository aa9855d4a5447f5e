using Corvane2018.InGame;

/// <summary>One stage of a game: the scores that raise its level, and how many plays at each level lead on.</summary>
public class StageInfo
{
    public readonly Category Category;
    public readonly int Stage;
    public readonly int BMin;
    public readonly int GMin;
    public readonly int ACountForNextStage;
    public readonly int BCountForNextStage;
    public readonly int GCountForNextStage;
    public readonly int Grade;

    public StageInfo(Category category, int stage, int bMin, int gMin, int aCountForNextStage, int bCountForNextStage, int gCountForNextStage, int grade)
    {
        (Category, Stage, BMin, GMin, Grade) = (category, stage, bMin, gMin, grade);
        ACountForNextStage = NeverWithout(aCountForNextStage);
        BCountForNextStage = NeverWithout(bCountForNextStage);
        GCountForNextStage = NeverWithout(gCountForNextStage);
    }

    /// <summary>No count means that plays at this level never lead on.</summary>
    private static int NeverWithout(int count) => count > 0 ? count : int.MaxValue;
}
