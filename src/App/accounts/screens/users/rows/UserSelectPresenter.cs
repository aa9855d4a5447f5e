/*
 * Shows the device's children in their rows and, after a touch, loads the data for the chosen one
 * before the main menu opens. OnCreate gives each taken row OnClickUser as its handler and locks
 * the free ones. OnClickUser sets isLoading, which turns further touches away until Load clears
 * it.
 */
using Corvane2018.Sequence;
using Engine;

/// <summary>The earlier way to choose: a touch on a child's row leads straight to the main menu.</summary>
public sealed class UserSelectPresenter : Behaviour
{
    public const int MAX_USER = 6;

    private bool isLoading;

    /// <summary>In the order of their places.</summary>
    public required IReadOnlyList<UserButton> UserButtons { get; init; }

    public bool IsCanClick() => !isLoading;

    public void OnClickUser(string userId)
    {
        if (!IsCanClick())
            return;
        isLoading = true;
        // The way to the menu is handed over as a callback, so that it is taken only when Load has
        // come to its end without trouble.
        Run(() => Load(userId, () => SequenceManager.Instance.LoadOnly("MainMenu")));
    }

    /// <summary>Everything that the main menu needs of the child.</summary>
    public async Task Load(string userId, Action completed)
    {
        try
        {
            await LocalizationText.Initialize(new CommonAndDbLocalizationLoader(), "", Defines.Language.GetLanguage());
            using (var operas = Account.OpenOperas())
                Account.Instance.LoadAllOperaTableData(operas);
            await Account.Instance.LoadAllOperaStoriesData();
            // An unknown ID ends in a dialog and without the callback, so the screen stays and
            // another row can be touched.
            if (Account.Instance.AccountUsers.FirstOrDefault(user => user.user_id == userId) is not { } child)
            {
                DialogManager.CreateDialogSimple().SetTitle(LocalizationText.Get(Defines.TXT_COMMON_ERROR)).SetDetail(LocalizationText.Get(Defines.TXT_ERROR_NOTFOUND_USER));
                return;
            }

            // The slot and ID are written only after this succeeds; if it throws, the earlier
            // choice remains.
            await Account.Instance.SelectUser(userId);
            (SelectedUser.Instance.SlotNo, SelectedUser.Instance.ID) = (child.slot_no, userId);
            completed();
        }
        finally
        {
            // Reached after success, the early return and an exception alike. Otherwise one
            // failure would leave the rows dead.
            isLoading = false;
        }
    }

    protected override void OnCreate()
    {
        using (var accounts = Account.OpenAccounts())
            Account.Instance.LoadAccountUsers(accounts);
        foreach (var (i, button) in UserButtons.Index())
        {
            if (Account.Instance.AccountUsers.FirstOrDefault(user => user.slot_no == i + 1) is { } user)
            {
                button.Show(user.user_id, user.Avatar, user.nickname);
                button.OnClick = OnClickUser;
            }
            else
            {
                button.Lock();
            }
        }
    }
}
