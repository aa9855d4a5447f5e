/*
 * Takes the SequenceManager through loads, returns and failures, and reads the result from the
 * active scene and the manager's history. A request is noted at once but the screen changes only
 * in later frames, so the tests run frames between asking and looking. Each test begins on screen
 * A with three plain scenes registered. The small scenes at the end stand for an ordinary, a
 * failing and a slow screen.
 */
using Corvane2018.Sequence;
using Engine;
using Tests.Engine;

namespace Tests.Foundation;

public sealed class SequenceTest : GameTest
{
    private static SequenceManager Way => SequenceManager.Instance;

    private static string Screen => Scenes.Active.Name;

    [SetUp]
    public void OpenTheFirstScreen()
    {
        foreach (var name in new[] { "A", "B", "C" })
            Scenes.Register(name, () => new Empty());
        Scenes.Load("A");
        Frames(1);
    }

    [Test]
    public void TheWayLeadsThereAndBack()
    {
        Way.Load("B");
        // No frame has run since the request: A is already in the history while it is still the
        // active screen.
        Assert.That((Screen, Way.PrevSequence, Way.Contains("A"), Way.IsMovingSequence), Is.EqualTo(("A", "A", true, true)));
        Frames(3);
        Assert.That((Screen, Way.HasReturned, Way.IsMovingSequence), Is.EqualTo(("B", false, false)));

        Way.Return();
        Frames(3);
        Assert.That((Screen, Way.PrevSequence, Way.HasReturned, Way.Contains("A")), Is.EqualTo(("A", "B", true, false)));

        // The history no longer holds a screen to go back to, so A stays.
        Way.Return();
        Frames(3);
        Assert.That((Screen, Way.HasReturned), Is.EqualTo(("A", true)));
    }

    [Test]
    public void TwoImpatientReturnsGoBackOnce()
    {
        // The first name becomes PrevSequence; the second goes onto the history, which Return
        // takes from the end.
        Way.StackHistory("", "B");
        Way.StackHistory("B", "C");
        Assert.That(Way.PrevSequence, Is.EqualTo("B"));

        Way.Return();
        // This one comes while the first is under way and is dropped; had it counted, the screen
        // would be B.
        Way.Return();
        Frames(4);
        Assert.That(Screen, Is.EqualTo("C"));

        Way.Return();
        // Forgetting the history also calls off the return to B that was just asked for.
        Way.ForgetHistories();
        Frames(4);
        Assert.That((Screen, Way.IsMovingSequence), Is.EqualTo(("C", false)));
    }

    [Test]
    public void TheLastScreenAskedForIsTheOneShown()
    {
        Way.Load("B");
        Frames(1);
        Way.LoadOnly("C");
        Frames(5);
        Assert.That((Screen, Scenes.Loaded.Count), Is.EqualTo(("C", 1)));
    }

    [Test]
    public void AButtonLeadsOnOnceHoweverOftenItIsPressed()
    {
        var (onwards, elsewhere) = (new Button { Behaviours = [new TransitionButton("B")] }, new Button { Behaviours = [new TransitionButton("C")] });
        Stage.Canvas.Add(onwards, elsewhere);

        onwards.Click();
        // Only the first click counts: another button pressed in the same frame or two frames
        // later adds neither a move nor a history entry.
        elsewhere.Click();
        Frames(2);
        elsewhere.Click();
        Frames(5);

        Assert.That((Screen, Way.Histories.Count), Is.EqualTo(("B", 1)));
    }

    [Test]
    public void BeforeThePlayTheCurtainCloses_AndTakesASecondTap()
    {
        Scenes.Register("InGame", () => new Empty());
        Scenes.Spawn(new SceneCurtain()).Keep();
        var taps = 0;
        Stage.Canvas.Add(new Button { Size = (1280, 720), Clicked = { () => taps++ } });

        Way.Load("InGame");
        Frames(10);
        Tap((500, 0));
        // The curtain keeps the tap from the button while A is still active.
        Assert.That((Screen, Way.IsMovingSequence, taps), Is.EqualTo(("A", true, 0)));

        Frames(15);
        Assert.That((Screen, Way.IsMovingSequence), Is.EqualTo(("InGame", false)));
        Frames(25);
        Assert.That(Scenes.FindNamed("curtain-closed"), Is.Null);
    }

    [Test]
    public void AnUnknownScreenChangesNothing()
    {
        Way.Load("Nowhere");
        Way.LoadAndUnloadAsync("Nowhere", null, null);
        Frames(5);
        Assert.That((Screen, Way.Histories.Count, Way.IsMovingSequence), Is.EqualTo(("A", 0, false)));
        Assert.That(LogLines, Has.Some.Contains("Nowhere"));
    }

    [TestCase("load")]
    [TestCase("return")]
    [TestCase("exchange")]
    public void AScreenThatCannotBeBuilt_LeavesTheOldOneAndTheWay(string how)
    {
        Scenes.Register("Broken", () => new Broken());
        // These entries give the failure something to spoil: a load would add A to the history,
        // and a return would take Broken off it.
        Way.StackHistory("A", "C");
        Way.StackHistory("B", "Broken");
        if (how == "load")
            Way.Load("Broken");
        else if (how == "return")
            Way.Return();
        else
            Way.LoadAndUnloadAsync("Broken", null, null);
        Frames(5);
        Assert.That((Screen, Way.PrevSequence, Way.HasReturned, Way.IsMovingSequence), Is.EqualTo(("A", "B", false, false)));
        Assert.That(Way.Histories, Is.EqualTo(new[] { "C", "Broken" }));
        // A failed move must not block the next one.
        Way.LoadOnly("B");
        Frames(5);
        Assert.That(Screen, Is.EqualTo("B"));
    }

    [Test]
    public void TheOldScreenStaysUntilTheNewOneIsReady()
    {
        var screen = new Screens();
        Scenes.Register("Slow", () => new Slow());
        Way.LoadAndUnloadAsync("Slow", screen, null);
        Frames(10);
        // The active screen is written with each report, so the A before 0, 0.3 and 0.6 shows that
        // the old scene stays during preparation.
        Assert.That(screen.Seen, Does.StartWith("A0 A0.3 A0.6"));
        Assert.That((Screen, Scenes.Loaded.Count, Way.PrevSequence, Way.IsMovingSequence), Is.EqualTo(("Slow", 1, "A", false)));
    }

    private sealed class Screens : IProgress
    {
        public string Seen { get; private set; } = "";

        /// <summary>
        /// Invariant formatting keeps 0.3 from becoming 0,3 under another culture.
        /// </summary>
        public void Progress(float progress) => Seen += FormattableString.Invariant($"{Screen}{progress} ");
    }

    private sealed class Empty : Scene
    {
        protected override void Build() { }
    }

    private sealed class Broken : Scene
    {
        protected override void Build() => throw new InvalidOperationException();
    }

    private sealed class Slow : Scene
    {
        protected override IEnumerable<float> Prepare() => [0.3f, 0.6f];

        protected override void Build() { }
    }
}
