namespace Corvane2018.InGame;

/// <summary>One finished play of one stage.</summary>
public sealed class Result
{
    public readonly Category Category;
    public readonly InGameCategoryInfo InGameCategoryInfo;

    /// <summary>The stage asked for; a review play may have shown an earlier one.</summary>
    public readonly int Stage;
    public readonly int Score;
    public readonly int Grade;
    public readonly System.DateTime FinishedAt;

    private Medal? _medal;

    public Result(Category category, int grade, int stage, int score)
        : this(category, grade, stage, score, DateTime.Now)
    {
    }

    public Result(Category category, int grade, int stage, int score, System.DateTime dateTime)
    {
        (Category, Grade, Stage, Score, FinishedAt) = (category, grade, stage, score, dateTime);
        InGameCategoryInfo = new(category);
    }

    /// <summary>The medal of the level that the play reached; for a stored result the one that its score earns.</summary>
    public Medal Medal => _medal ?? (StageInfo is not { } stage ? Medal.Bronze
        : Score >= stage.GMin ? Medal.Gold
        : Score >= stage.BMin ? Medal.Silver
        : Medal.Bronze);

    public int SubCategoryStage => StageInfo?.Stage ?? Stage;

    public string Progress => string.Format(Defines.LOG_PROGRESS_FORMAT, Grade, SubCategoryStage);

    /// <summary>Stage 0 only finds out where a child starts.</summary>
    public bool WillBeDisplayed => Stage > 0;

    private StageInfo? StageInfo => ResultSources.Stage(Category, Grade, Stage);

    public void SetMedal(Medal medal) => _medal = medal;
}
