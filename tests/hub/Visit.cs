/*
 * Gives each hub test a running player, an account with one child and a captured log, and cleans
 * up afterwards. The setup runs before every test and selects the child; a test may then call
 * Prepare to fill the child's folder, and Open to enter a screen.
 */
using Corvane2018.InGame;
using Corvane2018.Sequence;
using Engine;
using Preview;

namespace Tests.Hub;

/// <summary>A family with one child, in front of the real screens.</summary>
public abstract class Visit
{
    /// <summary>
    /// Serves as account id and as the name of the child's backup folder, so both must stay the
    /// same.
    /// </summary>
    protected const string Hana = "hana23";

    /// <summary>
    /// Taken when the fixture is built, before the setup replaces the sink, so the teardown can put
    /// it back.
    /// </summary>
    private readonly Action<string> _sink = Log.Sink;

    protected Player Player { get; private set; } = null!;

    protected List<string> Logged { get; } = [];

    protected static UserInfo Child => CurrentUser.Info;

    protected static string Screen => Scenes.Active.Name;

    [SetUp]
    public void OpenTheTheatre()
    {
        Logged.Clear();
        Log.Sink = line =>
        {
            // Lines may come from several threads, and a List does not bear that without a lock.
            lock (Logged)
                Logged.Add(line);
        };
        Player = new Player();
        using (var family = Account.OpenAccounts())
            family.Insert(new AccAccountUser(Hana, 1, "はな", "03", 0));
        SelectedUser.Instance.ID = Hana;
    }

    [TearDown]
    public void CloseTheTheatre()
    {
        Account.Instance.ResetCurrentUser();
        Player.Dispose();
        Log.Sink = _sink;
    }

    /// <summary>What the child has on the disk before a screen opens.</summary>
    protected static void Prepare(Action<UserSQLiteDataService>? results = null, Action<UserJson>? file = null)
    {
        var folder = Path.Combine(Defines.BACKUP_NAME, Hana);
        using (var database = new UserSQLiteDataService(folder, Defines.USER_DB))
            results?.Invoke(database);
        var json = new UserJson();
        file?.Invoke(json);
        // Waits for the write, so that the screen opened next finds the file. Without arguments,
        // Prepare stores an empty database and default settings.
        new JsonOnceDataService(folder, Defines.USER_DAT).Set(json).Wait();
    }

    /// <summary>Whether a button can be used.</summary>
    protected static bool IsOpen(string button) => Scenes.FindAll<Button>().Find(one => one.Name == button)!.Interactable;

    protected void Open(string screen)
    {
        Player.Open(screen);
        Player.Wait(1);
    }
}
