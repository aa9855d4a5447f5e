using Engine;

namespace Corvane2018.InGame;

/// <summary>One finished play of one stage, and the questions about all those that the selected child has stored.</summary>
public sealed class Result
{
    /// <summary>Under these the device keeps when a course's final stage, which repeats, was last played.</summary>
    public const string TmpReadingStageKey = "ReadingTmpStageLastTime";
    public const string TmpFirstLookingStageKey = "FirstLookingTmpStageLastTime";
    public const string TmpListeningStageKey = "ListeningTmpStageLastTime";
    public const string TmpRhythmStageKey = "RhythmTmpStageLastTime";

    public readonly Category Category;
    public readonly InGameCategoryInfo InGameCategoryInfo;

    /// <summary>The stage asked for; a review play may have shown an earlier one.</summary>
    public readonly int Stage;
    public readonly int Score;
    public readonly int Grade;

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

    public System.DateTime FinishedAt { get; private set; }

    /// <summary>The medal of the level that the play reached; for a stored result the one that its score earns.</summary>
    public Medal Medal => _medal ?? (StageInfo is not { } stage ? Medal.Bronze
        : stage.IsLevelG(Score) ? Medal.Gold
        : stage.IsLevelB(Score) ? Medal.Silver
        : Medal.Bronze);

    public int SubCategoryStage => StageInfo?.Stage ?? Stage;

    public string Progress => string.Format(Defines.LOG_PROGRESS_FORMAT, Grade, SubCategoryStage);

    /// <summary>Stage 0 only finds out where a child starts.</summary>
    public bool WillBeDisplayed => Stage > 0;

    private StageInfo? StageInfo => ResultSources.Stage(Category, Grade, Stage);

    private static IResultDataService Stored => ResultSources.Results();

    public static string TmpStageKeyOf(Group group) => group switch
    {
        Group.FirstLooking => TmpFirstLookingStageKey,
        Group.Reading => TmpReadingStageKey,
        Group.Rhythm => TmpRhythmStageKey,
        Group.Listening => TmpListeningStageKey,
        _ => "Other",
    };

    public static int GetMinStage(Category category, int grade) => Stored.GetMinStage(new(category), grade);

    public static int GetMaxStage(Category category, int grade) => Stored.GetMaxStage(new(category), grade);

    /// <summary>Oldest first; grouped by date it is the best of each day.</summary>
    public static IReadOnlyList<Result> GetResults(Category category, int grade, int stage, bool groupsByDate) => GetResults(new InGameCategoryInfo(category), grade, stage, groupsByDate);

    public static IReadOnlyList<Result> GetResults(InGameCategoryInfo code, int grade, int stage, bool groupsByDate) => Stored.GetResults(code, grade, stage, groupsByDate);

    /// <summary>Sight-reading with either hand.</summary>
    public static IReadOnlyList<Result> GetFirstLookingResults(int grade, int stage) => Stored.GetFirstLookingResults(grade, stage);

    /// <summary>Study plays by day.</summary>
    public static Dictionary<System.DateTime, int> GetCounts() => Stored.GetCounts();

    public static Dictionary<InGameStudyCategory, RadarAxisInfo> GetRadarMonthly(System.DateTime begin, System.DateTime end) => Stored.GetRadar(begin, end);

    public static Dictionary<InGameStudyCategory, RadarAxisInfo> GetRadarDaily(System.DateTime day) => Stored.GetRadar(day.Date, day.Date.AddDays(1));

    /// <summary>Forgets all results of the selected child.</summary>
    public static void Delete() => Stored.Delete();

    public void SetMedal(Medal medal) => _medal = medal;

    /// <summary>Lets a play of an earlier day count for this one.</summary>
    public void CountFor(System.DateTime day)
    {
        if (FinishedAt < day.Date)
            FinishedAt = day.Date;
    }

    public void Save()
    {
        Stored.Save(this);
        if (StageInfo is { } stage && (stage.IsRepeated || (Category.GetGroup() == Group.Listening && stage is { Grade: 3, Stage: 25 })))
            Preferences.Set(TmpStageKeyOf(Category.GetGroup()), FinishedAt.ToUnixTimeSeconds());
    }
}
