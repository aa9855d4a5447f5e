/*
 * Checks that nodes are moved in world coordinates and in step with the music, and that a MIDI
 * file yields player notes. The moving tests start from a target under a shifted, doubled parent,
 * so a mover that wrote local places would miss. A routine or scroller then runs for some frames,
 * 60 to the second, before WorldPlace is read.
 */
using bresvaldiLib;
using Engine;
using quenteralMidi;
using Tests.Engine;

namespace Tests.Sound;

public sealed class MoversTest : GameTest
{
    private static readonly Vec2 Goal = (8, 4);

    private Node _target = null!;

    [SetUp]
    public void PutATarget() => Stage.World.Add(new Node("parent") { At = (100, 0), Scale = (2, 2), Children = [(_target = new Node("target"))] });

    [Test]
    public void WithoutTimeItIsThereAtOnce()
    {
        Mover.Instance.Move(_target, Goal);
        Assert.That(_target.WorldPlace, Is.EqualTo(Goal));
    }

    [Test]
    public void APlannedWayBeginsWhereTheNodeStandsByThen()
    {
        _target.WorldPlace = (1, 0);
        // The way is added to the place at StartRoutine, not at this call: (5, 0) gives (13, 4),
        // not (9, 4). A time of 0 needs no frame.
        var later = Mover.scroll(_target, Vec2.Zero, Goal, 0);
        _target.WorldPlace = (5, 0);
        _target.StartRoutine(later);
        Assert.That(_target.WorldPlace, Is.EqualTo(Goal + (5, 0)));
    }

    /// <summary>One bar of four beats, at two beats a second.</summary>
    [Test]
    public void AMoveFollowsTheMusicAndWaitsWithIt()
    {
        _target.WorldPlace = Vec2.Zero;
        MusicTimer.start();
        _target.StartRoutine(Mover.move(_target, Goal, new MusicTime(), new(1, 0, 0)));
        // The bar takes 2 s, so 60 of its 120 frames give X = 4. After the stop the timer goes on
        // from there, and the last 62 frames leave two to spare.
        Frames(60);
        Assert.That(_target.WorldPlace.X, Is.EqualTo(Goal.X / 2).Within(0.1));
        MusicTimer.stop();
        Frames(60);
        Assert.That(_target.WorldPlace.X, Is.EqualTo(Goal.X / 2).Within(0.1));
        MusicTimer.start();
        Frames(62);
        Assert.That(_target.WorldPlace, Is.EqualTo(Goal));
    }

    [Test]
    public void AnchorsInTheMusicAreVisitedInItsOrder()
    {
        MusicTimer.start();
        _target.StartRoutine(Mover.move(_target, [new MusicScrollAnchor(Goal, new(0, 2, 0)), new MusicScrollAnchor(Vec2.Zero, new(0, 1, 0))]));
        // Zero is due at beat 1, frame 30, and Goal at beat 2, frame 60, though they are listed
        // the other way round. Frame 31 is already about 0.27 towards Goal.
        Frames(31);
        Assert.That(_target.WorldPlace.X, Is.EqualTo(0).Within(0.5));
        Frames(32);
        Assert.That(_target.WorldPlace, Is.EqualTo(Goal));
    }

    [Test]
    public void AScrollerGoesTheWayBetweenItsAnchorsFromWhereItStands()
    {
        _target.WorldPlace = (5, 0);
        Stage.World.Add(
            new Node("second") { At = (10, 0), Behaviours = [new MusicTimeAnchor { musicTime = new(1, 0, 0) }.As(out var second)] },
            new Node("first") { Behaviours = [new MusicTimeAnchor().As(out var first)] });
        var scroller = new MusicTimeScroller { anchors = [second, first] };
        _target.Behaviours.Add(scroller);
        scroller.Scroll();
        // Half of the bar covers half of the 10 between the anchors, from 5 to 10. After 180
        // frames the bar is over and X rests at 15.
        Frames(60);
        Assert.That(_target.WorldPlace.X, Is.EqualTo(10).Within(0.1));
        Frames(120);
        Assert.That(_target.WorldPlace.X, Is.EqualTo(15).Within(0.1));
        scroller.endScroll();
        Assert.That(_target.WorldPlace.X, Is.EqualTo(5).Within(0.001));
    }

    [Test]
    public void AMidiFileBecomesNotesForTheRecordedPiano()
    {
        var notes = new ScoreContainer(new MidiFile(MidiFileTest.Song)).getNotes();
        Assert.That(notes, Is.EqualTo(new[] { new PlayerNote(60, new(0, 1, 0), new(0, 2, 0)) }), "the last key is never let go");
    }
}
