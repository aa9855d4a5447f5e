/*
 * Two buttons each start a routine: one writes three test children and five operas into the real
 * databases, the other removes the stored data of the whole device. Both work on the files
 * directly through the services that Account opens, and both end with a dialog that says they are
 * done.
 */
using System.Collections;
using Engine;
using Tavik.API.APIClient;

/// <summary>Fills a device with a family and a catalogue, or wipes it.</summary>
public sealed class AccountDebugPresenter : Behaviour
{
    /// <summary>
    /// These rows are shared for the life of the app, and creating the family writes createdAt into
    /// them.
    /// </summary>
    private static readonly AccAccountUser[] Children =
    [
        new("1", 2, "ためしたろう", "01", 0),
        new("2", 4, "ためしはなこ", "02", 0),
        new("3", 6, "ためしじろう１０", "03", 0),
    ];

    public required Button createDummyUserButton { get; init; }

    public required Button deleteAllUserButton { get; init; }

    private static MstOpera[] Operas =>
    [
        Opera(1, "010", 1, 4, "ためしの オペラ Ⅰ", "ためしの オペラ Ⅰの ヒット曲", ""),
        Opera(2, "020", 2, 6, "ためしの オペラ Ⅱ", "ためしの オペラ Ⅱの ヒット曲", "１２３４５６７８９０１２３４５６７８９０１２３４５６７８９０１２３４５６７８９０１２３４５６７８９[曲:きょく]"),
        Opera(3, "030", 5, 6, "ためしの オペラ Ⅲ", "ためしの オペラ Ⅲの ヒット曲", "ヒット曲005(2)", hitSound: ""),
        Opera(4, "040", 4, 6, "Title:opera004", "ヒット曲002(1)", "ヒット曲002(2)"),
        Opera(5, "050", 3, 11, "Title:opera005", "ヒット曲004(1)", "ヒット曲004(2)"),
    ];

    protected override void OnCreate()
    {
        createDummyUserButton.Clicked.Add(() => StartRoutine(CreateDummyUsers()));
        deleteAllUserButton.Clicked.Add(() => StartRoutine(DeleteAll()));
    }

    /// <summary>
    /// The id also makes the base name, padded to three digits: 1 gives "opera001". The stories
    /// number and the title each fill two columns.
    /// </summary>
    private static MstOpera Opera(int id, string code, int sortKey, int stories, string title, string song1, string song2, string hitSound = "hitsnd") =>
        new(id, code, $"opera{id:000}", title, title + "の詳細", "tex", hitSound, sortKey, stories, stories, title, song1, song2);

    private static IEnumerator CreateDummyUsers()
    {
        using (var operas = Account.OpenOperas())
        {
            foreach (var opera in Operas)
            {
                // Deleting by id first lets the button be pressed repeatedly without a second row
                // for the same opera.
                operas.Delete(nameof(MstOpera), nameof(MstOpera.id), opera.id);
                operas.Insert(opera);
            }
        }

        // The accounts database stays open across the yields in the loop and closes after the last
        // child.
        using (var accounts = Account.OpenAccounts())
        {
            foreach (var child in Children)
            {
                child.createdAt = Clock.Calendar().ToUnixTimeSeconds();
                accounts.Delete(nameof(AccAccountUser), nameof(AccAccountUser.user_id), child.user_id);
                accounts.Insert(child);
                var folder = Path.Combine(Defines.BACKUP_NAME, child.user_id);
                // Opened and closed at once: only what the constructor does on the disk is wanted.
                new UserSQLiteDataService(folder, Defines.USER_DB).Dispose();
                yield return new JsonOnceDataService(folder, Defines.USER_DAT).Get<UserJson>();
            }
        }

        Say("Debug Users Create.");
    }

    private static IEnumerator DeleteAll()
    {
        // Comes first because it disposes the current child's databases, whose files are about to
        // be deleted.
        Account.Instance.ResetCurrentUser();
        // Queued file work is finished on a worker before the folders go, so that it does not
        // write into them afterwards.
        yield return Worker.Run(FileQueue.Finish);
        // The children's databases, and the copies kept of them, stand beside the family's own.
        foreach (var folder in (string[])[Path.Combine(Folders.Data, Defines.BACKUP_NAME), Path.Combine(Folders.Data, Defines.RESOURCE_NAME), Path.Combine(Folders.Databases, Defines.BACKUP_NAME), Path.Combine(Folders.Databases, "kept")])
        {
            if (Directory.Exists(folder))
                Directory.Delete(folder, recursive: true);
        }

        // The loop removes only folders inside this one. It must exist for the next two lines:
        // File.Delete ignores a missing file but throws on a missing directory.
        Directory.CreateDirectory(Folders.Databases);
        File.Delete(Path.Combine(Folders.Databases, Defines.ACCOUNT_DB));
        File.Delete(Path.Combine(Folders.Databases, Defines.PURCHASE_DB));
        Preferences.DeleteAll();
        Session.Reset();
        Say("Debug Users Deleted.");
    }

    private static void Say(string detail) => DialogManager.CreateDialogSimple().SetTitle("Debug").SetDetail(detail);
}
