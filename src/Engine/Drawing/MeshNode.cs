using SkiaSharp;

namespace Engine;

/// <summary>
/// A flat shape of triangles, each corner with a colour of its own if wanted. Its points are counted from the node's pivot,
/// y up, in own units; they need not stay within its box. The outline is smooth, and the tint multiplies all colours.
/// </summary>
public class MeshNode : Node
{
    private static readonly SKPaint Paint = new() { IsAntialias = true }, Layer = new();

    private SKPath? _outline;
    private SKVertices? _colours, _rim;

    public MeshNode() { }

    public MeshNode(string name)
        : base(name) { }

    /// <summary>The smallest box around all points.</summary>
    public (Vec2 Low, Vec2 High) Bounds { get; private set; }

    protected internal override bool HasLook => _outline != null;

    protected internal override Rim Overhang
    {
        get
        {
            var (low, high) = (PointOf(Vec2.Zero), PointOf(Vec2.One));
            return new Rim(
                Math.Max(0, low.X - Bounds.Low.X), Math.Max(0, Bounds.High.Y - high.Y), Math.Max(0, Bounds.High.X - high.X), Math.Max(0, low.Y - Bounds.Low.Y));
        }
    }

    /// <param name="triangles">Three numbers of points for each; which way round does not matter.</param>
    /// <param name="colours">One for each point; without any the whole shape has the node's tint.</param>
    public void Set(ReadOnlySpan<Vec2> points, ReadOnlySpan<int> triangles, ReadOnlySpan<SKColor> colours = default)
    {
        Forget();
        Repaint();
        if (triangles.Length < 3)
            return;
        Bounds = Around(points);
        using var outline = new SKPathBuilder();
        for (var i = 0; i + 2 < triangles.Length; i += 3)
            AddTriangle(outline, points[triangles[i]], points[triangles[i + 1]], points[triangles[i + 2]]);
        _outline = outline.Detach();
        if (colours.Length == 0)
            return;
        var corners = new SKPoint[triangles.Length];
        var wider = new SKPoint[triangles.Length];
        var inks = new SKColor[triangles.Length];
        for (var i = 0; i < triangles.Length; i++)
        {
            var (at, first) = (points[triangles[i]], i - (i % 3));
            var middle = (points[triangles[first]] + points[triangles[first + 1]] + points[triangles[first + 2]]) / 3;
            corners[i] = new SKPoint(at.X, at.Y);
            wider[i] = new SKPoint((1.5f * at.X) - (0.5f * middle.X), (1.5f * at.Y) - (0.5f * middle.Y));
            inks[i] = colours[triangles[i]];
        }

        _colours = SKVertices.CreateCopy(SKVertexMode.Triangles, corners, inks);
        _rim = SKVertices.CreateCopy(SKVertexMode.Triangles, wider, inks);
    }

    protected internal override void OnDraw(SKCanvas canvas)
    {
        var corner = PointOf((0, 1));
        canvas.Translate(-corner.X, corner.Y);
        canvas.Scale(1, -1);
        Paint.Color = Tint;
        if (_colours == null)
        {
            canvas.DrawPath(_outline, Paint);
            return;
        }

        // triangles have hard edges: they are cut along the smooth outline, and larger ones below them colour its last pixels
        canvas.ClipPath(_outline, SKClipOperation.Intersect, antialias: true);
        // as one picture: where it is translucent, what overlaps must not add up
        Layer.Color = Paint.Color;
        Paint.Color = Tint.WithAlpha(255);
        canvas.SaveLayer(Layer);
        canvas.DrawVertices(_rim, SKBlendMode.Modulate, Paint);
        canvas.DrawVertices(_colours, SKBlendMode.Modulate, Paint);
        canvas.Restore();
    }

    protected internal override void OnDestroy() => Forget();

    private static (Vec2 Low, Vec2 High) Around(ReadOnlySpan<Vec2> points)
    {
        var (low, high) = (points[0], points[0]);
        foreach (var point in points)
        {
            low = (Math.Min(low.X, point.X), Math.Min(low.Y, point.Y));
            high = (Math.Max(high.X, point.X), Math.Max(high.Y, point.Y));
        }

        return (low, high);
    }

    /// <summary>All the same way round: then the edge between two of them is none.</summary>
    private static void AddTriangle(SKPathBuilder outline, Vec2 a, Vec2 b, Vec2 c)
    {
        if (((b.X - a.X) * (c.Y - a.Y)) - ((b.Y - a.Y) * (c.X - a.X)) < 0)
            (b, c) = (c, b);
        outline.MoveTo(a.X, a.Y);
        outline.LineTo(b.X, b.Y);
        outline.LineTo(c.X, c.Y);
        outline.Close();
    }

    private void Forget()
    {
        _outline?.Dispose();
        _colours?.Dispose();
        _rim?.Dispose();
        (_outline, _colours, _rim) = (null, null, null);
    }
}
