using Corvane2018.InGame;
using Engine;
using InGame.corvane2019;
using Preview;

namespace Tests.Accounts;

public sealed class LauncherTest
{
    [Test]
    public void ItOpensEveryScreenThatThereIs()
    {
        var (sink, errors) = (Log.Sink, new List<string>());
        try
        {
            using var player = new Player();
            var screen = "";
            Log.Sink = line =>
            {
                if (line.StartsWith("error:", StringComparison.Ordinal))
                    errors.Add($"{screen}: {line}");
            };
            foreach (var name in Scenes.Names.Where(name => name != "InGame" || AppTemplets.Knows(Category.FirstLookingRight)).ToArray())
            {
                screen = name;
                player.Open("MockLogin");
                player.Wait(0.1);
                var menu = Scenes.Find<Dropdown>()!;
                menu.Value = menu.Options.ToList().IndexOf(name);
                player.Tap("go");
                player.Wait(0.5);
                Assert.That(Scenes.Active.Name, Is.EqualTo(name));
            }
        }
        finally
        {
            Log.Sink = sink;
        }

        Assert.That(errors, Is.Empty);
    }
}
