/*
 * Runs the title screen: OnCreate ties the buttons to their handlers, OnStart reads the accounts
 * from the local database and then decides which buttons react. The account list and the native
 * lock together settle that choice, and a message from the native side makes both steps run again.
 * Handlers that leave the title or open a page first ask IsCanClick, which Login shuts when it
 * starts its farewell and loads the next screen.
 */
using System.Collections;
using Corvane2018.BGM;
using Corvane2018.Sequence;
using Engine;
using Tavik.API;
using Tavik.API.APIClient;
using Tavik.Renewal;

namespace Corvane2018.StartMenu;

/// <summary>The title: the big button leads to the children, or registers the parents of a new device; everything else is for parents.</summary>
public sealed class TitlePresenter : Behaviour
{
    /// <summary>
    /// Seconds between the tap and the next screen. It has to outlast the buttons' fade of 0.3 and
    /// the last player's start at 4 * 0.12 = 0.48.
    /// </summary>
    private const float LoginTime = 2;

    /// <summary>
    /// Replaced as a whole by LoadInit. Empty means that no account is stored here, which turns the
    /// start button's action on and the parents' button off.
    /// </summary>
    private IReadOnlyList<AccAccountUser> accAccountList = [];
    /// <summary>
    /// Login sets this to false and nothing here sets it back, so a presenter logs in once at most.
    /// </summary>
    private bool isCanClick = true;

    /// <summary>The month's artwork, placed behind the title.</summary>
    public Node? TitleScenenode { get; set; }

    /// <summary>Whether the artwork shows the app's sign itself.</summary>
    public bool HasLogo => TitleScenenode?.Get<Decoration>() is { IsLogoActive: true };

    /// <summary>Logo and name, for an artwork that shows neither.</summary>
    public required TitleTop _top { get; init; }

    public required IReadOnlyList<Figure> Players { get; init; }

    public required Node _windowDeleteOperaData { get; init; }

    public required Button _privacyPolicyButton { get; init; }

    public required Button _termButton { get; init; }

    public required Button _deleteOperaDataButton { get; init; }

    public required Button _questionButton { get; init; }

    public required Button _loginButton { get; init; }

    public required Button _keyboardButton { get; init; }

    public required Button _parentMenuButton { get; init; }

    public required Button _movingMenuButton { get; init; }

    public required Button _accountDebugButton { get; init; }

    public required Button _helpButton { get; init; }

    public required Button HelpReturnButton { get; init; }

    public required Label _vertionText { get; init; }

    public required Node _helpScrollView { get; init; }

    public required Clip? _loginSe { get; init; }

    public required StartButtonAction _startButtonAction { get; init; }

    /// <summary>
    /// Without a settings table the defaults apply, whose addresses are empty, so OpenPage shows
    /// its dialogs instead.
    /// </summary>
    private static TitleSettings Settings => Resources.Load<TitleSettings>("Title/Settings") ?? new();

    public bool IsCanClick() => isCanClick && !SequenceManager.Instance.IsMovingSequence;

    /// <summary>A message from outside may have changed the family.</summary>
    public void OnRecieve(string message) => StartRoutine(OnRecieveInitialize());

    public void OnClickPrivacyPolicyButton() => OpenPage(Settings.PrivacyPolicy, "10014", "10030");

    public void OnClickTermButton() => OpenPage(Settings.TermsOfUse, "10016", "10031");

    public void OnClickQuestionButton() => OpenPage(Settings.Questions, "10022", "10032");

    /// <summary>The title stays on show until the piano is ready.</summary>
    public void OnClickPianoButton()
    {
        if (IsCanClick())
            SequenceManager.Instance.LoadAndUnloadAsync("KeyboardSample", new TitleProgress(), new TitleProgress());
    }

    public void OnClickLoginButton()
    {
        if (!IsCanClick())
            return;
        // Has to come before Login, whose AllButtonInteractableFalse clears Enabled, after which
        // this test would skip the stop.
        if (_startButtonAction.Enabled)
            _startButtonAction.StopSequence();
        StartRoutine(Login());
    }

    public void OnClickParentMenuButton() => AskParent("ParentMenuTop");

    public void OnClickMovingMenuButton() => AskParent("MoveDataTop");

    /// <summary>
    /// The window opens only from the dialog's success event, so cancelling leaves everything as it
    /// was.
    /// </summary>
    public void OnClickDeleteOperaButton() => DialogManager.CreateDialogParentControll().onSuccessEvent.Add(() => _windowDeleteOperaData.Active = true);

    public void OnClickHelpButton() => _helpScrollView.Active = true;

    public void OnClickHelpReturnButton() => _helpScrollView.Active = false;

    public void AllButtonInteractableFalse()
    {
        Log.Line("AllButtonInteractableFalse");
        foreach (var button in (Button[])[_privacyPolicyButton, _termButton, _loginButton, _keyboardButton, _parentMenuButton, _movingMenuButton, _accountDebugButton, _helpButton, _deleteOperaDataButton])
            button.Interactable = false;
        _startButtonAction.Enabled = false;
    }

    /// <summary>
    /// Relies on accAccountList being current, so LoadInit goes first. Login, deletion and the
    /// parents' button are missing from the list below because they depend on lock and accounts.
    /// Unlocked without accounts, login works and the parents' button does not; locked, all three
    /// are off.
    /// </summary>
    public void ResetButtonInteractable()
    {
        Log.Line("ResetButtonInteractable");
        foreach (var button in (Button[])[_privacyPolicyButton, _termButton, _keyboardButton, _movingMenuButton, _accountDebugButton, _helpButton])
            button.Interactable = true;
        // One call serves both buttons, and it may also set Parent.IsRegistered.
        _loginButton.Interactable = _deleteOperaDataButton.Interactable = IsLoginInteractable();
        _startButtonAction.Enabled = accAccountList.Count == 0;
        _parentMenuButton.Interactable = !QuenteralNative.IsLock() && accAccountList.Count > 0;
    }

    /// <summary>While the family's data is on its way to another device, nobody plays here.</summary>
    public bool IsLoginInteractable()
    {
        // More than a query: with accounts and no lock it sets Parent.IsRegistered, by which Login
        // later picks its screen. Under the lock it returns before that, leaving the flag
        // untouched.
        if (QuenteralNative.IsLock())
        {
            Log.Line("QuenteralNative.IsLock(true)");
            return false;
        }

        if (accAccountList.Count > 0)
            Parent.IsRegistered = true;
        else
            Log.Line("accAccountList.Count == 0");
        return true;
    }

    protected override void OnCreate()
    {
        // The debug button is not tied here, since the scene gives it a TransitionButton of its
        // own.
        _privacyPolicyButton.Clicked.Add(OnClickPrivacyPolicyButton);
        _termButton.Clicked.Add(OnClickTermButton);
        _questionButton.Clicked.Add(OnClickQuestionButton);
        _loginButton.Clicked.Add(OnClickLoginButton);
        _keyboardButton.Clicked.Add(OnClickPianoButton);
        _parentMenuButton.Clicked.Add(OnClickParentMenuButton);
        _movingMenuButton.Clicked.Add(OnClickMovingMenuButton);
        _deleteOperaDataButton.Clicked.Add(OnClickDeleteOperaButton);
        _helpButton.Clicked.Add(OnClickHelpButton);
        HelpReturnButton.Clicked.Add(OnClickHelpReturnButton);
    }

    protected override void OnEnable()
    {
        // Paired with the removal in OnDisable; without that, each further enabling would add
        // another reload per message.
        QuenteralNative.Instance.OnReceive.Add(OnRecieve);
        _accountDebugButton.Active = Device.IsDebug;
        _vertionText.Text = LocalizationText.Get(Defines.TXT_VERSION, NativeVersion.GetVersionName());
    }

    protected override void OnStart()
    {
        // HasLogo is read just once, so TitleScenenode must be set before OnStart for the
        // artwork's own logo to hide this one.
        _top.Active = !HasLogo;
        LoadInit();
        ResetButtonInteractable();
    }

    /// <summary>
    /// The instance may already be gone at this point, hence the null check.
    /// </summary>
    protected override void OnDisable() => QuenteralNative.Instance?.OnReceive.Remove(OnRecieve);

    /// <summary>Where there is no page, the app itself says in short what would stand there.</summary>
    private void OpenPage(string address, string title, string inShort)
    {
        if (!IsCanClick())
            return;
        if (address.Length > 0)
            Device.OpenWebPage(address);
        else
            DialogManager.CreateDialogSimple().SetTitle(LocalizationText.Get(title)).SetDetail(LocalizationText.Get(inShort));
    }

    private void LoadInit()
    {
        // The block disposes of the account database before the one for the operas is opened.
        using (var accounts = Account.OpenAccounts())
            accAccountList = accounts.GetList<AccAccountUser>();
        using var operas = Account.OpenOperas();
        Account.Instance.LoadAllOperaTableData(operas);
        Opera.isCanPressOpera = true;
    }

    /// <summary>
    /// Buttons stay off while the data is reloaded and until the next frame. Should a message
    /// arrive during Login, they come back on, but isCanClick stays false and the guarded handlers
    /// still do nothing.
    /// </summary>
    private IEnumerator OnRecieveInitialize()
    {
        AllButtonInteractableFalse();
        LoadInit();
        yield return null;
        ResetButtonInteractable();
    }

    /// <summary>
    /// The screen is loaded only after the parent dialog succeeds, and the dialog appears only if
    /// the server answers.
    /// </summary>
    private void AskParent(string screen)
    {
        if (!IsCanClick())
            return;
        if (Reachability.ServerAnswers)
            DialogManager.CreateDialogParentControll().onSuccessEvent.Add(() => SequenceManager.Instance.Load(screen));
        else
            DialogManager.CreateNetworkNotReachableDialog();
    }

    private IEnumerator Login()
    {
        BGMManager.Instance.PlaySe(_loginSe);
        AllButtonInteractableFalse();
        isCanClick = false;
        BGMManager.Instance.StopBgm();
        // the stage belongs to the players now
        foreach (var button in Node.Children.OfType<Button>())
            button.FadeTo(0, 0.3f);
        // The players start 0.12 seconds apart: at 0, 0.12, 0.24, 0.36 and 0.48.
        foreach (var (i, player) in Players.Index())
            player.Hop(i * 0.12f);
        yield return Wait.Seconds(LoginTime);
        BGMManager.Instance.PlayBgm(BGM.Type.Menu);
        // Read after the wait, so a reload in the meantime that finds accounts still counts.
        SequenceManager.Instance.Load(Parent.IsRegistered ? "UserSelect" : "ParentRegister");
    }
}
