using System.Numerics;

namespace Engine;

/// <summary>
/// Finds what lies under a point: widgets before the world, nearest first. Opacity does not matter.
/// A picture or label that handles no touch lets it through.
/// </summary>
public static class HitTest
{
    /// <summary>The topmost node under a point of the canvas that handles touches, has a touch box or blocks.</summary>
    /// <param name="but">Left out with all below it: what the finger itself carries.</param>
    public static Node? At(Vec2 canvas, Node? but = null)
    {
        Node? best = null;
        var bestLayer = int.MinValue;
        foreach (var root in Scenes.AllRoots())
        {
            // of two canvases on one layer the later one lies above; what stands behind the world is only looked at
            if (root is Canvas { Layer: >= Canvas.Scenery } on && on.Layer >= bestLayer && OnCanvas(root, canvas, but) is { } hit)
                (best, bestLayer) = (hit, on.Layer);
        }

        return best ?? InWorld(canvas, null, but);
    }

    /// <summary>The nearest touch box of a layer under a point of the canvas (null: any layer).</summary>
    public static Node? InWorld(Vec2 canvas, string? layer, Node? but = null)
    {
        if (!Matrix3x2.Invert(Camera.WorldToCanvas, out var back))
            return null;
        var search = new WorldSearch(Vector2.Transform(canvas, back), layer, Camera.Current?.FromBehind == true, but);
        foreach (var root in Scenes.AllRoots())
        {
            if (root is not Canvas)
                search.Visit(root, 0, 0);
        }

        return search.Nearest;
    }

    /// <summary>Something that keeps touches from everything behind it lies over the middle of the node, as the ground of a dialog does.</summary>
    internal static bool IsShut(Node node)
    {
        var hit = At(View.ToCanvas(node));
        while (hit is { BlocksTouch: false })
            hit = hit.Parent;
        return hit != null && !node.IsWithin(hit);
    }

    private static bool Catches(Node node, bool forDrop)
    {
        if (node.BlocksTouch || (node.Enabled && IsHandler(node, forDrop)))
            return true;
        foreach (var behaviour in node.Behaviours.Span)
        {
            if (behaviour.IsAtWork && (behaviour is TouchBox || IsHandler(behaviour, forDrop)))
                return true;
        }

        return false;
    }

    /// <summary>A place for drops lets presses through to what lies in it.</summary>
    private static bool IsHandler(Living living, bool forDrop) =>
        living is ITouched or IClicked or IDragged or IWheeled or IHovered || (forDrop && living is IDropped);

    private static Node? OnCanvas(Node node, Vec2 canvas, Node? but)
    {
        if (!node.IsLive || node == but)
            return null;
        if (node.ClipRadius != null && !node.Contains(node.PointFromWorld(canvas)))
            return null;
        var children = node.Children.Span;
        for (var i = children.Length - 1; i >= 0; i--)
        {
            if (OnCanvas(children[i], canvas, but) is { } hit)
                return hit;
        }

        return Catches(node, but != null) && Covers(node, canvas, null) ? node : null;
    }

    private static bool Covers(Node node, Vec2 outer, string? layer)
    {
        var own = node.PointFromWorld(outer);
        var hasBox = false;
        foreach (var behaviour in node.Behaviours.Span)
        {
            if (behaviour is not TouchBox box)
                continue;
            hasBox = true;
            if (box.IsAtWork && (layer == null || box.Layer == layer) && box.Contains(own))
                return true;
        }

        return !hasBox && layer == null && node.Contains(own);
    }

    private struct WorldSearch(Vec2 world, string? layer, bool fromBehind, Node? but)
    {
        private int _order;
        private float _depth;

        public Node? Nearest { get; private set; }

        public void Visit(Node node, int order, float depth)
        {
            if (!node.IsLive || node == but)
                return;
            order = node.Order ?? order;
            depth += node.Depth;
            var near = fromBehind ? -depth : depth;
            if (Catches(node, but != null) && Covers(node, world, layer) && (Nearest == null || order > _order || (order == _order && near <= _depth)))
                (Nearest, _order, _depth) = (node, order, near);
            foreach (var child in node.Children.Span)
                Visit(child, order, depth);
        }
    }
}
