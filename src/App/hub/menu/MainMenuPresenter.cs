using System.Globalization;
using Corvane2018.BGM;
using Corvane2018.InGame;
using Corvane2018.Sequence;
using Engine;
using Tavik.API;
using Tavik.API.APIClient;

namespace Corvane2018.MainMenu;

/// <summary>
/// The hub: a child comes here after choosing itself, after a play and from every smaller screen. It works on what the device
/// knows; what the server has to say comes later, by <see cref="ContentSync"/>. The courses and the collection stand in
/// <c>MainMenuPresenter.Courses.cs</c>.
/// </summary>
public sealed partial class MainMenuPresenter : Behaviour
{
    private const string SHOW_HANAMARU_COIN = "30110";
    private const string DIALOG_MONTHLY_RADAR_TITLE = "39900", DIALOG_MONTHLY_RADAR_DETAIL = "39901", DIALOG_MONTHLY_RADAR_YES = "39902", DIALOG_MONTHLY_RADAR_NO = "39903";
    private const string MonthlyRadar = "AchievementRadarMonthly";

    private bool _isReady;

    public required UserButton _userButton { get; init; }

    public required Label _haveCoin { get; init; }

    public required StampLine Stamps { get; init; }

    public required Node _debugMenuButton { get; init; }

    public required Label _version { get; init; }

    public required Button OperaListButton { get; init; }

    public required Button RadarChartButton { get; init; }

    public required Button GraphButton { get; init; }

    public required Button CalendarButton { get; init; }

    public required Button KeyboardButton { get; init; }

    public required Button AlertButton { get; init; }

    public required Button BgmButton { get; init; }

    public required Button ParentMenuButton { get; init; }

    private static UserInfo User => CurrentUser.Info;

    /// <summary>Texts, family and the chosen child, from the disk.</summary>
    public async Task Load()
    {
        await LocalizationText.Initialize(new CommonAndDbLocalizationLoader(), "", Defines.Language.JA_JP);
        await Account.Instance.Load();
        var id = SelectedUser.Instance.ID;
        if (Account.Instance.AccountUsers.Any(child => child.user_id == id))
        {
            await Account.Instance.SelectUser(id);
            await DiskTrouble.Tell(User.BookEarnings);
            return;
        }

        var dialog = DialogManager.CreateDialogSimple().SetTitle(LocalizationText.Get(Defines.TXT_COMMON_ERROR)).SetDetail(LocalizationText.Get(Defines.TXT_ERROR_NOTFOUND_USER));
        if (User == null)
            dialog.onFinishEvent.Add(() => SequenceManager.Instance.LoadOnly("UserSelect"));
    }

    /// <summary>Who is here, what the child has, its music, and the way back: to the choice of a child, and from there to the title.</summary>
    public void Initialize()
    {
        Parent.IsRegistered = true;
        var sequence = SequenceManager.Instance;
        sequence.ForgetHistories();
        sequence.StackHistory("", "StartMenu");
        sequence.StackHistory("StartMenu", "UserSelect");

        BGMManager.Instance.UnmuteBgm();
        if (User.IsMuteInGameBgm)
            BGMManager.Instance.StopBgm();
        else
            BGMManager.Instance.PlaySelectBgm();
        ShowChild();
        _version.Text = "Ver" + NativeVersion.GetVersionName();
    }

    /// <summary>The stages of all games; then whatever needs them.</summary>
    public Task LoadDatabases(Action? action)
    {
        Config.Instance.Load(ConfigSQLiteDataService.Open());
        action?.Invoke();
        return Task.CompletedTask;
    }

    public void LoadDatabasesCallback()
    {
        Init();
        WireCourses();
        ShowOperas();
        Lead(OperaListButton, "OperaList");
        Lead(RadarChartButton, MonthlyRadar);
        Lead(GraphButton, "AchievementGraph");
        Lead(CalendarButton, "Calendar");
        Lead(KeyboardButton, "KeyboardSample");
        Lead(AlertButton, "AlarmNotifycation");
        Lead(BgmButton, "BgmSelect");
        ParentMenuButton.Clicked.Add(OnClickParentMenu);
        AskMonthly();
    }

    protected override void OnCreate() => Run(Start);

    protected override void OnEnable() => _debugMenuButton.Active = Device.IsDebug;

    /// <summary>Where the app stays open over night, the doors are open again in the morning.</summary>
    protected override void OnUpdate()
    {
        if (_isReady && _day != DateTime.Today)
            Init();
    }

    /// <summary>Somebody may have played or paid on another screen of another day meanwhile.</summary>
    protected override void OnPause(bool paused)
    {
        if (!paused && _isReady)
            Initialize();
    }

    private static void Lead(Button button, string scene) => button.Clicked.Add(() => Go(scene));

    private static void Go(string scene)
    {
        if (!SequenceManager.Instance.IsMovingSequence)
            SequenceManager.Instance.Load(scene);
    }

    private async Task Start()
    {
        var hasReturned = SequenceManager.Instance.HasReturned;
        if (!await DiskTrouble.Tell(Load))
        {
            SequenceManager.Instance.LoadOnly("UserSelect");
            return;
        }

        if (User == null)
            return;
        Initialize();
        await LoadDatabases(LoadDatabasesCallback);
        _isReady = true;
        Log.Line("初期化完了");
        if (hasReturned || !Reachability.ServerAnswers)
            return;
        await ContentSync.Run(User);
        ShowChild();
        Init();
        ShowOperas();
    }

    private void ShowChild()
    {
        _userButton.Show(User.UserId, User.Avatar, User.UserName);
        _userButton.OnClick = _ => _userButton.IconAnim();
        _haveCoin.Text = LocalizationText.Get(SHOW_HANAMARU_COIN, User.HaveHanamaruCoin, Defines.MAX_STACK_HANAMARU_COIN);
        Stamps.Show(User.GetHanamaruStampCnt());
    }

    /// <summary>There is nothing to look at before the first download.</summary>
    private void ShowOperas() => OperaListButton.Interactable = AssetBundleLoader.Instance.IsExists(AssetBundleLoader.MANIFEST_NAME);

    /// <summary>In a new month the child is shown what the old one has brought, once.</summary>
    private void AskMonthly()
    {
        var (last, now) = (User.LastLoginMainMenu, DateTime.Now);
        if (last.ToUnixTimeSeconds() == 0)
            User.LastLoginMainMenu = last = now;
        if (now.Year <= last.Year && now.Month <= last.Month)
            return;
        User.LastLoginMainMenu = now;
        DialogManager.Instance.ClearCache((int)DialogsTableAsset.DIALOG.YESNO);
        var dialog = DialogManager.CreateDialogYesNo()
            .SetTitle(LocalizationText.Get(DIALOG_MONTHLY_RADAR_TITLE))
            .SetDetail(LocalizationText.Get(DIALOG_MONTHLY_RADAR_DETAIL))
            .SetYesText(LocalizationText.Get(DIALOG_MONTHLY_RADAR_YES))
            .SetNoText(LocalizationText.Get(DIALOG_MONTHLY_RADAR_NO));
        dialog.YesButton.Clicked.Add(() => Go(MonthlyRadar));
        dialog.YesButton.Clicked.Add(dialog.OnClose);
        dialog.NoButton.Clicked.Add(dialog.OnClose);
    }

    private void OnClickParentMenu()
    {
        if (!Reachability.ServerAnswers)
        {
            DialogManager.CreateNetworkNotReachableDialog();
            return;
        }

        SelectedUser.Instance.ID = User.UserId;
        DialogManager.CreateDialogParentControll().onSuccessEvent.Add(() => Go("ParentMenuTop"));
    }
}
