using System.Numerics;
using System.Runtime.InteropServices;
using SkiaSharp;

namespace Engine;

/// <summary>
/// Everything that is to be seen, in the order in which it is drawn: the world by explicit order, then depth, then its place in
/// the tree; after it the canvases by their layers, each in tree order. What is faded or cut as a whole is drawn as a whole.
/// </summary>
internal sealed class DrawList
{
    /// <summary>By how many pixels a turned or enlarged picture of a look may reach further than the look itself.</summary>
    private const int Blur = 4;

    private static readonly Comparison<Standing> FromFar = static (a, b) => Compare(a, b, b.Depth.CompareTo(a.Depth));
    private static readonly Comparison<Standing> FromBehind = static (a, b) => Compare(a, b, a.Depth.CompareTo(b.Depth));

    private readonly List<Step> _steps = [];
    private readonly List<Node> _roots = [];
    private readonly List<Standing> _standing = [];
    private Matrix3x2 _treeToPixels;
    private SKRectI _seen;
    private int _around;

    /// <summary>The steps, until the next call of <see cref="Build"/>.</summary>
    public Span<Step> Steps => CollectionsMarshal.AsSpan(_steps);

    /// <param name="canvasToPixels">From canvas units, y up.</param>
    public void Build(Matrix3x2 canvasToPixels, SKRectI target)
    {
        _steps.Clear();
        _roots.Clear();
        _seen = target;
        _around = 0;
        Scenes.AddRootsTo(_roots);
        _treeToPixels = canvasToPixels;
        AddCanvases(int.MinValue, Canvas.Scenery);
        _treeToPixels = Camera.WorldToCanvas * canvasToPixels;
        AddWorld();
        _treeToPixels = canvasToPixels;
        AddCanvases(Canvas.Scenery, int.MaxValue);
    }

    private static int Compare(in Standing a, in Standing b, int byDepth) =>
        a.Order != b.Order ? a.Order.CompareTo(b.Order) : byDepth != 0 ? byDepth : a.Number.CompareTo(b.Number);

    /// <summary>Those on layers from the first one up to the last one, which itself is left out.</summary>
    private void AddCanvases(int from, int to)
    {
        for (var layer = LowestFrom(from); layer < to; layer = LowestFrom(layer + 1))
        {
            foreach (var root in _roots)
            {
                if (root is Canvas canvas && canvas.Layer == layer)
                    AddTree(canvas);
            }
        }
    }

    private int LowestFrom(int layer)
    {
        var lowest = int.MaxValue;
        foreach (var root in _roots)
        {
            if (root is Canvas canvas && canvas.Layer >= layer)
                lowest = Math.Min(lowest, canvas.Layer);
        }

        return lowest;
    }

    private void AddTree(Node node)
    {
        if (!IsShown(node))
            return;
        var fade = node.Opacity < 1 ? Open(StepKind.Fade, node) : default;
        AddLook(node);
        var clip = node.ClipRadius != null ? Open(StepKind.Clip, node) : default;
        foreach (var child in node.Children.Span)
            AddTree(child);
        Close(clip);
        Close(fade);
    }

    private void AddWorld()
    {
        _standing.Clear();
        foreach (var root in _roots)
        {
            if (root is not Canvas)
                Stand(root, 0, 0);
        }

        AddStanding(0);
    }

    /// <summary>Gathers a node of the world and all below; what is faded or cut as a whole stands in one place together.</summary>
    private void Stand(Node node, int order, float depth)
    {
        if (!IsShown(node))
            return;
        order = node.Order ?? order;
        depth += node.Depth;
        if (node.Opacity < 1)
            _standing.Add(new Standing(node, StepKind.Fade, order, depth, _standing.Count));
        else
            StandInside(node, order, depth);
    }

    private void StandInside(Node node, int order, float depth)
    {
        if (node.HasLook && node.Visible)
            _standing.Add(new Standing(node, StepKind.Look, order, depth, _standing.Count));
        if (node.ClipRadius != null)
            _standing.Add(new Standing(node, StepKind.Clip, order, depth, _standing.Count));
        else
            StandChildren(node, order, depth);
    }

    private void StandChildren(Node node, int order, float depth)
    {
        foreach (var child in node.Children.Span)
            Stand(child, order, depth);
    }

    private void AddStanding(int first)
    {
        var count = _standing.Count;
        CollectionsMarshal.AsSpan(_standing)[first..].Sort(Camera.Current?.FromBehind == true ? FromBehind : FromFar);
        for (var i = first; i < count; i++)
        {
            var (node, kind, order, depth, _) = _standing[i];
            if (kind == StepKind.Look)
            {
                AddLook(node);
                continue;
            }

            var group = Open(kind, node);
            if (kind == StepKind.Fade)
                StandInside(node, order, depth);
            else
                StandChildren(node, order, depth);
            AddStanding(count);
            _standing.RemoveRange(count, _standing.Count - count);
            Close(group);
        }
    }

    private static bool IsShown(Node node) => node.IsLive && node.Opacity > 0;

    private void AddLook(Node node)
    {
        if (!node.HasLook || !node.Visible)
            return;
        var toPixels = ToPixels(node);
        var seen = Pixels.Common(_seen, Pixels.Around(toPixels, Reach(node), Blur));
        _steps.Add(new Step { Kind = StepKind.Look, Node = node, ToPixels = toPixels, Seen = seen, Around = _around });
    }

    /// <summary>All that the node draws, in its drawing units.</summary>
    public static SKRect Reach(Node node)
    {
        var (reach, size) = (node.Overhang, node.Size);
        return new SKRect(-reach.Left, -reach.Top, size.X + reach.Right, size.Y + reach.Bottom);
    }

    private Group Open(StepKind kind, Node node)
    {
        var outside = new Group(_steps.Count, _seen, _around, IsOpen: true);
        var step = new Step { Kind = kind, Node = node, ToPixels = ToPixels(node), Amount = kind == StepKind.Fade ? node.Opacity : node.ClipRadius!.Value };
        if (kind == StepKind.Clip)
        {
            var box = new SKRect(0, 0, node.Size.X, node.Size.Y);
            _seen = Pixels.Common(_seen, step.IsPlainClip ? Pixels.Nearest(step.ToPixels, box) : Pixels.Around(step.ToPixels, box, 1));
        }

        _around = HashCode.Combine(_around, node, step.Amount, kind == StepKind.Clip ? step.ToPixels : default, _seen);
        _steps.Add(step);
        return outside;
    }

    private void Close(Group group)
    {
        if (!group.IsOpen)
            return;
        var steps = Steps;
        var seen = SKRectI.Empty;
        for (var i = group.First + 1; i < steps.Length; i++)
            seen = Pixels.Joined(seen, steps[i].Seen);
        steps[group.First].Seen = seen;
        steps[group.First].End = steps.Length;
        _steps.Add(new Step { Kind = StepKind.End, End = group.First });
        (_seen, _around) = (group.Seen, group.Around);
    }

    private Matrix3x2 ToPixels(Node node)
    {
        var corner = node.PointOf((0, 1));
        return new Matrix3x2(1, 0, 0, -1, corner.X, corner.Y) * node.ToWorld * _treeToPixels;
    }

    private readonly record struct Standing(Node Node, StepKind Kind, int Order, float Depth, int Number);

    private readonly record struct Group(int First, SKRectI Seen, int Around, bool IsOpen);
}
