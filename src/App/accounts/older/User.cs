/*
 * Keeps a name and one Progress for each of five groups, and decides from stored results when a
 * group moves on. CheckStageUpdate asks CanGoToNextStage, which finds the stage through
 * GetCurrentStage and counts the plays since the last change. Collection takes its own path:
 * UpdateCollectionStage advances it without looking at any score.
 */
using Corvane2018.InGame;
using Corvane2018.Lib;
using Corvane2018.MasterData;

namespace Corvane2018.UserData;

/// <summary>The earlier record of a child, in a plain file of its own. <see cref="UserInfo"/> has taken its place.</summary>
[Obsolete("UserInfoクラスを使用してください")]
public sealed class User : LocalRecordStore<User>
{
    public string Name = "";
    public Progress FirstLooking = new();
    public Progress Reading = new();
    public Progress Rhythm = new();
    public Progress Listening = new();
    public Progress Collection = new();

    public bool Exists => Name.Length > 0;

    public Progress GetProgress(Group group) => group switch
    {
        Group.FirstLooking => FirstLooking,
        Group.Reading => Reading,
        Group.Rhythm => Rhythm,
        Group.Listening => Listening,
        Group.Collection => Collection,
        _ => throw new ArgumentException(group + "の進捗は管理していない"),
    };

    /// <summary>
    /// Collection and Listening keep a position in a list from Config, which yields the real
    /// category and stage; the other groups use their grade and stage directly. A missing list
    /// entry gives null.
    /// </summary>
    [Obsolete("UserInfoクラスを使用してください。 CurrentUser.Info.GetCurrentStage(InGameCategoryInfo inGameCategoryInfo)")]
    public StageInfo? GetCurrentStage(Group group)
    {
        var progress = GetProgress(group);
        // The guarded Collection arm must stand before the plain one. The last arm serves only
        // Reading, since GetProgress has already thrown for groups without a progress.
        return group switch
        {
            Group.Collection when progress.Stage == 0 => throw new InvalidOperationException("UpdateCollectionStage() を一度も呼んでいない"),
            Group.Collection => Config.Instance.GetCollectionInfo(progress.Stage) is { } step ? StageMaster.GetStageInfo(step.Category, 1, step.Stage) : null,
            Group.Listening => Config.Instance.GetListeningInfo(progress.Grade, progress.Stage) is { } step ? StageMaster.GetStageInfo(step.Category, progress.Grade, step.Stage) : null,
            Group.FirstLooking => StageMaster.GetStageInfo(Category.FirstLookingRight, progress.Grade, progress.Stage),
            Group.Rhythm => StageMaster.GetStageInfo(Category.Bongo, progress.Grade, progress.Stage),
            _ => StageMaster.GetStageInfo(Category.Reading, progress.Grade, progress.Stage),
        };
    }

    [Obsolete("UserInfoクラスを使用してください。 CurrentUser.Info.CanGoToNextStage(InGameCategoryInfo)")]
    public bool CanGoToNextStage(Group group)
    {
        if (group == Group.Collection)
            throw new ArgumentException(group + "には次のステージに進む条件は設定されていない");
        // Only plays finished after the last change count, so those that earned the previous step
        // are not used again. If nothing ever changed, this is the earliest time and all plays
        // count.
        var since = GetProgress(group).LastUpdatedAt;
        if (GetCurrentStage(group) is not { } stage)
            return false;
        var stored = group == Group.FirstLooking
            ? Result.GetFirstLookingResults(stage.Grade, stage.Stage)
            : Result.GetResults(stage.Category, stage.Grade, stage.Stage, groupsByDate: false);
        var plays = stored.Where(play => play.FinishedAt > since).ToArray();
        // One of three ways is enough: enough plays at GMin, enough at BMin, or enough plays of
        // whatever score. With GMin 80 and GCountForNextStage 2, scores of 85, 40 and 90 pass by
        // the first. A minimum of 0 switches its way off.
        return (stage.GMin > 0 && plays.Count(play => play.Score >= stage.GMin) >= stage.GCountForNextStage)
            || (stage.BMin > 0 && plays.Count(play => play.Score >= stage.BMin) >= stage.BCountForNextStage)
            || plays.Length >= stage.ACountForNextStage;
    }

    /// <summary>The grade never changes here.</summary>
    [Obsolete("UserInfoクラスを使用してください。時間指定版はデバッグ用です。 CurrentUser.Info.StageUpdate(InGameCategoryInfo inGameCategoryInfo)")]
    public void CheckStageUpdate(Group group)
    {
        // The increment goes through the Stage setter, which also stamps the time, so counting
        // starts afresh for the new stage. Collection throws here, as CanGoToNextStage refuses it.
        if (CanGoToNextStage(group))
            GetProgress(group).Stage++;
    }

    /// <summary>
    /// The first call takes the stage from 0 to 1; before it GetCurrentStage throws for Collection.
    /// </summary>
    [Obsolete("UserInfoクラスを使用してください。 CurrentUser.Info.UpdateCollectionStage()")]
    public void UpdateCollectionStage() => Collection.Stage++;

    /// <summary>
    /// True only while the stage equals the count: with 10 stages, at 10 but not at 9.
    /// </summary>
    [Obsolete("UserInfoクラスを使用してください。 CurrentUser.Info.PlayedAllCollectionStages()")]
    public bool PlayedAllCollectionStages() => Collection.Stage == Config.Instance.GetStageCount(new InGameCategoryInfo(Category.NotFound), 1);
}
