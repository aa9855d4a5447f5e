using Engine;

namespace Tests.Engine;

/// <summary>A running game with an open, empty scene and a log that tests can read; time is what the test says.</summary>
public abstract class GameTest
{
    protected List<string> LogLines { get; } = [];

    protected static Scene Stage => Scenes.Active;

    [SetUp]
    public void BeginGame()
    {
        LogLines.Clear();
        Log.Sink = LogLines.Add;
        Game.Begin();
    }

    [TearDown]
    public void EndGame()
    {
        Game.End();
        Log.Sink = Console.Error.WriteLine;
    }

    protected static void Frames(int count, double seconds = 1 / 60d)
    {
        for (var i = 0; i < count; i++)
            Game.Frame(seconds);
    }

    protected static void Tap(Vec2 place)
    {
        Game.Pointers.Press(Touch.Mouse, place, Clock.Seconds);
        Game.Pointers.Release(Touch.Mouse, place, Clock.Seconds);
    }
}
