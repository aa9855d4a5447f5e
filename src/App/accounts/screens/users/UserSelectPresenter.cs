/*
 * Marks one seat and carries the choice to the next screen. OnCreate loads the device's children,
 * fills the seats and _userIDs side by side, and marks a first choice. Touches then move
 * selectedNo, the frame and the enlargement together, and the decision button writes the choice to
 * SelectedUser before it loads a screen. Indices here count from 0, slot numbers from 1.
 */
using Corvane2018.BGM;
using Corvane2018.Sequence;
using Engine;

namespace Tavik.Renewal;

/// <summary>A touch chooses a seat, the big button goes on with it: to the menu, or to the settings of a child who is new.</summary>
public sealed class UserSelectPresenter : Behaviour
{
    private const float SELECTED_OBJECT_MAGNIFICATION = 1.07f;
    private const float SELECTED_FRAME_MAGNIFICATION = 1.12f;
    private const float SELECTED_ANIMATION_TIME = 0.5f;

    /// <summary>
    /// Has an entry for each seat at the same index, null for a free one. Fill appends to it, so it
    /// must run once for each seat, in order.
    /// </summary>
    private readonly List<string?> _userIDs = [];
    private int selectedNo;

    public ButtonSeType buttonSeType { get; init; } = ButtonSeType.DEFAULT;

    public required Node selectedFrame { get; init; }

    /// <summary>In the order of their places.</summary>
    public required IReadOnlyList<UserSeat> userIcons { get; init; }

    public required Button decisionButton { get; init; }

    /// <summary>Another screen wants a child who is there already.</summary>
    private static bool IsAskedForChild => SelectedScene.Instance.Name != "";

    /// <summary>
    /// Sets the first mark without sound or movement. It shrinks no earlier seat, so later changes
    /// go through SelectUserIcon.
    /// </summary>
    public void InitSelectUserIcon(int no)
    {
        selectedNo = no;
        selectedFrame.At = userIcons[no].At;
        selectedFrame.Scale = (SELECTED_FRAME_MAGNIFICATION, SELECTED_FRAME_MAGNIFICATION);
        userIcons[no].Scale = (SELECTED_OBJECT_MAGNIFICATION, SELECTED_OBJECT_MAGNIFICATION);
    }

    public void SelectUserIcon(int no)
    {
        if (no == selectedNo)
            return;
        ButtonSounds.Play(buttonSeType);
        userIcons[selectedNo].ScaleTo(1, SELECTED_ANIMATION_TIME, Ease.OutBack);
        selectedNo = no;
        userIcons[no].ScaleTo(SELECTED_OBJECT_MAGNIFICATION, SELECTED_ANIMATION_TIME, Ease.OutBack);
        selectedFrame.At = userIcons[no].At;
        // The frame jumps to the new seat and starts again from plain size, so that it grows there
        // from 1 to 1.12.
        selectedFrame.Scale = Vec2.One;
        selectedFrame.ScaleTo(SELECTED_FRAME_MAGNIFICATION, SELECTED_ANIMATION_TIME, Ease.OutBack);
    }

    /// <summary>The number of the chosen place, from 1.</summary>
    public int GetSelecteUser() => selectedNo + 1;

    public void OnClickDecisionButton()
    {
        if (SequenceManager.Instance.IsMovingSequence)
            return;
        // Written for free and taken seats alike, since the settings screen finds its child by the
        // slot.
        SelectedUser.Instance.SlotNo = GetSelecteUser();
        if (_userIDs.ElementAtOrDefault(selectedNo) is not { } id)
        {
            SelectedUser.Instance.ID = "";
            Account.Instance.ResetCurrentUser();
            SequenceManager.Instance.Load("UserSetting");
            return;
        }

        SelectedUser.Instance.ID = id;
        SequenceManager.Instance.Load(IsAskedForChild ? SelectedScene.Instance.Name : "MainMenu");
    }

    protected override void OnCreate()
    {
        decisionButton.Clicked.Add(OnClickDecisionButton);
        for (var i = 0; i < userIcons.Count; i++)
        {
            var no = i;
            userIcons[i].Clicked.Add(() => SelectUserIcon(no));
        }

        using (var accounts = Account.OpenAccounts())
            Account.Instance.LoadAccountUsers(accounts);
        // Children are matched by slot, not by their order in the list: one in slot 3 sits at
        // index 2 even if there is no other.
        for (var i = 0; i < userIcons.Count; i++)
            Fill(userIcons[i], Account.Instance.AccountUsers.FirstOrDefault(user => user.slot_no == i + 1));
        // Comes after the filling, because FirstChoice reads _userIDs and whether a seat can still
        // be touched.
        InitSelectUserIcon(FirstChoice());
    }

    /// <summary>Whoever comes back from a child's settings finds that place chosen; else it is the first child's.</summary>
    private int FirstChoice()
    {
        // Slot 3 gives index 2. It counts only after a return, within the row of seats and on a
        // seat that is not grayed out. Without any child FindIndex gives -1, which Max turns into
        // the first seat.
        var left = SelectedUser.Instance.SlotNo - 1;
        return SequenceManager.Instance.HasReturned && left >= 0 && left < userIcons.Count && userIcons[left].Interactable
            ? left
            : Math.Max(0, _userIDs.FindIndex(id => id != null));
    }

    private void Fill(UserSeat seat, AccAccountUser? user)
    {
        _userIDs.Add(user?.user_id);
        if (user != null)
        {
            seat.Icon.SetAvatar(user.Avatar);
            seat.Icon.SetText(user.nickname);
            return;
        }

        seat.Icon.ShowFree();
        // A free seat otherwise leads to the settings of a new child, which is no answer when a
        // screen asks for an existing one.
        if (IsAskedForChild)
            seat.GrayOut();
    }
}
