using System.Numerics;
using SkiaSharp;

namespace Engine;

/// <summary>Draws the world, then the canvases by their layers, scaled to the target with bars where the shape differs.</summary>
public sealed class Painter
{
    private readonly List<(Node Node, int Order, float Depth, int Number, float Opacity)> _world = [];
    private readonly List<Canvas> _canvases = [];

    public void Draw(SKCanvas target, int width, int height)
    {
        var scale = View.Scale(width, height);
        target.Clear(SKColors.Black);
        target.Save();
        target.Translate(width / 2f, height / 2f);
        target.Scale(scale);
        target.ClipRect(new SKRect(-Canvas.Width / 2, -Canvas.Height / 2, Canvas.Width / 2, Canvas.Height / 2));
        DrawWorld(target);
        foreach (var canvas in Canvases())
            DrawTree(target, canvas);
        target.Restore();
        Game.Looks.Drawn();
    }

    private static void DrawOne(SKCanvas target, Node node, Matrix3x2 treeToCanvas)
    {
        if (!node.Visible || !node.HasLook)
            return;
        target.Save();
        target.Concat(DrawingMatrix(node, treeToCanvas));
        node.OnDraw(target);
        target.Restore();
    }

    /// <summary>From the node's drawing units (origin upper left, y down) to canvas units with y down.</summary>
    private static SKMatrix DrawingMatrix(Node node, Matrix3x2 treeToCanvas)
    {
        var corner = node.PointOf((0, 1));
        var m = new Matrix3x2(1, 0, 0, -1, corner.X, corner.Y) * node.ToWorld * treeToCanvas;
        return new SKMatrix(m.M11, m.M21, m.M31, -m.M12, -m.M22, -m.M32, 0, 0, 1);
    }

    private static void DrawTree(SKCanvas target, Node node)
    {
        if (!node.IsLive || node.Opacity <= 0)
            return;
        var restoreTo = target.SaveCount;
        if (node.Opacity < 1)
        {
            using var paint = new SKPaint { Color = SKColors.White.WithAlpha((byte)(node.Opacity * 255)) };
            target.SaveLayer(paint);
        }

        DrawOne(target, node, Matrix3x2.Identity);
        if (node.ClipRadius is { } radius)
        {
            target.Save();
            using var path = new SKPathBuilder();
            path.AddRoundRect(new SKRoundRect(new SKRect(0, 0, node.Size.X, node.Size.Y), radius));
            using var outline = path.Detach();
            outline.Transform(DrawingMatrix(node, Matrix3x2.Identity));
            target.ClipPath(outline, SKClipOperation.Intersect, antialias: true);
        }

        foreach (var child in node.Children.Span)
            DrawTree(target, child);
        target.RestoreToCount(restoreTo);
    }

    private void DrawWorld(SKCanvas target)
    {
        _world.Clear();
        foreach (var root in Scenes.AllRoots())
        {
            if (root is not Canvas)
                Collect(root, 0, 0, 1);
        }

        var fromBehind = Camera.Current?.FromBehind == true;
        _world.Sort((a, b) =>
        {
            if (a.Order != b.Order)
                return a.Order.CompareTo(b.Order);
            var depth = fromBehind ? a.Depth.CompareTo(b.Depth) : b.Depth.CompareTo(a.Depth);
            return depth != 0 ? depth : a.Number.CompareTo(b.Number);
        });
        var view = Camera.WorldToCanvas;
        foreach (var (node, _, _, _, opacity) in _world)
        {
            if (opacity < 1)
            {
                using var paint = new SKPaint { Color = SKColors.White.WithAlpha((byte)(opacity * 255)) };
                target.SaveLayer(paint);
            }

            DrawOne(target, node, view);
            if (opacity < 1)
                target.Restore();
        }
    }

    private void Collect(Node node, int order, float depth, float opacity)
    {
        if (!node.IsLive || node.Opacity <= 0)
            return;
        order = node.Order ?? order;
        depth += node.Depth;
        opacity *= node.Opacity;
        if (node.HasLook)
            _world.Add((node, order, depth, _world.Count, opacity));
        foreach (var child in node.Children.Span)
            Collect(child, order, depth, opacity);
    }

    private List<Canvas> Canvases()
    {
        _canvases.Clear();
        foreach (var root in Scenes.AllRoots())
        {
            if (root is Canvas canvas)
                _canvases.Insert(_canvases.FindLastIndex(other => other.Layer <= canvas.Layer) + 1, canvas);
        }

        return _canvases;
    }
}
