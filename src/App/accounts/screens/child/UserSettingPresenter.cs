/*
 * Runs the form for the child in the slot that SelectedUser holds. OnCreate wires the buttons and
 * starts Open, which sets _user to a new child, to the one the server has, or to one rebuilt from
 * the device's row. Until then MayAct keeps saving, the survey and deleting shut. A chosen avatar
 * is written into _user at once, while the names stay in their fields until Save copies them.
 * Saving and deleting run through ServerTrouble with _isBusy set, and leave the screen only after
 * success.
 */
using System.Net;
using Corvane2018.BGM;
using Corvane2018.Sequence;
using Engine;
using Tavik.API;

namespace Tavik.Renewal;

/// <summary>Names a child and gives it an animal. The device keeps what the server has accepted, never more.</summary>
public sealed class UserSettingPresenter : Behaviour
{
    private User? _user;
    private bool _isBusy;

    public ButtonSeType buttonSeType { get; init; } = ButtonSeType.DEFAULT;

    public required TextField nickName { get; init; }

    public required TextField familyName { get; init; }

    public required TextField firstName { get; init; }

    public required ErrorBubble inputErrorMessage { get; init; }

    public required Button decisionButton { get; init; }

    public required Button enqueteButton { get; init; }

    public required Button deleteButton { get; init; }

    /// <summary>In the order of their codes, from "01" on.</summary>
    public required IReadOnlyList<AvatarButton> selectAvators { get; init; }

    /// <summary>Shows the child as it will be.</summary>
    public required UserIcon userIcon { get; init; }

    private bool MayAct => _user != null && !_isBusy && !SequenceManager.Instance.IsMovingSequence;

    public void SelectAvator(int no, bool plays)
    {
        if (_user == null)
            return;
        // Buttons count from 0 and codes from 1: the third button comes with no = 2 and gives
        // "03".
        _user.Avatar = Avatars.CodeOf(no + 1);
        userIcon.SetAvatar(_user.Avatar);
        if (plays)
        {
            ButtonSounds.Play(buttonSeType);
            userIcon.Greet();
        }

        for (var i = 0; i < selectAvators.Count; i++)
            selectAvators[i].IsChosen = i == no;
    }

    public void ChangeNickName(string text) => userIcon.SetText(text);

    /// <summary>Says everything that is still missing at once.</summary>
    public bool CheckInput()
    {
        TextField[] fields = [nickName, familyName, firstName];
        // Each flag is set anew, so a mark from an earlier try goes away once its field is filled.
        foreach (var field in fields)
            field.HasError = string.IsNullOrWhiteSpace(field.Text);
        var missing = new List<string>();
        if (nickName.HasError)
            missing.Add("・ニックネームを [入力:にゅうりょく]してください");
        if (familyName.HasError)
            missing.Add("・[姓:せい]を [入力:にゅうりょく]してください");
        if (firstName.HasError)
            missing.Add("・[名:めい]を [入力:にゅうりょく]してください");
        // Relies on _user being set. SaveAnd makes sure of that by asking MayAct first, and any
        // other caller has to do the same.
        if (_user!.Avatar == Avatars.None)
            missing.Add("・アバターを [選択:せんたく]してください");
        if (missing.Count == 0)
            return true;
        inputErrorMessage.Say(string.Join("\n", missing), decisionButton);
        // The first empty field takes the focus. If only the avatar is missing, the focus stays
        // where it is.
        if (fields.FirstOrDefault(field => field.HasError) is { } empty)
            Focus.Set(empty);
        return false;
    }

    public void OnClickDecisionButton() => SaveAnd(SequenceManager.Instance.Return);

    public void OnClickEnqueteButton() => SaveAnd(() => SequenceManager.Instance.Load("UserEnquete"));

    public void OnClickDeleteButton()
    {
        if (!MayAct)
            return;
        DialogManager.Instance.ClearCache((int)DialogsTableAsset.DIALOG.YESNO);
        var dialog = DialogManager.CreateDialogYesNo().SetTitle("かくにん").SetDetail("このユーザーを[削除:さくじょ]しますか?");
        dialog.NoButton.Clicked.Add(dialog.OnClose);
        dialog.YesButton.Clicked.Add(() =>
        {
            dialog.OnClose();
            Run(Delete);
        });
    }

    /// <summary>The server first: only what it has accepted reaches the family's own list.</summary>
    public async Task Save()
    {
        var user = _user!;
        (user.NickName, user.LastName, user.FirstName) = (nickName.Text.Trim(), familyName.Text.Trim(), firstName.Text.Trim());
        user.SlotNo = SelectedUser.Instance.SlotNo;
        // If this throws, nothing below runs, and the device's list and the selected ID stay as
        // they were.
        await user.Save();
        using var accounts = Account.OpenAccounts();
        // Deleting by ID before inserting serves a new child, for whom no row matches, as well as
        // a changed one, who would otherwise have two rows. Both steps belong together, so that a
        // failed insert does not cost the child its old row.
        accounts.AllOrNothing(() =>
        {
            accounts.Delete(nameof(AccAccountUser), nameof(AccAccountUser.user_id), user.ID);
            accounts.Insert(new AccAccountUser(user.ID!, user.SlotNo, user.NickName, user.Avatar, Clock.Calendar().ToUnixTimeSeconds()));
        });
        SelectedUser.Instance.ID = user.ID!;
    }

    protected override void OnCreate()
    {
        // Stays hidden until Open has found a child who can be deleted.
        deleteButton.Active = false;
        decisionButton.Clicked.Add(OnClickDecisionButton);
        enqueteButton.Clicked.Add(OnClickEnqueteButton);
        deleteButton.Clicked.Add(OnClickDeleteButton);
        nickName.Changed.Add(ChangeNickName);
        nickName.Entered.Add(_ => Focus.Set(familyName));
        familyName.Entered.Add(_ => Focus.Set(firstName));
        for (var i = 0; i < selectAvators.Count; i++)
        {
            // Each handler needs its own copy. All of them would share i, which equals
            // selectAvators.Count once the loop is over.
            var no = i;
            selectAvators[i].Clicked.Add(() => SelectAvator(no, plays: true));
        }

        Run(Open);
    }

    private async Task Open()
    {
        using (var accounts = Account.OpenAccounts())
            Account.Instance.LoadAccountUsers(accounts);
        // A slot without a row on the device means a new child: the server is not asked, and the
        // fields stay as they are.
        var known = Account.Instance.AccountUsers.FirstOrDefault(child => child.slot_no == SelectedUser.Instance.SlotNo);
        if (known == null)
        {
            _user = new User();
            Focus.Set(nickName);
            return;
        }

        // Without an answer there is nothing to edit. The screen goes back while _user is still
        // null, so no button can act in the meantime.
        if (await ServerTrouble.Ask(() => Find(known)) is not { } user)
        {
            SequenceManager.Instance.Return();
            return;
        }

        // Has to come before SelectAvator below, which returns at once while _user is null.
        _user = user;
        // From the main menu a child gets here too, and must not find this.
        deleteButton.Active = !user.IsNew && !SequenceManager.Instance.Contains("MainMenu");
        (nickName.Text, familyName.Text, firstName.Text) = (user.NickName ?? "", user.LastName ?? "", user.FirstName ?? "");
        if (user.Avatar != Avatars.None)
            SelectAvator(Avatars.NumberOf(user.Avatar) - 1, plays: false);
    }

    /// <summary>A server that has lost the child, or is another one, gets it back with the next save.</summary>
    private static async Task<User> Find(AccAccountUser known)
    {
        try
        {
            // A reply without a child is thrown as an exception that has no status code, so the
            // filter below lets it through to the caller. Only a 404 rebuilds the child, with the
            // ID, nickname and avatar of the device's row; family name and first name are not set
            // and have to be typed again.
            return await User.Find(known.user_id) ?? throw new HttpRequestException("the server gives no child");
        }
        catch (HttpRequestException lost) when (lost.StatusCode == HttpStatusCode.NotFound)
        {
            return new User { ID = known.user_id, NickName = known.nickname, Avatar = known.Avatar };
        }
    }

    /// <summary>Once saved, the screen only leaves; after a failure its buttons work again.</summary>
    private void SaveAnd(Action next)
    {
        // The order matters: CheckInput reads _user, which MayAct has found not to be null.
        if (!MayAct || !CheckInput())
            return;
        _isBusy = true;
        Run(async () =>
        {
            // True means saved, and _isBusy then stays true, so that another touch while the
            // screen is leaving cannot save twice.
            _isBusy = await ServerTrouble.Do(Save);
            if (_isBusy)
                next();
        });
    }

    private async Task Delete()
    {
        _isBusy = true;
        _isBusy = await ServerTrouble.Do(async () =>
        {
            // The server comes first here too: if it fails, the device keeps its row and the child
            // can still be chosen.
            await _user!.Destroy();
            Account.Instance.Delete(_user.ID!);
        });
        if (!_isBusy)
            return;
        SelectedUser.Instance.ID = "";
        SequenceManager.Instance.Return();
    }
}
