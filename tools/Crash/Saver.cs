using Corvane2018.InGame;
using Engine;

namespace Crash;

/// <summary>
/// The process that gets killed. First it tells what it finds from the lives before, then it saves without a pause:
/// plays, a child's file, the family's children and a preference, each with a number that rises, and a line for each save that has ended.
/// </summary>
public sealed class Saver
{
    private const string Child = "Abc123";
    private const string Number = "Number";

    public Saver(string folder)
    {
        Folders.Under(folder);
        Log.Sink = line =>
        {
            if (line.StartsWith("error", StringComparison.Ordinal))
                Tell(line);
        };
    }

    public async Task Run()
    {
        for (var number = await Find() + 1; ; number++)
        {
            using (var results = new UserSQLiteDataService("usr/" + Child, Defines.USER_DB))
                results.Save(new Result(Category.Reading, 1, 1, number));
            Tell("saved play " + number);

            await ChildFile().Set(new UserJson { hanamaruCoin = number });
            Tell("saved coin " + number);

            using (var accounts = new SQLiteDataService("usr", Defines.ACCOUNT_DB))
            {
                accounts.AllOrNothing(() =>
                {
                    accounts.Delete(nameof(AccAccountUser), nameof(AccAccountUser.user_id), Child);
                    accounts.Insert(new AccAccountUser(Child, number, "はな", "01", 0));
                });
            }

            Tell("saved child " + number);
            Preferences.Set(Number, number);
            Tell("saved preference " + number);
        }
    }

    private static JsonOnceDataService ChildFile() => new("usr/" + Child, Defines.USER_DAT);

    private static void Tell(string line)
    {
        Console.Out.WriteLine(line);
        Console.Out.Flush();
    }

    /// <summary>The highest number on the disk.</summary>
    private static async Task<int> Find()
    {
        using var results = new UserSQLiteDataService("usr/" + Child, Defines.USER_DB);
        using var accounts = new SQLiteDataService("usr", Defines.ACCOUNT_DB);
        var plays = results.GetList<UsrInGameResult>().Select(play => play.score).ToArray();
        if (!plays.SequenceEqual(Enumerable.Range(1, plays.Length)))
            Tell("error: plays are missing or there twice");

        var found = new Dictionary<string, int>
        {
            ["play"] = plays.Length,
            ["coin"] = (await ChildFile().Get<UserJson>())?.hanamaruCoin ?? 0,
            ["child"] = accounts.GetList<AccAccountUser>().SingleOrDefault()?.slot_no ?? 0,
            ["preference"] = Preferences.GetInt(Number),
        };
        foreach (var (kind, number) in found)
            Tell($"found {kind} {number}");
        return found.Values.Max();
    }
}
