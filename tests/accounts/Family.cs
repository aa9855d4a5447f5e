using Corvane2018.InGame;
using Engine;
using Tests.ContentTool;
using Tests.Storage;
using Workshop;

namespace Tests.Accounts;

/// <summary>One child of one family, with the app's own stages and real databases.</summary>
public abstract class Family : OwnFolders
{
    protected const string Hana = "hana23";

    private static readonly byte[] AllStages = Stages.Pack(StageTables.Read());

    protected static UserInfo Child => CurrentUser.Info;

    [SetUp]
    public async Task ChooseChild()
    {
        SafeFile.Write(Path.Combine(Folders.Content, "databases", Defines.CONFIG_DB), AllStages);
        Config.Instance.Load(ConfigSQLiteDataService.Open());
        AccountSources.Provide();
        using (var family = Account.OpenAccounts())
            family.Insert(new AccAccountUser(Hana, 1, "はな", "03", 0));
        await Account.Instance.Load();
        await Account.Instance.SelectUser(Hana);
    }

    [TearDown]
    public void Leave()
    {
        Account.Instance.ResetCurrentUser();
        (Corvane2018.DateTime.DayOffset, Corvane2018.DateTime.MonthOffset) = (0, 0);
    }

    /// <summary>Finished a little later than the one before, so that the stage's last change always lies behind.</summary>
    protected static Result Played(Category game, int grade, int stage, int score, int minutes = 1)
    {
        var result = new Result(game, grade, stage, score, Clock.Calendar().AddMinutes(minutes));
        result.Save();
        return result;
    }
}
