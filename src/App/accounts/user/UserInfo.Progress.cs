using System.Text.Json;
using Corvane2018.InGame;
using Engine;
using Tavik.API;
using Tavik.API.APIClient;

/// <summary>
/// How a child advances. Reading, sight-reading and rhythm count by their stages, listening and the collection by steps
/// that each name the stage of a game. Nothing leads to a stage that does not exist.
/// </summary>
public sealed partial class UserInfo
{
    private static readonly InGameCategoryInfo WholeListening = new((int)InGameCategory.Study, (int)InGameStudyCategory.Listening, 0);

    /// <summary>The stage that comes next in a course, or none. A code of the listening course names its game afterwards.</summary>
    public ExStageInfo? GetCurrentStage(InGameCategoryInfo code)
    {
        var progress = userJson.GetProgress(code);
        var current = StageAt(code, progress.grade, progress.stage);
        if (current != null && IsListening(code))
            code.SetCategory(current.Category);
        return current;
    }

    public StageInfo? GetStageInfo(InGameCategoryInfo code, int grade, int stage) => Config.Instance.GetStageInfo(code, grade, stage);

    /// <summary>Whether the plays since the last change of the stage are enough, or good enough.</summary>
    public bool CanGoToNextStage(InGameCategoryInfo code)
    {
        var progress = userJson.GetProgress(code);
        if (GetCurrentStage(code) is not { } stage)
            return false;
        var since = progress.LastUpdatedAt;
        if (RepeatedSince(code, stage) is { } lastRepeat && lastRepeat > since)
            since = lastRepeat;
        var plays = PlaysOf(code, stage).Where(play => play.FinishedAt > since).ToArray();
        return plays.Count(play => stage.IsLevelG(play.Score)) >= stage.GCountForNextStage
            || plays.Count(play => stage.IsLevelB(play.Score)) >= stage.BCountForNextStage
            || plays.Length >= stage.ACountForNextStage;
    }

    /// <summary>Whether the course is at the last stage of its grade.</summary>
    public bool IsMaxStage(InGameCategoryInfo code)
    {
        var progress = userJson.GetProgress(code);
        return Config.Instance.IsMaxStage(IsCollection(code) ? WholeCollection : IsListening(code) ? WholeListening : code, progress.grade, progress.stage);
    }

    public bool StageUpdate(InGameCategoryInfo code) => StageUpdate(code, Clock.Calendar());

    /// <summary>Goes on when the child may. The very last stage stays.</summary>
    public bool StageUpdate(InGameCategoryInfo code, DateTime time)
    {
        if (!CanGoToNextStage(code))
            return false;
        var progress = userJson.GetProgress(code);
        var (grade, stage) = IsMaxStage(code) && !IsCollection(code) ? (progress.grade + 1, 1) : (progress.grade, progress.stage + 1);
        if (StageAt(code, grade, stage) == null)
            return false;
        Save(() =>
        {
            (progress.grade, progress.stage) = (grade, stage);
            progress.SetLastUpdatedAt(time);
        });
        return true;
    }

    /// <summary>Puts the course where somebody else says. Earlier plays go on counting.</summary>
    public bool StageUpdate(InGameCategoryInfo code, int grade, int stage)
    {
        if (StageAt(code, grade, stage) == null)
        {
            Log.Line($"無効なステージ:G{grade}-{stage}");
            return false;
        }

        var progress = userJson.GetProgress(code);
        Save(() => (progress.grade, progress.stage) = (grade, stage));
        return true;
    }

    /// <summary>The medals of the placement play decide the grade. Both hands of sight-reading count together.</summary>
    public bool SetInitialStage(IReadOnlyList<Result> results)
    {
        if (results.Count == 0 || results.Any(result => result.InGameCategoryInfo._inGameCategory != InGameCategory.Study || result.Stage != 0))
            return false;
        var progress = userJson.GetProgress(results[0].InGameCategoryInfo);
        var medals = results.Count == 1 ? 2 * (int)results[0].Medal : (int)results[0].Medal + (int)results[1].Medal;
        Save(() =>
        {
            (progress.grade, progress.stage) = (1 + (medals / 2), 1);
            progress.SetLastUpdatedAt(Clock.Calendar());
        });
        return true;
    }

    public void AdvanceCollectionStage()
    {
        if (!PlayedAllCollectionStages())
            Save(() => userJson.Collection.stage++);
    }

    public void ReturnCollectionStage()
    {
        if (CollectionStage > 0)
            Save(() => userJson.Collection.stage--);
    }

    /// <summary>Takes over what the server says about the child's courses. When it cannot be asked, the next time is soon enough.</summary>
    public async Task PatchProgress()
    {
        Log.Line("PatchProgress");
        try
        {
            var patches = await HTTPClient.SendAndGetArrayResponse<ProgressPatchRequest, UserProgressPatch>(new() { UserCodes = [UserId] }, "/userdata/progress_patch2");
            // Another record of this child may have taken over meanwhile, and would lose what is saved here.
            if (CurrentUser.Info != this || Array.Find(patches, patch => patch.UserCode == UserId) is not { } mine)
                return;
            var done = new ProgressPatchCompleteRequest { PatchedIDs = [.. (mine.Progresses ?? []).Where(Apply).Select(progress => progress.ID)] };
            var answer = await HTTPClient.SendAndGetResponse<ProgressPatchCompleteRequest, ProgressPatchCompleteResponse>(done, "/userdata/progress_patch2_completed", "PUT");
            Log.Line(answer?.Message ?? "");
        }
        catch (Exception failure) when (failure is HttpRequestException or JsonException)
        {
            Log.Error("the server's corrections of the progress are not done", failure);
        }
    }

    private bool Apply(Progress progress)
    {
        Log.Line(progress.ToJson());
        InGameStudyCategory? course = progress.CourseCode switch
        {
            "010" => InGameStudyCategory.Reading,
            "020" => InGameStudyCategory.FirstLooking_R,
            "030" => InGameStudyCategory.Rhythm,
            "040" => InGameStudyCategory.Listening,
            _ => null,
        };
        return course is { } known && StageUpdate(new InGameCategoryInfo((int)InGameCategory.Study, (int)known, 0), progress.Grade, progress.Stage);
    }

    private static ExStageInfo? StageAt(InGameCategoryInfo code, int grade, int number)
    {
        var stages = Config.Instance;
        var stage = IsCollection(code) ? stages.GetCollectionInfo(number) is { } step ? stages.GetStageInfo(new(step.Category), 1, step.Stage) : null
            : IsListening(code) ? stages.GetListeningInfo(grade, number) is { } part ? stages.GetStageInfo(new(part.Category), grade, part.Stage) : null
            : stages.GetStageInfo(code, grade, number);
        return stage == null ? null : new ExStageInfo(stage, number);
    }

    private static bool IsCollection(InGameCategoryInfo code) => code._inGameCategory == InGameCategory.Collection;

    private static bool IsListening(InGameCategoryInfo code) => !IsCollection(code) && (InGameStudyCategory)code._inGameFstSubCategory == InGameStudyCategory.Listening;

    private IReadOnlyList<Result> PlaysOf(InGameCategoryInfo code, StageInfo stage) =>
        !IsCollection(code) && code.GetCategory().GetGroup() == Group.FirstLooking
            ? IResult.GetFirstLookingResults(stage.Grade, stage.Stage)
            // A child may just have played an earlier game of the collection again; what counts is the one of its own step.
            : IResult.GetResults(IsCollection(code) ? new(stage.Category) : code, stage.Grade, stage.Stage, groupsByDate: false);

    /// <summary>A course's final stage is played again and again: of these plays only those after the last one stored count.</summary>
    private static DateTime? RepeatedSince(InGameCategoryInfo code, StageInfo stage)
    {
        if (IsCollection(code) || stage.Grade != 3 || stage.Stage != (IsListening(code) ? 25 : 50))
            return null;
        var key = Result.TmpStageKeyOf(code.GetCategory().GetGroup());
        return Preferences.Has(key) ? Preferences.GetLong(key).FromSecondsSinceUnixEpoch() : null;
    }
}
