using Corvane2018.InGame;
using Engine;

/// <summary>
/// What plays earn. A play's results, the day's stamp, an opened story and a note of all that the child's own file shall
/// hold are stored in one step; the note is struck out when the file holds it. So no moment loses anything or gives it twice.
/// </summary>
public sealed partial class UserInfo
{
    /// <summary>One play of each kind of study.</summary>
    private const int PlaysOfDay = 5;

    /// <summary>Plays that the disk did not take, with the child who played them. They are offered again whenever something is stored or booked, and when the app closes.</summary>
    private static readonly List<(string Child, IReadOnlyList<Result> Results)> Untaken = [];

    static UserInfo() => Game.Ended += Untaken.Clear;

    /// <summary>The note of the latest play, while it is not booked; else none.</summary>
    public UsrEarnings? Earnings => Notes.LastOrDefault();

    /// <summary>One for each play since the last booking that reached the disk, oldest first.</summary>
    private List<UsrEarnings> Notes => IData.GetList<UsrEarnings>();

    /// <summary>Stores the results of a play together with the note of what they earn.</summary>
    public void SaveResults(IReadOnlyList<Result> results)
    {
        Untaken.Add((UserId, [.. results]));
        StoreUntaken();
    }

    /// <summary>Keeps what the right hand has played in sight-reading until the left hand's result comes with it.</summary>
    public void KeepRightHand(Result right) => IData.AllOrNothing(() =>
    {
        IData.Clear<UsrRightHand>();
        IData.Insert(new UsrRightHand(right));
    });

    /// <summary>The right hand's play of a stage that still waits for the left hand, or none.</summary>
    public Result? GetRightHand(int grade, int stage)
    {
        if (IData.GetList<UsrRightHand>().Find(row => (row.grade, row.stage) == (grade, stage)) is not { } row)
            return null;
        var right = new Result(Category.FirstLookingRight, grade, stage, row.score, row.FinishedAt);
        right.SetMedal(ExMedal.FromResult(row.medal) ?? Medal.Bronze);
        return right;
    }

    /// <summary>Gives the child what its plays have earned. It does no harm when there is nothing, or when it was done before.</summary>
    public async Task BookEarnings()
    {
        StoreUntaken();
        if (Notes is not [_, ..] earned)
            return;
        earned.ForEach(TakeOver);
        UpdateOperaInfo();
        await IUserData.Set(userJson);
        IData.Clear<UsrEarnings>();
    }

    /// <summary>Does nothing when the disk has everything.</summary>
    public void StoreUntaken()
    {
        foreach (var play in Untaken.FindAll(play => play.Child == UserId))
        {
            Notes.ForEach(TakeOver);
            IData.AllOrNothing(() =>
            {
                foreach (var result in play.Results)
                    result.Save();
                if (play.Results.Any(result => result.Category == Category.FirstLookingRight))
                    IData.Clear<UsrRightHand>();
                IData.Insert(Earn(play.Results));
            });
            Untaken.Remove(play);
        }
    }

    /// <summary>The rules are played through on a copy of the child's file, which shows what the real one shall hold.</summary>
    private UsrEarnings Earn(IReadOnlyList<Result> results)
    {
        var json = new UserJson();
        JsonUtilitySync.FromJsonOverwrite(JsonUtilitySync.ToJson(userJson), json);
        var later = new UserInfo(accountUser, json) { IUserData = new Unsaved(), IData = IData, IResult = IResult };
        later.UpdateOperaInfo();

        var game = results[0].InGameCategoryInfo;
        var progress = json.GetProgress(game);
        // A clock that was set back leaves the last change in the future, and no play would count before that has come.
        if (progress.LastUpdatedAt >= results[0].FinishedAt)
            progress.SetLastUpdatedAt(results[0].FinishedAt.AddSeconds(-1));
        var isStageUp = later.CanGoToNextStage(new(results[0].Category));
        if (IsCollection(game))
            later.SaveCollectionButton();
        if (results.All(result => result.Stage == 0))
            later.SetInitialStage(results);
        else
            foreach (var result in results)
                later.StageUpdate(new InGameCategoryInfo(result.Category));
        var isStamped = !IsCollection(game) && later.HasEarnedStamp();
        var isOperaOpened = isStamped && later.TakeStamp();

        return new()
        {
            inGameCategory = (int)game._inGameCategory,
            fstSubCategory = game._inGameFstSubCategory,
            sndSubCategory = game._inGameSndSubCategory,
            grade = progress.grade,
            stage = progress.stage,
            lastUpdatedAt = progress.lastUpdatedAt,
            hanamaruCoin = json.hanamaruCoin,
            stampCnt = json.OperaStampCard.StampCnt,
            lastCollectionFstExecUnixTime = json.lastCollectionFstExecUnixTime,
            lastCollectionSndExecUnixTime = json.lastCollectionSndExecUnixTime,
            isStageUp = isStageUp,
            isStamped = isStamped,
            isOperaOpened = isOperaOpened,
        };
    }

    private void TakeOver(UsrEarnings earned)
    {
        var progress = userJson.GetProgress(new InGameCategoryInfo(earned.inGameCategory, earned.fstSubCategory, earned.sndSubCategory));
        (progress.grade, progress.stage, progress.lastUpdatedAt) = (earned.grade, earned.stage, earned.lastUpdatedAt);
        (userJson.hanamaruCoin, userJson.OperaStampCard.StampCnt) = (earned.hanamaruCoin, earned.stampCnt);
        (userJson.lastCollectionFstExecUnixTime, userJson.lastCollectionSndExecUnixTime) = (earned.lastCollectionFstExecUnixTime, earned.lastCollectionSndExecUnixTime);
    }

    private void SaveCollectionButton()
    {
        if (CollectionTableAsset.Instance.selectCollection == CollectionTableAsset.SELECT_COLLECTION.FIRST)
            SaveCollectionFirstButton();
        else
            SaveCollectionSecondButton();
    }

    /// <summary>The day's plays are done, and their stamp has not been given.</summary>
    private bool HasEarnedStamp()
    {
        var today = Corvane2018.DateTime.Today;
        return IResult.GetTodayInGameCategoryStudyResults().Count >= PlaysOfDay && IResult.GetHanamaruStamps(today, today).Count == 0;
    }

    /// <summary>Gives the day's stamp and coin. A full card opens the next story (true) and is empty again.</summary>
    private bool TakeStamp()
    {
        AddHanamaruCoinAndHanamaruStamp(isMaxOpera: CurrentOpera == null || !Corvane2018.Opera.isCanPressOpera);
        if (GetHanamaruStampCnt() < Defines.INGAME_OPERA_STAMP_MAX)
            return false;
        ResetHanamaruStamp();
        AddOperaRelease(CurrentOpera!.MstOperaCd, CurrentOpera.storyOpenCnt + 1);
        return true;
    }

    /// <summary>For a child that is only thought through.</summary>
    private sealed class Unsaved : IOnceDataService
    {
        public Task<T?> Get<T>()
            where T : class => Task.FromResult<T?>(null);

        public Task GetOverwrite(object obj) => Task.CompletedTask;

        public Task Set<T>(T t)
            where T : class => Task.CompletedTask;
    }
}
