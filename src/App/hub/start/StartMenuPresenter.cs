using System.Collections;
using Corvane2018.BGM;
using Corvane2018.Sequence;
using Engine;
using Tavik.API.APIClient;
using Tavik.Renewal;

namespace Corvane2018.StartMenu;

/// <summary>
/// The first ten seconds: the curtain is closed and the theme plays, the app gets ready behind it, the curtain opens on the title.
/// Whatever the network does, that takes no longer.
/// </summary>
public sealed class StartMenuPresenter : Behaviour
{
    private const float CoverTime = 1.6f, LoadingTime = 1;

    private readonly Dictionary<string, UserInfo> tempUserInfos = [];
    private IReadOnlyList<AccAccountUser> accAccountList = [];
    private Task<Node?>? _artwork;
    private TitlePresenter? _title;

    public required StageCurtain Curtain { get; init; }

    /// <summary>The app's sign. It hangs before the curtain, and flies to its place on the title when that opens.</summary>
    public required Node Sign { get; init; }

    /// <summary>What stands before the curtain at first.</summary>
    public required Node _coverImage { get; init; }

    public required Node _loading { get; init; }

    /// <summary>Builds the title, which is not needed for the first picture.</summary>
    public required Func<TitlePresenter> Title { get; init; }

    public static string GetOsType() => "Android";

    public static bool IsCanNetwork() => !CorvaneNetworkManager.Instance.IsConnectFailed;

    /// <summary>Coming back from these screens, the app is ready already.</summary>
    public static bool IsShowDisplayLoading() => SequenceManager.Instance.PrevSequence is not ("KeyboardSample" or "UserSelect");

    public void Init()
    {
        Account.Instance.ResetCurrentUser();
        HTTPClient.OnStart -= Busy;
        HTTPClient.OnStart += Busy;
        HTTPClient.OnEnd -= Done;
        HTTPClient.OnEnd += Done;
        QuenteralNative.Instance.OnReceiveStageUpdateInit.Add(LoadAllUserInfo);
        QuenteralNative.Instance.OnReceiveStageUpdateEnd.Add(ReleaseAllUserInfo);
    }

    public IEnumerator DisplayLoading()
    {
        yield return Wait.Seconds(CoverTime);
        yield return CorvaneNetworkManager.Instance.Initialize(new HttpConnector(), Defines.NETWORK_URL, Defines.NETWORK_VERSION);
        yield return SendApiVersionCheck();
        yield return DiskTrouble.Insist(LoadAcccouts);
        if (IsCanNetwork())
            _ = UnsentResults.SendAll(accAccountList);
        _coverImage.Active = false;
        _loading.Active = true;
        yield return Wait.Seconds(LoadingTime);
    }

    /// <summary>The answer has come when this ends; nothing depends on what it says.</summary>
    public static IEnumerator SendApiVersionCheck()
    {
        var hasAnswered = false;
        QuenteralNative.Instance.OnCheckVersionReceive.Add(Hear);
        QuenteralNative.CheckVersion(GetOsType(), Defines.VESSA_APP_VERSION, Defines.CONTENTS_VERSION);
        yield return Wait.Until(() => hasAnswered);
        QuenteralNative.Instance.OnCheckVersionReceive.Remove(Hear);

        void Hear(int result) => hasAnswered = true;
    }

    public void LoadAcccouts()
    {
        // both files are there from now on, or the family reads why not
        Account.OpenOperas().Dispose();
        using var accounts = Account.OpenAccounts();
        accAccountList = accounts.GetList<AccAccountUser>();
    }

    /// <summary>Puts the month's artwork behind the title.</summary>
    public IEnumerator GetTitleScenenode()
    {
        yield return _artwork ??= TitleBundle.GetArtwork(DateTime.Now);
        if (_artwork.Result is not { } artwork)
            yield break;
        _title!.Node.Insert(0, artwork);
        _title.TitleScenenode = artwork;
    }

    public void DisplayTitle()
    {
        _coverImage.Active = _loading.Active = false;
        _title!.Node.Active = true;
        if (_title.HasLogo)
            Sign.Destroy();
        else
            _title._top.Enter(Sign);
        Curtain.Open();
    }

    protected override void OnStart() => StartRoutine(Start());

    protected override void OnDestroy()
    {
        if (QuenteralNative.Instance is not { } native)
            return;
        native.OnReceiveStageUpdateInit.Clear();
        native.OnReceiveStageUpdate.Clear();
        native.OnReceiveStageUpdateEnd.Clear();
    }

    private static void Busy()
    {
        if (!CommunicationDialogManager.IsQuiet)
            CommunicationDialogManager.Instance?.Display();
    }

    private static void Done()
    {
        if (!CommunicationDialogManager.IsQuiet)
            CommunicationDialogManager.Instance?.Hide();
    }

    private IEnumerator Start()
    {
        Init();
        BGMManager.Instance.PlayBgm(BGM.Type.Theme);
        yield return LocalizationText.Initialize(new CommonLocalizationLoader(), "", Defines.Language.JA_JP);
        _artwork = TitleBundle.GetArtwork(DateTime.Now);
        if (IsShowDisplayLoading())
            yield return DisplayLoading();
        yield return LocalizationText.Initialize(new CommonAndDbLocalizationLoader(), "", Defines.Language.JA_JP);
        _title = Title();
        yield return GetTitleScenenode();
        DisplayTitle();
    }

    /// <summary>Somebody outside is about to move the children's stages: all of them are read, one after the other. The last one stays the current one.</summary>
    private void LoadAllUserInfo() => Run(async () =>
    {
        await Account.Instance.Load();
        Config.Instance.Load(ConfigSQLiteDataService.Open());
        tempUserInfos.Clear();
        foreach (var child in Account.Instance.AccountUsers)
        {
            await Account.Instance.SelectUser(child.user_id);
            tempUserInfos[child.user_id] = CurrentUser.Info;
        }
    });

    private void ReleaseAllUserInfo() => tempUserInfos.Clear();
}
