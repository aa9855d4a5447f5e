/*
 * Drives the engine's widgets, layouts and drag targets with scripted pointer events and checks
 * the state they end in. Each test adds its nodes to Stage.Canvas, then calls Tap, or Press, Move
 * and Release with times it picks itself. Frames then lets the engine run on, which gliding,
 * springing back and a changed layout need before they can be read. Goal and Piece at the end are
 * minimal nodes for the drop test: one records what it got, the other follows the finger.
 */
using Engine;

namespace Tests.Engine;

public sealed class WidgetTest : GameTest
{
    [Test]
    public void Button_HearsPressAndReleaseAlways_ButIsClickedOnlyWhenInteractable()
    {
        var (pressed, clicked) = (0, 0);
        var button = new Button { Size = (200, 80), Kind = PaperKind.Red, Pressed = { _ => pressed++ }, Clicked = { () => clicked++ } };
        Stage.Canvas.Add(button);
        Tap((0, 0));
        button.Interactable = false;
        Tap((0, 0));
        button.Click();
        // Two taps give two presses, but only the first gives a click: the second tap and the
        // direct Click() both come while Interactable is false.
        Assert.That((pressed, clicked, button.State), Is.EqualTo((2, 1, WidgetState.Disabled)));
    }

    [Test]
    public void OfAGroup_OneToggleIsOn()
    {
        var group = new ToggleGroup();
        var (first, second) = (new Toggle { Group = group, IsOn = true }, new Toggle { Group = group });
        Stage.Canvas.Add(first, second);
        second.Click();
        // Clicking the toggle that is already on must leave it on, or the group would end with
        // none.
        second.Click();
        Assert.That((first.IsOn, second.IsOn), Is.EqualTo((false, true)));
    }

    [Test]
    public void List_FollowsTheFinger_GlidesOn_AndStopsUnderTheNextOne()
    {
        var clicked = 0;
        var list = new ScrollView { Size = (400, 300) };
        list.Content.Size = (400, 3000);
        list.Content.Add(new Button { Size = (400, 3000), Clicked = { () => clicked++ } });
        Stage.Canvas.Add(list);
        Time.Scale = 0; // widgets go on in a game that is held
        Frames(1);
        Game.Pointers.Press(1, (0, 0), 0);
        // Five moves of 20 units bring the finger to 100 at 0.08 s, and the release follows 5 ms
        // later, so the list still has speed to glide with.
        for (var i = 1; i <= 5; i++)
            Game.Pointers.Move(1, (0, i * 20), i * 0.016);
        Game.Pointers.Release(1, (0, 100), 0.085);
        var letGo = list.Content.At.Y;
        Assert.That(letGo, Is.EqualTo(80).Within(20.1));
        Frames(10);
        var gliding = list.Content.At.Y;
        Assert.That(gliding, Is.GreaterThan(letGo + 50));
        Tap((0, 0));
        Frames(10);
        // The tap during the glide only stopped it: ten frames later the place is unchanged, and
        // the button filling the content counted no click. The next tap finds the list at rest and
        // does click.
        Assert.That((list.Content.At.Y, clicked), Is.EqualTo((gliding, 0)));
        Tap((0, 0));
        Assert.That(clicked, Is.EqualTo(1));
    }

    [Test]
    public void ShortList_HangsFromTheTop_AndComesBackWhenPulled([Values] bool isSwitchedOffMeanwhile)
    {
        var list = new ScrollView { Size = (400, 300) };
        list.Content.Size = (400, 100);
        Stage.Canvas.Add(list);
        Game.Pointers.Press(1, (0, 140), 0);
        Game.Pointers.Move(1, (0, 100), 0.1);
        Assert.That(list.Content.At.Y, Is.LessThan(0));
        // In one of the two runs the list is off when the finger lifts. It must still return to 0
        // once it is on again.
        list.Enabled = !isSwitchedOffMeanwhile;
        Game.Pointers.Release(1, (0, 100), 1);
        list.Enabled = true;
        Frames(60);
        Assert.That(list.Content.At.Y, Is.Zero);
    }

    [Test]
    public void Layouts_PlaceActiveChildren_WhateverTheirPivots()
    {
        var (a, b, c) = (new Node { Size = (100, 50) }, new Node { Size = (500, 50), Active = false }, new Node { Size = (60, 20), Pivot = (0, 0) });
        var row = new Node { Behaviours = [new Row { Spacing = 10, Padding = 5, FitsNode = true }], Children = [a, b, c] };
        Stage.Canvas.Add(row);
        // The width is 5 + 100 + 10 + 60 + 5 = 180, as the inactive b takes neither room nor
        // spacing. From the left edge at -90, a is centred at -90 + 5 + 50 = -35. The left edge of
        // c is at -35 + 50 + 10 = 25, and its pivot (0, 0) puts its place at that corner, 10 below
        // the middle.
        Assert.That((row.Size, a.WorldPlace, c.WorldPlace), Is.EqualTo(((Vec2)(180, 60), (Vec2)(-35, 0), (Vec2)(25, -10))));
        b.Size = a.Size;
        b.Active = true;
        Frames(1);
        b.ToBack();
        Frames(1);
        Assert.That(b.WorldPlace.X, Is.LessThan(a.WorldPlace.X), "another order of equal ones counts too");
    }

    [Test]
    public void WhatIsDropped_ReachesTheGoalBelowIt()
    {
        var goal = new Goal { Size = (100, 100), At = (300, 0) };
        var piece = new Piece { Size = (100, 100) };
        Stage.Canvas.Add(goal, piece);
        Game.Pointers.Press(1, (0, 0), 0);
        // The piece follows the finger, so at release it lies over the goal itself, and the drop
        // has to find what is beneath it.
        Game.Pointers.Move(1, (300, 0), 0);
        Game.Pointers.Release(1, (300, 0), 0);
        Assert.That(goal.Got, Is.EqualTo(piece));
    }

    private sealed class Goal : Node, IDropped
    {
        public Node? Got { get; private set; }

        public void OnDrop(Node dragged, Touch touch) => Got = dragged;
    }

    private sealed class Piece : Node, IDragged
    {
        public void OnDragStart(Touch touch) { }

        public void OnDrag(Touch touch) => At += touch.Step;

        public void OnDragEnd(Touch touch) { }
    }
}
