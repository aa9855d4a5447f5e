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
        foreach (var other in new[] { "MainMenu", "AchievementGraph", "OperaList" })
            Scenes.Register(other, () => new Elsewhere());
        Scenes.Register("InGameResult", () => new InGameResultScene());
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

    /// <summary>One study play is missing in the day, and its stamp on the card: the next one fills both, and opens the first story.</summary>
    protected static void PrepareGreatDay()
    {
        using (var operas = Account.OpenOperas())
        {
            operas.Insert(new MstOpera { id = 1, cd = "010", storyMax = 4 });
            Account.Instance.LoadAllOperaTableData(operas);
        }

        Child.UpdateOperaInfo();
        Child.StageUpdate(new InGameCategoryInfo(Category.Reading), 1, 5);
        foreach (var game in new[] { Category.FirstLookingRight, Category.FirstLookingLeft, Category.Bongo, Category.PlayingPiano })
            Played(game, 1, 1, 0, minutes: 0);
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

    /// <summary>Work on files and requests takes no time.</summary>
    protected void Pass(double seconds)
    {
        for (var frames = Math.Round(seconds * 60); frames > 0; frames--)
        {
            while (Worker.IsBusy)
                Game.Frame(0);
            _now += 1 / 60d;
            Game.Frame(1 / 60d);
        }
    }

    protected static void Press(string button) => Scenes.FindAll<Button>().Find(one => one.Name == button)!.Click();

    /// <summary>Presses the first of these buttons that can be used, if there is one.</summary>
    protected static void PressOneOf(params string[] buttons) =>
        buttons.SelectMany(name => Scenes.FindAll<Button>().Where(button => button.Name == name && button.Interactable)).FirstOrDefault()?.Click();

    private sealed class Elsewhere : Scene
    {
        protected override void Build() { }
    }
}
