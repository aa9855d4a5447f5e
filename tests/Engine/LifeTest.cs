using System.Collections;
using Engine;

namespace Tests.Engine;

public sealed class LifeTest : GameTest
{
    private static readonly List<string> Heard = [];

    [SetUp]
    public void Forget() => Heard.Clear();

    [Test]
    public void HooksRunInTheirOrder_ParentsFirst_WholeTreeBeforeAnyStart()
    {
        Stage.Canvas.Add(new Node("a") { Behaviours = [new Ear("a")], Children = [new Node("b") { Behaviours = [new Ear("b")] }] });
        Assert.That(Heard, Is.EqualTo(new[] { "a create", "a enable", "b create", "b enable" }));
        Frames(1);
        Assert.That(Heard.Skip(4), Is.EqualTo(new[] { "a start", "b start", "a update", "b update" }));
    }

    [Test]
    public void InactiveChild_IsCreatedWhenItIsWoken()
    {
        var child = new Node("b") { Active = false, Behaviours = [new Ear("b")] };
        Stage.Canvas.Add(new Node("a") { Children = [child] });
        Frames(2);
        Assert.That(Heard, Is.Empty);
        child.Active = true;
        Assert.That(Heard, Is.EqualTo(new[] { "b create", "b enable" }));
    }

    [Test]
    public void WhatAStartHookMakes_IsStartedBeforeTheSameFramesUpdates()
    {
        Stage.Canvas.Add(new Node { Behaviours = [new Ear("a") { AtStart = self => self.Node.Add(new Node { Behaviours = [new Ear("made")] }) }] });
        Frames(1);
        Assert.That(Heard, Is.EqualTo(new[] { "a create", "a enable", "a start", "made create", "made enable", "made start", "a update", "made update" }));
    }

    [Test]
    public void Destroyed_DropsOutOfLookUpsAtOnce_AndEndsWithTheFrame()
    {
        var node = new Node("a") { Behaviours = [new Ear("a")] };
        Stage.Canvas.Add(node);
        var ear = node.Need<Ear>();
        node.Destroy();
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
        foreach (var child in parent.Children)
            child.Destroy();
        Assert.That(parent.Children, Is.Empty);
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
        other.MoveTo(parent, keepPlace: false);
        Assert.That((other.WorldPlace - (100, 70)).Length, Is.LessThan(0.001));
    }

    [Test]
    public void Scenes_ReplaceEachOther_KeepTheChosen_AndSurviveAnUnknownName()
    {
        Scenes.Register("one", () => new Small());
        Scenes.Register("two", () => new Small());
        Scenes.Load("one");
        Frames(1);
        var chosen = Scenes.Spawn(new Node("chosen"));
        var left = Scenes.Spawn(new Node("left"));
        chosen.Keep();
        Scenes.Load("two");
        Frames(1);
        Assert.That((chosen.IsGone, left.IsGone, Scenes.Active.Name), Is.EqualTo((false, true, "two")));
        Assert.That(Scenes.Load("nowhere"), Is.False);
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
        Assert.That((change.IsOver, Scenes.Active.Name), Is.EqualTo((true, "one")));
        Scenes.Unload("one");
        Frames(1);
        Assert.That(Scenes.Active.Name, Is.EqualTo("two"));
    }

    private sealed class Small : Scene
    {
        protected override IEnumerable<float> Prepare() => [0.3f, 0.6f];

        protected override void Build() => Canvas.Add(new Node("inside"));
    }

    private sealed class Ear(string name) : Behaviour
    {
        public Action<Ear>? AtStart { get; init; }

        protected override void OnCreate() => Heard.Add(name + " create");

        protected override void OnEnable() => Heard.Add(name + " enable");

        protected override void OnStart()
        {
            Heard.Add(name + " start");
            AtStart?.Invoke(this);
        }

        protected override void OnUpdate() => Heard.Add(name + " update");

        protected override void OnDisable() => Heard.Add(name + " disable");

        protected override void OnDestroy() => Heard.Add(name + " destroy");
    }
}
