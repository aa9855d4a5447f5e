using Corvane2018.InGame;

/// <summary>
/// The child who plays: settings, coins and stamps. Every change is saved at once; the records in memory are the ones that count.
/// How the child advances stands in <c>UserInfo.Progress.cs</c>, operas and their music in <c>UserInfo.Operas.cs</c>.
/// </summary>
public sealed partial class UserInfo(AccAccountUser accountUser, UserJson userJson)
{
    private static readonly InGameCategoryInfo WholeCollection = new(Category.NotFound);

    public string UserId => accountUser.user_id;

    public string UserName => accountUser.nickname;

    public string Avatar => accountUser.Avatar;

    public DateTime CreateAt => accountUser.CreatedAt;

    /// <summary>The child's own file.</summary>
    public IOnceDataService IUserData { get; private set; } = null!;

    public IDataService IData { get; private set; } = null!;

    public IResultDataService IResult { get; private set; } = null!;

    public bool IsMuteInGameBgm => userJson.isMuteInGameBgm;

    public DateTime LastLoginMainMenu
    {
        get => userJson.lastLoginMainMenu.FromSecondsSinceUnixEpoch();
        set => Save(() => userJson.lastLoginMainMenu = value.ToUnixTimeSeconds());
    }

    public int HaveHanamaruCoin => userJson.hanamaruCoin;

    /// <summary>The step of the collection that comes next.</summary>
    public int CollectionStage => userJson.Collection.stage;

    private static DateTime Now => Corvane2018.DateTime.Now;

    public void SetOnceDataService(IOnceDataService service) => IUserData = service;

    public void SetDataService(IDataService service) => IData = service;

    public void SetResultDataService(IResultDataService service) => IResult = service;

    public void SetMuteBgm(bool isMute) => Save(() => userJson.isMuteInGameBgm = isMute);

    public bool IsAudioPlayerBgmRepeat() => userJson.isAudioPlayerBgmRepeat;

    public void SetIsAudioPlayerBgmRepeat(bool isRepeat) => Save(() => userJson.isAudioPlayerBgmRepeat = isRepeat);

    /// <summary>What a day of study earns: a coin, a stamp on the card and one in the calendar.</summary>
    /// <param name="isMaxOpera">No story is left to open, so the card never fills.</param>
    public void AddHanamaruCoinAndHanamaruStamp(bool isMaxOpera) => Save(() =>
    {
        if (userJson.hanamaruCoin < Defines.MAX_STACK_HANAMARU_COIN)
            userJson.hanamaruCoin++;
        var card = userJson.OperaStampCard;
        card.StampCnt++;
        if (isMaxOpera && card.StampCnt >= Defines.INGAME_OPERA_STAMP_MAX)
            card.StampCnt = Defines.INGAME_OPERA_STAMP_MAX - 1;
        IResult.AddHanamaruStamp(Now);
    });

    public int GetHanamaruStampCnt() => userJson.OperaStampCard.StampCnt;

    public void SetHanamaruStampCnt(int count) => Save(() => userJson.OperaStampCard.StampCnt = count);

    public void ResetHanamaruStamp() => SetHanamaruStampCnt(0);

    /// <summary>Paid for, and open until midnight.</summary>
    public bool IsCanPlayCollection() => IsToday(userJson.lastUseCollectionHanamaruCoin);

    /// <summary>The day's new step.</summary>
    public bool IsCanPlayFstCollection() =>
        !PlayedAllCollectionStages() && IsCanPlayCollection() && !IsToday(userJson.lastCollectionFstExecUnixTime);

    /// <summary>The day's step of the child's own choice comes after the new one.</summary>
    public bool IsCanPlaySndCollection() =>
        IsCanPlayCollection() && !IsCanPlayFstCollection() && !IsToday(userJson.lastCollectionSndExecUnixTime);

    /// <summary>Pays for the day. The main menu offers it only to a child who has the coins.</summary>
    public void TodayCollectionOpen() => Save(() =>
    {
        userJson.hanamaruCoin -= Defines.INGAME_COLLECTION_USE_HANAMARU_COIN;
        userJson.lastUseCollectionHanamaruCoin = Now.ToUnixTimeSeconds();
    });

    public void SaveCollectionFirstButton() => Save(() => userJson.lastCollectionFstExecUnixTime = Now.ToUnixTimeSeconds());

    public void SaveCollectionSecondButton() => Save(() => userJson.lastCollectionSndExecUnixTime = Now.ToUnixTimeSeconds());

    /// <summary>The last row of the collection only closes it.</summary>
    public bool PlayedAllCollectionStages() => CollectionStage >= Config.Instance.GetStageCount(WholeCollection, 1) - 1;

    private static bool IsToday(long seconds) => seconds.FromSecondsSinceUnixEpoch().Date == Corvane2018.DateTime.Today;

    private void Save(Action change)
    {
        change();
        _ = DiskTrouble.Tell(() => IUserData.Set(userJson));
    }
}
