/*
 * Checks where touches and keys arrive: which node gets a press, when a press turns into a drag,
 * and what is left of a touch when its node dies or the game is paused. The tests place nodes
 * around the middle of the canvas, send pointer and key events by hand and compare the calls noted
 * by small listening behaviours. These write into a list that belongs to the test class, so the
 * order between several nodes can be checked as well.
 */
using Engine;

namespace Tests.Engine;

public sealed class TouchTest : GameTest
{
    private readonly List<string> _heard = [];

    /// <summary>
    /// NUnit by default uses one object for the tests of a class, so the list would otherwise carry
    /// lines over.
    /// </summary>
    [SetUp]
    public void Forget() => _heard.Clear();

    [Test]
    public void Press_GoesToTheNearestHandlerUpwards_ThroughPicturesThatHandleNothing()
    {
        Stage.Canvas.Add(new Node("button")
        {
            Size = (100, 100),
            Behaviours = [new Ear(_heard)],
            Children = [new Node("picture") { Size = (50, 50) }],
        });
        // The picture lies on top at this point but handles nothing, so the press goes up to its
        // parent.
        Tap((0, 0));
        Assert.That(_heard, Is.EqualTo(new[] { "press", "release", "click" }));
    }

    [Test]
    public void Release_ReachesTheButtonWhereverTheFingerIs_ButIsNoClickElsewhere()
    {
        Stage.Canvas.Add(new Node { Size = (100, 100), Behaviours = [new Ear(_heard)] });
        Game.Pointers.Press(1, (0, 0), 0);
        // The button reaches 50 units to either side, so at 500 the finger is far outside; the
        // release still belongs to the node that was pressed.
        Game.Pointers.Release(1, (500, 0), 0);
        Assert.That(_heard, Is.EqualTo(new[] { "press", "release" }));
    }

    [Test]
    public void AListTakesTheDragAfterEightUnits_AndTheButtonGetsNoClick()
    {
        Stage.Canvas.Add(new Node("list")
        {
            Size = (400, 400),
            Behaviours = [new Dragged(_heard)],
            Children = [new Node("button") { Size = (100, 100), Behaviours = [new Ear(_heard)] }],
        });
        Game.Pointers.Press(1, (0, 0), 0);
        Game.Pointers.Move(1, (0, 7), 0);
        Assert.That(_heard, Is.EqualTo(new[] { "press" }));
        // Seven units were not yet a drag, nine are. The button is released as the list takes
        // over, before the drag starts, and so gets no click at the end.
        Game.Pointers.Move(1, (0, 9), 0);
        Game.Pointers.Release(1, (0, 9), 0);
        Assert.That(_heard, Is.EqualTo(new[] { "press", "release", "start", "drag", "end" }));
    }

    [Test]
    public void WhatTakesPressAndDrag_GetsEveryMove_AlsoWithinAList()
    {
        var list = new ScrollView { Size = (400, 400) };
        list.Content.Size = (400, 1000);
        // One node has both kinds of handler, so there is nobody to take the touch from: the drag
        // begins after a single unit and the click still comes.
        list.Content.Add(new Node("note") { Size = (1000, 1000), Behaviours = [new Ear(_heard), new Dragged(_heard)] });
        Stage.Canvas.Add(list);
        Game.Pointers.Press(1, (0, 0), 0);
        Game.Pointers.Move(1, (0, 1), 0);
        Game.Pointers.Release(1, (0, 1), 0);
        Assert.That(_heard, Is.EqualTo(new[] { "press", "start", "drag", "release", "end", "click" }));
    }

    [Test]
    public void WidgetsComeBeforeTheWorld_AndTheNearestBoxOfTheWorldFirst()
    {
        var far = new Node("far") { Depth = 2, Behaviours = [new TouchBox { Size = (2, 2) }] };
        var near = new Node("near") { Depth = 1, Behaviours = [new TouchBox { Size = (2, 2), Layer = "notes" }] };
        Stage.World.Add(near, far);
        Assert.That(HitTest.At((10, 10)), Is.EqualTo(near));
        near.Need<TouchBox>().Enabled = false;
        Assert.That(HitTest.At((10, 10)), Is.EqualTo(far));
        // "far" could be touched here but is not in the layer asked for, so nothing is found.
        Assert.That(HitTest.InWorld((10, 10), "notes"), Is.Null);
        // Blocking does not depend on being seen: with an opacity of 0 the node still covers the
        // world behind it.
        var dark = new Node("dark") { Size = (400, 400), BlocksTouch = true, Opacity = 0 };
        Stage.Canvas.Add(dark);
        Assert.That(HitTest.At((10, 10)), Is.EqualTo(dark));
    }

    [Test]
    public void APointOfTheScreenHasItsPlaceInTheWorld_WhateverTheCamera()
    {
        Assert.That(View.FromCanvas(Stage.World, (72, 36)), Is.EqualTo(new Vec2(1, 0.5f)));
        Stage.World.Add(new Node { At = (3, 0), Behaviours = [new Camera { Size = 2.5f, FromBehind = true }] });
        // With this camera 144 canvas units are one unit of the world, so (72, 36) is (0.5, 0.25)
        // from its centre. Seen from behind, x runs the other way: 3 - 0.5 = 2.5.
        Assert.That((View.FromCanvas(Stage.World, (72, 36)) - (2.5f, 0.25f)).Length, Is.LessThan(0.001));
        var (label, note) = (new Node(), new Node { At = (2.5f, 0.25f) });
        Stage.Canvas.Add(label);
        Stage.World.Add(note);
        View.Align(label, note, Vec2.Zero);
        Assert.That((label.At - (72, 36)).Length, Is.LessThan(0.01), "a label stands beside what it names");
    }

    [Test]
    public void SecondFinger_PlaysOnlyWhereSeveralMay()
    {
        Stage.Canvas.Add(new Node { Size = (100, 100), Behaviours = [new Ear(_heard)] });
        Game.Pointers.Press(1, (0, 0), 0);
        Game.Pointers.Press(2, (10, 0), 0);
        Assert.That(_heard, Has.Count.EqualTo(1));
        Game.Pointers.MultiTouch = true;
        // The second finger was ignored before and presses anew; switching the setting on does not
        // bring the earlier press back.
        Game.Pointers.Press(2, (10, 0), 0);
        Assert.That(_heard, Has.Count.EqualTo(2));
    }

    [Test]
    public void AKeyTouchesNothingBehindADialog()
    {
        Stage.Canvas.Add(new Node("key") { Size = (100, 100), Behaviours = [new KeyTouch("a"), new Ear(_heard)] });
        // The dialog covers the key behind it, while the paper inside the dialog can still be
        // reached. A key therefore follows the same rule of what lies on top as a finger does.
        Stage.Canvas.Add(new Node("dialog") { Size = (400, 400), BlocksTouch = true, Children = [new Node("paper") { Size = (200, 200), Behaviours = [new KeyTouch("b"), new Ear(_heard)] }] });
        Game.Keys.Press(new Key("a"), 0);
        Assert.That(_heard, Is.Empty);
        Game.Keys.Press(new Key("b"), 0);
        Assert.That(_heard, Is.EqualTo(new[] { "press" }));
    }

    [Test]
    public void KeysThatRollOverEachOther_AllPlay()
    {
        Game.Pointers.MultiTouch = true;
        for (var i = 0; i < 3; i++)
            Stage.Canvas.Add(new Node { Size = (100, 100), At = (i * 200, 0), Behaviours = [new KeyTouch("abc"[i..(i + 1)]), new Ear(_heard)] });
        // The presses overlap, a with b and b with c. Each key must hold a touch of its own, so
        // that its release ends that touch and gives a click to its own node.
        Game.Keys.Press(new Key("a"), 0);
        Game.Keys.Press(new Key("b"), 0);
        Game.Keys.Release(new Key("a"), 0);
        Game.Keys.Press(new Key("c"), 0);
        Game.Keys.Release(new Key("b"), 0);
        Game.Keys.Release(new Key("c"), 0);
        Assert.That(_heard, Is.EqualTo(new[] { "press", "press", "release", "click", "press", "release", "click", "release", "click" }));
    }

    [TestCase(0, 30, "inner start")]
    [TestCase(30, 0, "outer start")]
    [TestCase(0, 30, "outer start", true)]
    public void OfNestedLists_TheOneThatGoesThatWayTakesTheDrag(float x, float y, string taken, bool innerIsOff = false)
    {
        var inner = new ScrollView("inner") { Size = (200, 200), Enabled = !innerIsOff };
        inner.Content.Size = (200, 1000);
        // With the inner list on, the outer one moves only sideways, so the direction decides.
        // With it off, the outer one moves up and down and gets the drag the inner one would have
        // had.
        var outer = new ScrollView("outer") { Size = (400, 400), Horizontal = !innerIsOff, Vertical = innerIsOff };
        outer.Content.Size = (1000, 1000);
        outer.Content.Add(inner);
        inner.Anchor = inner.Pivot = (0, 1);
        Stage.Canvas.Add(outer);
        Frames(1);
        // Taken after a frame, so that placing the contents for the first time is not mistaken for
        // scrolling.
        var (innerAt, outerAt) = (inner.Content.At, outer.Content.At);
        Game.Pointers.Press(1, (-150, 150), 0);
        // Ten moves of three units each; the third, at nine, is the first beyond the eight units
        // that begin a drag.
        for (var i = 1; i <= 10; i++)
            Game.Pointers.Move(1, (-150 + (x * i / 10), 150 + (y * i / 10)), i * 0.01);
        Assert.That((inner.Content.At != innerAt, outer.Content.At != outerAt), Is.EqualTo((taken == "inner start", taken == "outer start")));
    }

    [Test]
    public void ATouchWhoseNodeDies_TroublesNobody()
    {
        var node = new Node("list") { Size = (400, 400), Behaviours = [new Dragged(_heard)], Children = [new Node("button") { Size = (100, 100), Behaviours = [new Ear(_heard)] }] };
        Stage.Canvas.Add(node);
        Game.Pointers.Press(1, (0, 0), 0);
        // The pressed button dies under the finger. It hears no release, and the next move goes to
        // the list above it in the tree.
        node.Children[0].Destroy();
        Game.Pointers.Move(1, (0, 20), 0);
        Assert.That(_heard, Is.EqualTo(new[] { "press", "start", "drag" }), "the list below can still be dragged");
        // Ends the node without waiting for a frame, so the new one takes its place while the
        // finger is still down. Moves and release of that finger must not reach it; a new tap
        // does.
        node.DestroyNow();
        Stage.Canvas.Add(new Node("new") { Size = (400, 400), Behaviours = [new Ear(_heard)] });
        Game.Pointers.Move(1, (0, 40), 0);
        Game.Pointers.Release(1, (0, 40), 0);
        Assert.That(_heard, Has.Count.EqualTo(3), "a finger that was down before touches nothing of what came later");
        Tap((0, 0));
        Assert.That(_heard[3..], Is.EqualTo(new[] { "press", "release", "click" }));
        Assert.That(LogLines, Is.Empty);
    }

    [Test]
    public void AFingerHeldWhenTheAppIsPaused_IsLetGo_WithoutAClickOrADrop()
    {
        var goal = new Goal(_heard) { Size = (100, 100), At = (300, 0) };
        Stage.Canvas.Add(goal, new Node("piece") { Size = (100, 100), Behaviours = [new Ear(_heard), new Dragged(_heard)] });
        Game.Pointers.Press(1, (0, 0), 0);
        // The finger is now over the goal, so an ordinary release would be a drop there. The pause
        // sends release and end but no drop, and the later release finds nothing to let go.
        Game.Pointers.Move(1, (300, 0), 0);
        Game.SetPaused(true);
        Game.SetPaused(false);
        Game.Pointers.Release(1, (300, 0), 0);
        Assert.That(_heard, Is.EqualTo(new[] { "press", "start", "drag", "release", "end" }));
    }

    [Test]
    public void KeysGoToNobodyWhoIsSwitchedOff()
    {
        var button = new Button { Size = (100, 100), Clicked = { () => _heard.Add("click") } };
        Stage.Canvas.Add(button);
        Tap((0, 0));
        // The tap has also given the button the focus, so the space key clicks it a second time.
        Game.Keys.Press(new Key("space"), 0);
        Assert.That(_heard, Is.EqualTo(new[] { "click", "click" }));
        button.Active = false;
        // Hears the keys that nobody took; a button that is switched off must not swallow them.
        Game.Keys.Unused += key => _heard.Add(key.Name);
        Game.Keys.Press(new Key("space"), 0);
        Assert.That(_heard[2..], Is.EqualTo(new[] { "space" }));
    }

    private sealed class Goal(List<string> heard) : Node, IDropped
    {
        public void OnDrop(Node dragged, Touch touch) => heard.Add("drop");
    }

    /// <summary>
    /// Takes press and click but no drag. Dragging has a class of its own, so that a test can put
    /// the two on one node or on different ones.
    /// </summary>
    private sealed class Ear(List<string> heard) : Behaviour, ITouched, IClicked
    {
        public void OnPress(Touch touch) => heard.Add("press");

        public void OnRelease(Touch touch) => heard.Add("release");

        public void OnClick(Touch touch) => heard.Add("click");
    }

    private sealed class Dragged(List<string> heard) : Behaviour, IDragged
    {
        public void OnDragStart(Touch touch) => heard.Add("start");

        public void OnDrag(Touch touch) => heard.Add("drag");

        public void OnDragEnd(Touch touch) => heard.Add("end");
    }
}
