using Corvane2018.InGame;

/// <summary>One stage of a game: the scores that raise its level, and how many plays at each level lead on.</summary>
public class StageInfo
{
    /// <summary>As many plays for the next stage say that there is none: this one is played again and again.</summary>
    public const int Endless = 9999;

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

    /// <summary>The last stage of a study course, or one that is marked as such.</summary>
    public bool IsRepeated => ACountForNextStage == Endless || this is { Grade: 3, Stage: 50 };

    /// <summary>Whether a score is good enough for level B. Below 0 there is no such score: the game itself raises the level.</summary>
    public bool IsLevelB(int score) => BMin >= 0 && score >= BMin;

    public bool IsLevelG(int score) => GMin >= 0 && score >= GMin;

    /// <summary>No count means that plays at this level never lead on.</summary>
    private static int NeverWithout(int count) => count > 0 ? count : int.MaxValue;
}
