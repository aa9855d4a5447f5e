/*
 * Flattens a finished Result into a row whose settable properties are the table's columns. The
 * constructor that takes a Result picks it apart and hands the values to the longer one, which
 * also builds the progress text. The empty constructor lets SQLite create a row and fill it by its
 * setters.
 */
using Corvane2018.InGame;

/// <summary>A finished play, as it is stored.</summary>
public class UsrInGameResult
{
    public UsrInGameResult()
    {
    }

    /// <summary>
    /// The time is cut to whole seconds, and the content version is the one this app defines, not
    /// part of the result.
    /// </summary>
    public UsrInGameResult(Result result)
        : this(
            (int)result.InGameCategoryInfo._inGameCategory,
            result.InGameCategoryInfo._inGameFstSubCategory,
            result.InGameCategoryInfo._inGameSndSubCategory,
            result.Stage,
            result.Score,
            result.Medal.ToResult(),
            result.Grade,
            result.SubCategoryStage,
            result.FinishedAt.ToUnixTimeSeconds(),
            Defines.CONTENTS_VERSION)
    {
    }

    /// <summary>
    /// Stage, score and medal come before grade here. They are all ints, so a mix-up would compile.
    /// </summary>
    public UsrInGameResult(
        int inGameCategory, int fstSubCategory, int sndSubCategory, int stage, int score, int medal, int grade, int subCategoryStage, long finishedAt, string content_ver)
    {
        (this.inGameCategory, this.fstSubCategory, this.sndSubCategory) = (inGameCategory, fstSubCategory, sndSubCategory);
        (this.grade, this.stage, this.score, this.medal, this.subCategoryStage) = (grade, stage, score, medal, subCategoryStage);
        (this.finishedAt, this.content_ver) = (finishedAt, content_ver);
        // Built from subCategoryStage, not stage, and only here: setting grade later does not
        // change it.
        progress = string.Format(Defines.LOG_PROGRESS_FORMAT, grade, subCategoryStage);
    }

    public int inGameCategory { get; set; }

    public int fstSubCategory { get; set; }

    public int sndSubCategory { get; set; }

    public int grade { get; set; }

    public int stage { get; set; }

    public int score { get; set; }

    /// <summary>1 bronze, 2 silver, 3 gold, 0 none.</summary>
    public int medal { get; set; }

    /// <summary>The stage's number in the tables of stages.</summary>
    public int subCategoryStage { get; set; }

    public string progress { get; set; } = "";

    /// <summary>Also tells which rows an upload carried.</summary>
    public long finishedAt { get; set; }

    public string content_ver { get; set; } = "";

    /// <summary>
    /// Has no setter, so it is not a column.
    /// </summary>
    public DateTime FinishedAt => finishedAt.FromSecondsSinceUnixEpoch();
}
