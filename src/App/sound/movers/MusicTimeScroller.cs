using Engine;

namespace bresvaldiLib;

/// <summary>Moves its node as the music goes from anchor to anchor: between two of them by the way that lies between them, from wherever it stood.</summary>
public sealed class MusicTimeScroller : Behaviour
{
    private readonly Queue<MusicTimeAnchor> standByAnchors = new();
    private bool isScrolling;
    private Vec2 standardPosition;
    private Way? _way;

    public List<MusicTimeAnchor> anchors { get; init; } = [];

    public MusicTime nowTime => MusicTimer.now;

    public int beat => (int)MusicTimer.beat;

    /// <summary>The share of the way to the next anchor that lies behind.</summary>
    public float degreeOfProgress =>
        _way is { } way && way.Until > way.From ? (float)(MusicTimer.now.totalUnit(MusicTimer.beat) - way.From) / (way.Until - way.From) : 0;

    public void Scroll()
    {
        standardPosition = Node.WorldPlace;
        anchors.Sort();
        isScrolling = true;
        foreach (var anchor in anchors)
            standByAnchors.Enqueue(anchor);
        if (anchors.Count == 0)
            return;
        MusicTimer.setNow(anchors[0].musicTime);
        MusicTimer.start();
    }

    public void Stop()
    {
        isScrolling = false;
        _way = null;
        standByAnchors.Clear();
    }

    public void Pause() => isScrolling = false;

    public void UnPause() => isScrolling = true;

    /// <summary>Back to where it stood before.</summary>
    public void endScroll() => Node.WorldPlace = standardPosition;

    protected override void OnFixedStep()
    {
        if (!isScrolling)
            return;
        if (standByAnchors.TryPeek(out var next) && MusicTimer.now >= next.musicTime)
            Pass(standByAnchors.Dequeue());
        if (standByAnchors.Count == 0)
            Stop();
        else if (_way is { } way)
            Node.WorldPlace = way.Start + ((way.Goal - way.Start) * degreeOfProgress);
    }

    private void Pass(MusicTimeAnchor passed)
    {
        if (!standByAnchors.TryPeek(out var next))
            return;
        var start = Node.WorldPlace;
        _way = new(Units(passed), Units(next), start, start + next.Node.WorldPlace - passed.Node.WorldPlace);
    }

    private static int Units(MusicTimeAnchor anchor) => anchor.musicTime.totalUnit(MusicTimer.beat);

    /// <summary>Between two anchors, in units of the music.</summary>
    private readonly record struct Way(int From, int Until, Vec2 Start, Vec2 Goal);
}
