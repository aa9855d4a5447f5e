/*
 * Opens the registered scenes and the known games in a Player, lets them stand or be touched at
 * random, and fails if an exception was logged. Listen points Log.Sink at _failures before each
 * test, and LogAsBefore sends the log back to the error stream.
 */
using Corvane2018;
using Corvane2018.InGame;
using Engine;
using InGame.corvane2019;
using Preview;

namespace Tests.Playing;

public sealed class ScenesTest
{
    private readonly List<string> _failures = [];

    /// <summary>
    /// NUnit reads case sources before any SetUp runs, so the registration has to happen here.
    /// </summary>
    private static IEnumerable<string> Names()
    {
        AppScenes.Register();
        return Scenes.Names;
    }

    private static IEnumerable<Category> Games()
    {
        AppGames.Register();
        return Enum.GetValues<Category>().Where(AppTemplets.Knows);
    }

    [SetUp]
    public void Listen()
    {
        _failures.Clear();
        Log.Sink = line =>
        {
            // Lines may be logged from worker threads.
            lock (_failures)
            {
                // Matches the usual form of a printed exception, such as
                // "System.InvalidOperationException: " and its message.
                if (line.Contains("Exception: "))
                    _failures.Add(line);
            }
        };
    }

    [TearDown]
    public void LogAsBefore() => Log.Sink = Console.Error.WriteLine;

    [TestCaseSource(nameof(Names))]
    public void SceneStandsOnItsOwnAndIsSeen(string name)
    {
        using var player = new Player();
        player.Open(name);
        player.Wait(1);
        using var picture = player.Picture();
        using var pixels = picture.PeekPixels();

        Assert.That(_failures, Is.Empty);
        // An empty or nearly plain picture has few distinct pixel values and fails here.
        Assert.That(pixels.GetPixelSpan<uint>().ToArray().Distinct().Count(), Is.GreaterThan(20));
    }

    [TestCaseSource(nameof(Names))]
    public void NoScreenBreaksWhateverIsTouched(string name)
    {
        using var player = new Player(new PlayerSettings { Debug = true });
        player.Open(name);
        new LittleBrother(player, seed: 4).Play(touches: 200);

        Assert.That(_failures, Is.Empty);
    }

    [TestCaseSource(nameof(Games))]
    public void NoGameBreaksWhateverIsTouched(Category game)
    {
        using var player = new Player();
        // The settings and the chosen game live in shared instances and are set before the scene
        // opens.
        Config.Instance.Load(ConfigSQLiteDataService.Open());
        (DataInterface.Instance.Category, DataInterface.Instance.Grade, DataInterface.Instance.Stage) = (game, 1, 1);
        player.Open("InGame");
        new LittleBrother(player, seed: 4).Play(touches: 200);

        Assert.That(_failures, Is.Empty);
    }
}
