/*
 * Checks the life of nodes, behaviours and scenes: when hooks run and in which order, what
 * look-ups see, and how scenes replace each other. Most tests build a small tree with behaviours
 * that write their name and hook into one shared list, run some frames and compare that list with
 * the order expected. Adding, switching and destroying act partly at once and partly within the
 * next frame, so it matters on which side of a call to Frames a check stands. Two small scene
 * classes, one that can be built and one that throws, serve the tests of loading.
 */
using System.Collections;
using Engine;

namespace Tests.Engine;

public sealed class LifeTest : GameTest
{
    /// <summary>
    /// Static, so that the behaviours below can write to it without being handed a list. It is
    /// emptied before each test, since the tests compare whole sequences and older lines would
    /// spoil them.
    /// </summary>
    private static readonly List<string> Heard = [];

    [SetUp]
    public void Forget() => Heard.Clear();

    [Test]
    public void HooksRunInTheirOrder_ParentsFirst_WholeTreeBeforeAnyStart()
    {
        Stage.Canvas.Add(new Node("a") { Behaviours = [new Ear("a")], Children = [new Node("b") { Behaviours = [new Ear("b")] }] });
        Assert.That(Heard, Is.EqualTo(new[] { "a create", "a enable", "b create", "b enable" }));
        Frames(1);
        // The first four lines came from adding the tree, before any frame ran. The frame then
        // starts both nodes before it updates either.
        Assert.That(Heard.Skip(4), Is.EqualTo(new[] { "a start", "b start", "a update", "b update" }));
    }

    [Test]
    public void InactiveChild_IsCreatedWhenItIsWoken()
    {
        var child = new Node("b") { Active = false, Behaviours = [new Ear("b")] };
        Stage.Canvas.Add(new Node("a") { Children = [child] });
        Frames(2);
        Assert.That(Heard, Is.Empty);
        // Waking creates and enables within the assignment; no frame runs before the check.
        child.Active = true;
        Assert.That(Heard, Is.EqualTo(new[] { "b create", "b enable" }));
    }

    [Test]
    public void NodeAndBehaviourHaveSwitchesOfTheirOwn_AndStartOnceHoweverOftenTheyAreTurned()
    {
        // The first ear is off when it is added, so it is created but not enabled. The second is
        // enabled although its node has Enabled = false: behaviours follow the node's Active and
        // their own switch.
        var (first, second) = (new Ear("first") { Enabled = false }, new Ear("second"));
        var node = new Node { Enabled = false, Behaviours = [first, second] };
        Stage.Canvas.Add(node);
        // Switched off before the first frame, the second ear is not started by that frame; its
        // start comes after the node is active again.
        node.Active = false;
        Frames(1);
        node.Active = true;
        Frames(1);
        // From here to the last frame the first ear is enabled and disabled without a frame in
        // between, so it has no start. Turning it off while the node is inactive adds no line,
        // because it was already disabled with the node.
        first.Enabled = true;
        second.Enabled = false;
        second.Enabled = true;
        node.Active = false;
        first.Enabled = false;
        node.Active = true;
        Frames(1);
        string[] heard =
        [
            "first create", "second create", "second enable", "second disable", "second enable", "second start", "second update",
            "first enable", "second disable", "second enable", "first disable", "second disable", "second enable", "second update",
        ];
        Assert.That(Heard, Is.EqualTo(heard));
    }

    [Test]
    public void WhatAStartHookMakes_IsStartedBeforeTheSameFramesUpdates()
    {
        // The ear writes its line before it runs the action, so "a start" stands ahead of what the
        // new child writes. The child is started in the same round and then updated after its
        // parent.
        Stage.Canvas.Add(new Node { Behaviours = [new Ear("a") { AtStart = self => self.Node.Add(new Node { Behaviours = [new Ear("made")] }) }] });
        Frames(1);
        Assert.That(Heard, Is.EqualTo(new[] { "a create", "a enable", "a start", "made create", "made enable", "made start", "a update", "made update" }));
    }

    [Test]
    public void Destroyed_DropsOutOfLookUpsAtOnce_AndEndsWithTheFrame()
    {
        var node = new Node("a") { Behaviours = [new Ear("a")] };
        Stage.Canvas.Add(node);
        // Fetched while the node is still alive, to show below that OrNone gives null for a
        // reference kept beyond the destruction.
        var ear = node.Need<Ear>();
        node.Destroy();
        // The second call must change nothing: the list at the end has one disable and one
        // destroy. There is no start either, as the node was destroyed before its first frame.
        node.Destroy();
        Assert.Multiple(() =>
        {
            Assert.That(Scenes.Find<Ear>(), Is.Null);
            Assert.That(ear.OrNone(), Is.Null);
            Assert.That(Heard, Does.Not.Contain("a destroy"));
        });
        Frames(1);
        Assert.That(Heard, Is.EqualTo(new[] { "a create", "a enable", "a disable", "a destroy" }));
    }

    [Test]
    public void ChildrenMayBeDestroyedWhileWalkingThroughThem()
    {
        var parent = new Node { Children = [new Node(), new Node(), new Node()] };
        Stage.Canvas.Add(parent);
        // Destroying takes the child out of the parent's children at once, so the walk has to bear
        // a list that shrinks under it. A skipped child would be left in the list checked below.
        foreach (var child in parent.Children)
            child.Destroy();
        Assert.That(parent.Children, Is.Empty);
    }

    [Test]
    public void HooksMaySwitchMoveAndDestroyTheirOwnFamily()
    {
        var (home, elsewhere) = (new Node("home"), new Node("elsewhere"));
        Stage.Canvas.Add(home, elsewhere);
        // The node turns itself off inside its own create hook. Its enable must then not follow,
        // and the child below it must not even be created.
        home.Add(new Node { Behaviours = [new Ear("hidden") { AtCreate = self => self.Node.Active = false }], Children = [new Node { Behaviours = [new Ear("below")] }] });
        Assert.That(Heard, Is.EqualTo(new[] { "hidden create" }));

        Heard.Clear();
        var saved = new Node("saved") { Behaviours = [new Ear("saved")] };
        var last = new Node("last") { Behaviours = [new Ear("last")] };
        // The update of "first" destroys "last", which comes later in the same round and so gets
        // no update. The end action, run on disable, moves "saved" out of the family while that
        // family is being switched off.
        home.Add(new Node("first") { Behaviours = [new Ear("first") { AtUpdate = _ => last.Destroy(), AtEnd = _ => saved.MoveTo(elsewhere) }] });
        home.Add(saved, last);
        Frames(1);
        Assert.That(Heard, Does.Not.Contain("last update").And.Contain("last destroy"));
        // Disabling "first" moves "saved" to the other parent during this assignment, so it stays
        // live and is updated in the next frame.
        home.Active = false;
        Assert.That((saved.Parent, saved.IsLive), Is.EqualTo((elsewhere, true)));
        Frames(1);
        Assert.That(Heard[^1], Is.EqualTo("saved update"));
        // A hook that throws is written to the log, so an empty log shows that none of these
        // changes broke the walk through the tree.
        Assert.That(LogLines, Is.Empty);
    }

    [Test]
    public void WhatIsGoneStaysGone()
    {
        var (parent, child) = (new Node(), new Node { Behaviours = [new Ear("child")] });
        Stage.Canvas.Add(parent);
        parent.Add(child);
        child.Destroy();
        // Each of these calls would bring back a living node; on a destroyed one they do nothing.
        // A moved child would make the canvas count 2 instead of 1, and a kept one would add a
        // third root.
        child.ToFront();
        child.MoveTo(Stage.Canvas);
        child.Keep();
        parent.Add(child);
        child.Active = false;
        child.Active = true;
        Assert.That((parent.Children.Count, Stage.Canvas.Children.Count, Scenes.Kept.Roots.Count), Is.EqualTo((0, 1, 2)));
        Frames(2);
        Assert.That(Heard, Is.EqualTo(new[] { "child create", "child enable", "child disable", "child destroy" }));
    }

    [Test]
    public void AFailingHook_IsOneLineInTheLog_AndAllElseGoesOn()
    {
        Stage.Canvas.Add(new Node("sick") { Behaviours = [new Failing()] });
        Stage.Canvas.Add(new Node("sound") { Behaviours = [new Ear("sound")] });
        Frames(1);
        // Pausing and resuming call the same hook, which is why "Pause" stands twice in the
        // expected list.
        Game.SetPaused(true);
        Game.SetPaused(false);
        // Adding a child is what sets off the ChildrenChanged hook.
        Scenes.FindNamed("sick")!.Add(new Node());
        Scenes.FindNamed("sick")!.Destroy();
        Frames(1);
        string[] hooks = ["Create", "Enable", "Start", "FixedStep", "Update", "LateUpdate", "Pause", "Pause", "ChildrenChanged", "Disable", "Destroy"];
        // A log line is cut at ": " and its second piece names the behaviour, the path of its node
        // and the hook. The order of lines is checked along with their number, so a hook logged
        // twice would fail too.
        Assert.That(LogLines.Select(line => line.Split(": ")[1]), Is.EqualTo(hooks.Select(hook => $"Failing on canvas/sick, {hook}")));
        Assert.That(Heard.Count(hook => hook == "sound update"), Is.EqualTo(2));
    }

    [Test]
    public void LookUps_FindTheNearestAbove_TheFirstActiveBelow_AndByNameTagOrInterface()
    {
        var (upper, lower, off) = (new Ear("upper"), new Ear("lower"), new Ear("off"));
        Stage.Canvas.Add(new Node("a")
        {
            Behaviours = [upper],
            Children =
            [
                new Node("b") { Active = false, Behaviours = [off] },
                new Node("c") { Tag = "prize", Children = [new Node("d") { Behaviours = [lower] }] },
            ],
        });
        var (a, d) = (Stage.Canvas.Find("a")!, Stage.Canvas.Find("a/c/d")!);
        // The search begins at "c", which has no ear, and goes up to "a".
        Assert.That(d.Parent!.Above<Ear>(), Is.SameAs(upper));
        Assert.That(a.Children[1].Below<Ear>(), Is.SameAs(lower));
        // The node asked counts as well: "upper" sits on "a" itself. The inactive "b" is passed
        // over unless inactive nodes are asked for.
        Assert.That(a.AllBelow<Ear>(), Is.EqualTo(new[] { upper, lower }));
        Assert.That(a.AllBelow<Ear>(alsoInactive: true), Is.EqualTo(new[] { upper, off, lower }));
        Assert.That((Scenes.Find<Ear>(), Scenes.FindTagged("prize")?.Name, Scenes.FindNamed("b")), Is.EqualTo((upper, "c", (Node?)null)));
        a.Children[1].Add(new Node("e") { Behaviours = [new Ear("e")] });
        // The children of "c" were d, e; moving d to the front puts it last in the tree, so the
        // ear of e is now found first.
        d.ToFront();
        Assert.That(a.Children[1].Below<Ear>(), Is.Not.SameAs(lower), "the order of the tree can be changed");
    }

    [Test]
    public void NewParent_KeepsTheWorldPlaceOrTheLocalOne()
    {
        var node = new Node { At = (10, 0) };
        Stage.Canvas.Add(node);
        var parent = new Node { At = (100, 50), Scale = (2, 2), Turn = 90 };
        Stage.Canvas.Add(parent);
        node.MoveTo(parent);
        Assert.That((node.WorldPlace - (10, 0)).Length, Is.LessThan(0.001));
        var other = new Node { At = (10, 0) };
        Stage.Canvas.Add(other);
        // Without keeping the place, the local (10, 0) is doubled to (20, 0), turned by 90 degrees
        // to (0, 20) and added to (100, 50), which gives (100, 70).
        other.MoveTo(parent, keepPlace: false);
        Assert.That((other.WorldPlace - (100, 70)).Length, Is.LessThan(0.001));
    }

    [Test]
    public void Scenes_ReplaceEachOther_KeepTheChosen_AndSurviveAnUnknownName()
    {
        Scenes.Register("one", () => new Small());
        Scenes.Register("two", () => new Small());
        Scenes.Load("one");
        // A scene asked for is put in place by a frame, so nodes are spawned after it; before that
        // they would not belong to "one".
        Frames(1);
        var chosen = Scenes.Spawn(new Node("chosen"));
        var left = Scenes.Spawn(new Node("left"));
        chosen.Keep();
        Scenes.Load("two");
        Frames(1);
        Assert.That((chosen.IsGone, left.IsGone, Scenes.Active.Name), Is.EqualTo((false, true, "two")));
        // An unknown name gives null and one line in the log, and the next frame leaves the active
        // scene alone.
        Assert.That(Scenes.Load("nowhere"), Is.Null);
        Frames(1);
        Assert.That((Scenes.Active.Name, LogLines.Count), Is.EqualTo(("two", 1)));
    }

    [Test]
    public void TwoScenes_TheOtherBecomesActiveWhenOneGoes()
    {
        Scenes.Register("one", () => new Small());
        Scenes.Register("two", () => new Small());
        Scenes.Load("one");
        Frames(1);
        var change = Scenes.LoadBeside("two")!;
        Frames(3);
        // Loading beside does not take over: "one" stays active until it is unloaded.
        Assert.That((change.IsOver, Scenes.Active.Name), Is.EqualTo((true, "one")));
        Scenes.Unload("one");
        Frames(1);
        Assert.That(Scenes.Active.Name, Is.EqualTo("two"));
    }

    [Test]
    public void ASceneThatCannotBeBuilt_LeavesTheOldOneAsItWas([Values] bool beside)
    {
        Scenes.Register("one", () => new Small());
        Scenes.Register("broken", () => new Broken());
        Scenes.Load("one");
        Frames(1);
        var old = Scenes.Active;
        var change = beside ? Scenes.LoadBeside("broken") : Scenes.Load("broken");
        Frames(2);
        // The node "inside" comes from the build of "one", so finding it live shows that the old
        // scene was not taken down before the new one failed.
        Assert.That((Scenes.Active, Scenes.Loaded.Count, Scenes.FindNamed("inside")?.IsLive), Is.EqualTo((old, 1, true)));
        Assert.That((change!.IsOver, change.HasFailed), Is.EqualTo((true, true)));
        Assert.That(LogLines, Has.Count.EqualTo(1).And.One.Contains("broken"));
    }

    [Test]
    public void TheLastSceneStays()
    {
        Scenes.Register("one", () => new Small());
        Scenes.Load("one");
        Frames(1);
        Scenes.Unload("one");
        Frames(1);
        // Unloading the only scene is ignored, so there is still a place where a spawned node can
        // live.
        Assert.That((Scenes.Active.Name, Scenes.Spawn(new Node()).IsLive), Is.EqualTo(("one", true)));
    }

    [Test]
    public void OfTwoScenesAskedForAtOnce_OnlyTheLastIsMade_AndAStartHookMayLeadOn()
    {
        var built = new List<string>();
        Scenes.Register("skipped", () => new Small { Built = () => built.Add("skipped") });
        // The second request replaces the first before a frame has run, so "skipped" is not built.
        // The start hook of "gate" then asks for "hall" in the middle of a frame, and that is
        // carried out too.
        Scenes.Register("gate", () => new Small { Built = () => built.Add("gate"), Inside = new Ear("gate") { AtStart = _ => Scenes.Load("hall") } });
        Scenes.Register("hall", () => new Small { Built = () => built.Add("hall") });
        Scenes.Load("skipped");
        Scenes.Load("gate");
        Frames(2);
        Assert.That(built, Is.EqualTo(new[] { "gate", "hall" }));
        Assert.That((Scenes.Active.Name, Scenes.Loaded.Count), Is.EqualTo(("hall", 1)));
    }

    [Test]
    public void WhatADyingSceneStillMakes_DiesWithIt()
    {
        // The end action spawns a node while its scene is being taken down. The ghost must not be
        // heard at all, not even being created, neither in the old scene nor in the new one.
        Scenes.Register("one", () => new Small { Inside = new Ear("old") { AtEnd = _ => Scenes.Spawn(new Node { Behaviours = [new Ear("ghost")] }) } });
        Scenes.Register("two", () => new Small());
        Scenes.Load("one");
        Frames(1);
        Scenes.Load("two");
        Frames(3);
        Assert.That(Heard, Does.Contain("old destroy").And.None.Contains("ghost"));
    }

    private sealed class Broken : Scene
    {
        protected override void Build()
        {
            // Adds a node before it throws, so that the failure leaves a half-built scene to be
            // cleared away.
            Canvas.Add(new Node("half"));
            throw new InvalidOperationException("no wood");
        }
    }

    private sealed class Small : Scene
    {
        protected override IEnumerable<float> Prepare() => [0.3f, 0.6f];

        public Action? Built { get; init; }

        public Behaviour? Inside { get; init; }

        protected override void Build()
        {
            // Called from the build itself, so a scene that is registered or asked for but not
            // made leaves no trace in a test's list.
            Built?.Invoke();
            Canvas.Add(new Node("inside") { Behaviours = Inside == null ? [] : [Inside] });
        }
    }

    /// <summary>
    /// Throws from each hook it overrides. A hook added here also belongs in the list the test
    /// expects, at the point where it is called.
    /// </summary>
    private sealed class Failing : Behaviour
    {
        protected override void OnCreate() => throw new InvalidOperationException();

        protected override void OnEnable() => throw new InvalidOperationException();

        protected override void OnStart() => throw new InvalidOperationException();

        protected override void OnFixedStep() => throw new InvalidOperationException();

        protected override void OnUpdate() => throw new InvalidOperationException();

        protected override void OnLateUpdate() => throw new InvalidOperationException();

        protected override void OnChildrenChanged() => throw new InvalidOperationException();

        protected override void OnPause(bool paused) => throw new InvalidOperationException();

        protected override void OnDisable() => throw new InvalidOperationException();

        protected override void OnDestroy() => throw new InvalidOperationException();
    }

    private sealed class Ear(string name) : Behaviour
    {
        public Action<Ear>? AtCreate { get; init; }

        public Action<Ear>? AtStart { get; init; }

        public Action<Ear>? AtUpdate { get; init; }

        /// <summary>
        /// Runs on disable, not on destroy, and so also when a node is merely switched off.
        /// </summary>
        public Action<Ear>? AtEnd { get; init; }

        protected override void OnCreate() => Hear("create", AtCreate);

        protected override void OnEnable() => Heard.Add(name + " enable");

        protected override void OnStart() => Hear("start", AtStart);

        protected override void OnUpdate() => Hear("update", AtUpdate);

        protected override void OnDisable() => Hear("disable", AtEnd);

        protected override void OnDestroy() => Heard.Add(name + " destroy");

        /// <summary>
        /// Writes the line first and acts afterwards, so whatever the action sets off is listed
        /// after the hook that caused it.
        /// </summary>
        private void Hear(string hook, Action<Ear>? then)
        {
            Heard.Add($"{name} {hook}");
            then?.Invoke(this);
        }
    }
}
