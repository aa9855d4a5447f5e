using Engine;

namespace Tests.Engine;

public sealed class TouchTest : GameTest
{
    private readonly List<string> _heard = [];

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
        Tap((0, 0));
        Assert.That(_heard, Is.EqualTo(new[] { "press", "release", "click" }));
    }

    [Test]
    public void Release_ReachesTheButtonWhereverTheFingerIs_ButIsNoClickElsewhere()
    {
        Stage.Canvas.Add(new Node { Size = (100, 100), Behaviours = [new Ear(_heard)] });
        Game.Pointers.Press(1, (0, 0), 0);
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
        Game.Pointers.Move(1, (0, 9), 0);
        Game.Pointers.Release(1, (0, 9), 0);
        Assert.That(_heard, Is.EqualTo(new[] { "press", "release", "start", "drag", "end" }));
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
        Assert.That(HitTest.InWorld((10, 10), "notes"), Is.Null);
        var dark = new Node("dark") { Size = (400, 400), BlocksTouch = true, Opacity = 0 };
        Stage.Canvas.Add(dark);
        Assert.That(HitTest.At((10, 10)), Is.EqualTo(dark));
    }

    [Test]
    public void SecondFinger_PlaysOnlyWhereSeveralMay()
    {
        Stage.Canvas.Add(new Node { Size = (100, 100), Behaviours = [new Ear(_heard)] });
        Game.Pointers.Press(1, (0, 0), 0);
        Game.Pointers.Press(2, (10, 0), 0);
        Assert.That(_heard, Has.Count.EqualTo(1));
        Game.Pointers.MultiTouch = true;
        Game.Pointers.Press(2, (10, 0), 0);
        Assert.That(_heard, Has.Count.EqualTo(2));
    }

    [Test]
    public void AKeyTouchesNothingBehindADialog()
    {
        Stage.Canvas.Add(new Node("key") { Size = (100, 100), Behaviours = [new KeyTouch("a"), new Ear(_heard)] });
        Stage.Canvas.Add(new Node("dialog") { Size = (400, 400), BlocksTouch = true, Children = [new Node("paper") { Size = (200, 200), Behaviours = [new KeyTouch("b"), new Ear(_heard)] }] });
        Game.Keys.Press(new Key("a"), 0);
        Assert.That(_heard, Is.Empty);
        Game.Keys.Press(new Key("b"), 0);
        Assert.That(_heard, Is.EqualTo(new[] { "press" }));
    }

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
