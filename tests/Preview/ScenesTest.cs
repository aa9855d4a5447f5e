using Corvane2018;
using Engine;
using Preview;

namespace Tests.Playing;

public sealed class ScenesTest
{
    private static IEnumerable<string> Names()
    {
        AppScenes.Register();
        return Scenes.Names;
    }

    [TearDown]
    public void LogAsBefore() => Log.Sink = Console.Error.WriteLine;

    [TestCaseSource(nameof(Names))]
    public void SceneStandsOnItsOwnAndIsSeen(string name)
    {
        var failures = new List<string>();
        Log.Sink = line =>
        {
            if (line.Contains("Exception: "))
                failures.Add(line);
        };
        using var player = new Player();
        player.Open(name);
        player.Wait(1);
        using var picture = player.Picture();
        using var pixels = picture.PeekPixels();

        Assert.That(failures, Is.Empty);
        Assert.That(pixels.GetPixelSpan<uint>().ToArray().Distinct().Count(), Is.GreaterThan(20));
    }
}
