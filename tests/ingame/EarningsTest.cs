using Corvane2018.InGame;
using Engine;

namespace Tests.Play;

/// <summary>The day's last study play fills the stamp card. Then the app may die at any moment on the way back to the menu.</summary>
public sealed class EarningsTest : PlayTest
{
    private static readonly (int Plays, int Stage, int Coins, int Stamps, int Card, int Stories) Due = (5, 6, 7, 1, 0, 1);

    [Test]
    public void WheneverTheAppDiesNothingIsLostOrGivenTwice()
    {
        PrepareGreatDay();
        Begin(Category.Reading);
        Pass(119.5);
        Asked.Answer(9999);
        for (Pass(0.6); Screen == "InGame"; Pass(1 / 60d))
        {
            if (Time.Frame % 30 == 0)
                Assert.That(AfterRestart(), Is.EqualTo(Due), $"{Clock.Seconds:0.0} s");
        }

        Game.Frame(1 / 60d);
        Assert.That(AfterRestart(), Is.EqualTo(Due), "while it is booked");
        for (; Screen != "MainMenu"; Pass(0.5))
        {
            Assert.That(AfterRestart(), Is.EqualTo(Due), $"{Clock.Seconds:0.0} s");
            PressOneOf("close", "no", "menu");
        }

        Assert.That(AfterRestart(), Is.EqualTo(Due), "in the menu");
        Assert.That((Child.Earnings, Child.HaveHanamaruCoin, Child.CurrentOpera!.storyOpenCnt), Is.EqualTo(((UsrEarnings?)null, Due.Coins, Due.Stories)));
    }

    /// <summary>What the child has when the app starts from a copy of the disk and its menu books what it finds, twice.</summary>
    private (int, int, int, int, int, int) AfterRestart()
    {
        var copy = Path.Combine(Root, "copy");
        // a file that is still being written counts for nothing, and may be renamed any moment
        foreach (var file in Directory.GetFiles(Root, "*", SearchOption.AllDirectories).Where(file => !file.StartsWith(copy) && !file.EndsWith(".new")))
            SafeFile.Write(Path.Combine(copy, Path.GetRelativePath(Root, file)), File.ReadAllBytes(file));
        Folders.Under(copy);
        try
        {
            // the menu of the copy does not wait for the frames of this play
            return Task.Run(Restart).GetAwaiter().GetResult();
        }
        finally
        {
            Folders.Under(Root);
            // this play may just be saving too, into what was its folder a moment ago
            FileQueue.Finish();
            Directory.Delete(copy, recursive: true);
        }
    }

    private static async Task<(int, int, int, int, int, int)> Restart()
    {
        var folder = Path.Combine(Defines.BACKUP_NAME, Hana);
        using var results = new UserSQLiteDataService(folder, Defines.USER_DB);
        var file = new JsonOnceDataService(folder, Defines.USER_DAT);
        var json = new UserJson();
        await file.GetOverwrite(json);
        var child = new UserInfo(Account.Instance.AccountUsers[0], json);
        child.SetDataService(results);
        child.SetResultDataService(results);
        child.SetOnceDataService(file);
        await child.BookEarnings();
        await child.BookEarnings();
        var today = Corvane2018.DateTime.Today;
        return (
            results.GetTodayInGameCategoryStudyResults().Count,
            child.GetCurrentStage(new InGameCategoryInfo(Category.Reading))!.Stage,
            child.HaveHanamaruCoin,
            results.GetHanamaruStamps(today, today).Count,
            child.GetHanamaruStampCnt(),
            results.GetList<UsrOperaRelease>().Count);
    }
}
