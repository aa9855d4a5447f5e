/*
 * Starts from the MockLogin scene and goes where its menu leads: in one test through the lines of
 * result.steps, in the other into the scenes by name, one after another. The second test listens
 * on Log.Sink, which both put back at the end, and fails if a screen has logged an error.
 */
using Corvane2018.InGame;
using Engine;
using InGame.corvane2019;
using Preview;
using Workshop;

namespace Tests.Accounts;

public sealed class LauncherTest
{
    [Test]
    public void ItsResultsShowWhatTheyPrepare()
    {
        var sink = Log.Sink;
        Log.Sink = _ => { };
        try
        {
            using var player = new Player();
            player.Open("MockLogin");
            var script = new Script(player, _ => { });
            foreach (var line in File.ReadLines(Path.Combine(Checkout.Find()!, "tests", "steps", "result.steps")))
                script.Do(line);
        }
        finally
        {
            Log.Sink = sink;
        }
    }

    [Test]
    public void ItOpensEveryScreenThatThereIs()
    {
        var (sink, errors) = (Log.Sink, new List<string>());
        try
        {
            using var player = new Player();
            var screen = "";
            // Reads screen at the moment a line arrives, so each error carries the name of the
            // scene then being opened.
            Log.Sink = line =>
            {
                if (line.StartsWith("error:", StringComparison.Ordinal))
                    errors.Add($"{screen}: {line}");
            };
            // InGame is left out if its templates do not know the game. ToArray settles the list
            // before the first scene is opened.
            foreach (var name in Scenes.Names.Where(name => name != "InGame" || AppTemplets.Knows(Category.FirstLookingRight)).ToArray())
            {
                screen = name;
                Choose(player, name);
                player.Wait(0.5);
                Assert.That(Scenes.Active.Name, Is.EqualTo(name));
            }
        }
        finally
        {
            Log.Sink = sink;
        }

        // Checked after the player is disposed, so errors from closing count as well.
        Assert.That(errors, Is.Empty);
    }

    private static void Choose(Player player, string entry)
    {
        player.Open("MockLogin");
        player.Wait(0.1);
        var menu = Scenes.Find<Dropdown>()!;
        menu.Value = menu.Options.ToList().IndexOf(entry);
        player.Tap("go");
    }
}
