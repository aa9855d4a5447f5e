using Corvane2018.InGame;
using Corvane2018.Sequence;
using Engine;
using InGame.corvane2019;
using Tests.Accounts;

namespace Tests.Play;

/// <summary>A child in front of a running play, in virtual time, with a game that asks whatever the test answers.</summary>
public abstract class PlayTest : Family
{
    private static readonly DateTime Morning = new(2026, 4, 10, 8, 0, 0);

    private double _now;

    protected static InGameManager Play => InGameManager.Instance;

    protected static DataInterface Request => DataInterface.Instance;

    protected static string Screen => Scenes.Active.Name;

    /// <summary>The question that the child sees.</summary>
    protected static StandIn Asked => Scenes.Find<StandIn>()!;

    [SetUp]
    public void OpenTheTheatre()
    {
        Game.Begin();
        _now = 0;
        Clock.Source = () => _now;
        Clock.Calendar = () => Morning.AddSeconds(_now);
        Scenes.Register("MainMenu", () => new Elsewhere());
        Scenes.Register("InGameResult", () => new Elsewhere());
        Scenes.Register("InGame", () => new InGameScene());
        Scenes.Load("MainMenu");
        Pass(0.1);
    }

    [TearDown]
    public void CloseTheTheatre()
    {
        Account.Instance.ResetCurrentUser();
        Game.End();
        Clock.Source = () => 0;
        Clock.Calendar = () => DateTime.Now;
    }

    /// <summary>From the menu into a play, as far as its first question.</summary>
    protected void Begin(Category game, int grade = 1, int stage = 5, Func<Node>? make = null)
    {
        AppTemplets.Register(game, make ?? StandInGame.Make);
        Request.isUpdatedResult = false;
        (Request.Category, Request.Grade, Request.Stage, Request.Results) = (game, grade, stage, []);
        SequenceManager.Instance.Load("InGame");
        Pass(0.1);
    }

    protected void Pass(double seconds)
    {
        for (var frames = Math.Round(seconds * 60); frames > 0; frames--)
        {
            _now += 1 / 60d;
            Game.Frame(1 / 60d);
        }
    }

    protected static void Press(string button) => ((Button)Scenes.FindAll<Button>().Find(one => one.Name == button)!).Click();

    private sealed class Elsewhere : Scene
    {
        protected override void Build() { }
    }
}
