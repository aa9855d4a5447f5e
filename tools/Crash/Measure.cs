/*
 * Times database, file and preference calls on the calling thread and prints milliseconds for
 * each. Run does three rounds in a temporary folder, each with a new child, so the first also
 * bears the cost of first use. Asynchronous work is timed twice: the call that starts it, then the
 * wait for its task.
 */
using System.Diagnostics;
using Corvane2018.InGame;
using Engine;

namespace Crash;

/// <summary>How long the main thread is held up by what happens between two frames.</summary>
public static class Measure
{
    public static async Task Run()
    {
        var root = Directory.CreateTempSubdirectory("measure").FullName;
        Folders.Under(root);
        Log.Sink = _ => { };
        await FirstUse.Prepare();
        for (var round = 1; round <= 3; round++)
        {
            Console.WriteLine(round == 1 ? "first time" : "again");
            // The null only satisfies the compiler, which does not see that the lambda given to
            // Time assigns the variable before it is used.
            var child = "usr/child" + round;
            UserSQLiteDataService results = null!;
            Time("make and open a child's database", () => results = new(child, Defines.USER_DB));
            results.Dispose();
            Time("open a child's database", () => results = new(child, Defines.USER_DB));
            Time("save a play", () => results.Save(new Result(Category.Reading, 1, 1, 100)));
            results.AllOrNothing(() =>
            {
                // Fills the database untimed. The plays lie an hour apart and reach back 9999
                // hours, about 417 days, with the third argument running from 1 to 50 again and
                // again.
                for (var play = 0; play < 10000; play++)
                    results.Save(new Result(Category.Reading, 1, 1 + (play % 50), 100, System.DateTime.Now.AddHours(-play)));
            });
            results.Dispose();
            Time("open it after three years", () => results = new(child, Defines.USER_DB));
            Time("save a play after three years", () => results.Save(new Result(Category.Reading, 1, 1, 100)));
            Time("today's plays after three years", () => results.GetTodayInGameCategoryStudyResults());
            Time("counts of all days after three years", () => results.GetCounts());
            results.Dispose();

            JsonOnceDataService file = null!;
            Task task = Task.CompletedTask;
            Time("a child's file: open", () => file = new(child, Defines.USER_DAT));
            Time("a child's file: ask for a save", () => task = file.Set(new UserJson()));
            // Measures only what remains after the call above has returned, so the two figures add
            // up to roughly the whole save.
            await Time("a child's file: until it is saved", task);
            Time("a child's file: ask for it", () => task = file.GetOverwrite(new UserJson()));
            await Time("a child's file: until it is there", task);
            Time("set a preference", () => Preferences.Set("a", round));
        }

        // The queue is finished before the delete, because the folder is where the services above
        // keep their files.
        FileQueue.Finish();
        Directory.Delete(root, recursive: true);
    }

    private static void Time(string what, Action work)
    {
        var watch = Stopwatch.StartNew();
        work();
        Say(what, watch);
    }

    private static async Task Time(string what, Task task)
    {
        var watch = Stopwatch.StartNew();
        await task;
        Say(what, watch);
    }

    private static void Say(string what, Stopwatch watch) => Console.WriteLine($"  {watch.Elapsed.TotalMilliseconds,7:0.00} ms  {what}");
}
