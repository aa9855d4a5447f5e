using System.Collections;
using Engine;

namespace bresvaldiLib;

/// <summary>
/// Takes nodes to a place, over some seconds or in step with the scene's music clock. To scroll is to shift a node, wherever it stands,
/// by the way from one point to another. Names in small letters give a routine to start or to wait for, which looks at place and time
/// only when it begins; the others start it here.
/// </summary>
public sealed class Mover : KobriSingletonNodeBehaviour<Mover>
{
    /// <summary>The way from a start to a goal, for a share between 0 and 1.</summary>
    public static Func<Vec2, Vec2, float, Vec2> lerp { get; set; } = (start, goal, share) => start + ((goal - start) * Math.Clamp(share, 0, 1));

    public static void SlideX(Node node, float distance) => node.WorldPlace += (distance, 0);

    public static void SlideY(Node node, float distance) => node.WorldPlace += (0, distance);

    public static void SlideZ(Node node, float distance) => node.WorldDepth += distance;

    public void Move(Node target, Vec2 goal, float seconds = 0) => StartRoutine(move(target, goal, seconds));

    public void Move(Node target, IEnumerable<ScrollAnchor> anchors) => StartRoutine(move(target, anchors));

    public void Scroll(Node target, Vec2 start, Vec2 goal) => StartRoutine(scroll(target, start, goal, 0));

    public static IEnumerator move(Node target, Vec2 goal, float seconds, Func<Vec2, Vec2, float, Vec2>? blend = null)
    {
        blend ??= lerp;
        var start = target.WorldPlace;
        var elapsed = 0f;
        while (elapsed < seconds)
        {
            yield return null;
            elapsed += Time.Delta;
            target.WorldPlace = blend(start, goal, elapsed / seconds);
        }

        target.WorldPlace = goal;
    }

    public static IEnumerator move(Node target, IEnumerable<ScrollAnchor> anchors)
    {
        foreach (var anchor in anchors)
            yield return move(target, anchor.anchor, anchor.time);
    }

    public static IEnumerator move(Node target, Vec2 goal, MusicTime end)
    {
        yield return move(target, goal, MusicTimer.now, end);
    }

    /// <summary>Always in a straight line: the node is where the music is.</summary>
    public static IEnumerator move(Node target, Vec2 goal, MusicTime start, MusicTime end)
    {
        var from = target.WorldPlace;
        var (first, last) = (start.totalUnit(MusicTimer.beat), end.totalUnit(MusicTimer.beat));
        var until = end.Copy();
        while (MusicTimer.now < until)
        {
            yield return null;
            var share = last == first ? 0 : (float)(MusicTimer.now.totalUnit(MusicTimer.beat) - first) / (last - first);
            target.WorldPlace = from + ((goal - from) * Math.Clamp(share, 0, 1));
        }

        target.WorldPlace = goal;
    }

    /// <summary>In the order of the music, whatever the order of the list.</summary>
    public static IEnumerator move(Node target, IEnumerable<MusicScrollAnchor> anchors)
    {
        foreach (var anchor in anchors.Order().ToList())
            yield return move(target, anchor.anchor, anchor.time);
    }

    public static IEnumerator scroll(Node target, Vec2 start, Vec2 goal, float seconds, Func<Vec2, Vec2, float, Vec2>? blend = null)
    {
        yield return move(target, target.WorldPlace + goal - start, seconds, blend);
    }

    public static IEnumerator scroll(Node target, IEnumerable<ScrollAnchor> anchors, Vec2 goal)
    {
        foreach (var anchor in anchors)
            yield return scroll(target, anchor.anchor, goal, anchor.time);
    }

    public static IEnumerator scroll(Node target, Vec2 start, Vec2 goal, MusicTime endTime)
    {
        yield return scroll(target, start, goal, MusicTimer.now, endTime);
    }

    public static IEnumerator scroll(Node target, Vec2 start, Vec2 goal, MusicTime startTime, MusicTime endTime)
    {
        yield return move(target, target.WorldPlace + goal - start, startTime, endTime);
    }

    /// <summary>In the order of the list.</summary>
    public static IEnumerator scroll(Node target, IEnumerable<MusicScrollAnchor> anchors, Vec2 goal)
    {
        foreach (var anchor in anchors)
            yield return scroll(target, anchor.anchor, goal, anchor.time);
    }
}
