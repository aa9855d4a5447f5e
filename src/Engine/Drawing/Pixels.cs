/*
 * Turns boxes in units into whole-pixel rectangles and combines such rectangles, holding no state.
 * Around and Nearest both pass the box through Map, then round each side with Whole: one outwards,
 * the other to the closest pixel edge.
 */
using System.Numerics;
using SkiaSharp;

namespace Engine;

/// <summary>Reckoning between units and whole pixels.</summary>
internal static class Pixels
{
    /// <summary>
    /// Matrix3x2 multiplies row vectors and SKMatrix column vectors, so M21 and M12 trade places.
    /// </summary>
    public static SKMatrix ToSkia(in Matrix3x2 m) => new(m.M11, m.M21, m.M31, m.M12, m.M22, m.M32, 0, 0, 1);

    public static bool IsUpright(in Matrix3x2 m) => m.M12 == 0 && m.M21 == 0;

    /// <summary>The whole pixels that a box touches, and some more on all sides.</summary>
    public static SKRectI Around(in Matrix3x2 toPixels, SKRect box, int more)
    {
        var exact = Map(toPixels, box);
        // Right and bottom are exclusive, hence the extra 1: with more = 1, a side from 2.3 to 4.6
        // becomes 1 to 6.
        return new SKRectI(Whole(exact.Left, -more), Whole(exact.Top, -more), Whole(exact.Right, 1 + more), Whole(exact.Bottom, 1 + more));
    }

    /// <summary>The pixels nearest to a box: its edge falls between two of them.</summary>
    public static SKRectI Nearest(in Matrix3x2 toPixels, SKRect box)
    {
        var exact = Map(toPixels, box);
        return new SKRectI(Whole(exact.Left + 0.5f, 0), Whole(exact.Top + 0.5f, 0), Whole(exact.Right + 0.5f, 0), Whole(exact.Bottom + 0.5f, 0));
    }

    public static SKRectI Common(SKRectI a, SKRectI b)
    {
        var common = new SKRectI(Math.Max(a.Left, b.Left), Math.Max(a.Top, b.Top), Math.Min(a.Right, b.Right), Math.Min(a.Bottom, b.Bottom));
        // Boxes that lie apart would give a negative width or height.
        return common.Width > 0 && common.Height > 0 ? common : SKRectI.Empty;
    }

    /// <summary>
    /// An empty box is left out, as its zeros would stretch the union to the origin.
    /// </summary>
    public static SKRectI Joined(SKRectI a, SKRectI b) => a.IsEmpty ? b : b.IsEmpty ? a : SKRectI.Union(a, b);

    /// <summary>
    /// Clamped before the cast, so that huge values fit an int and widths cannot overflow.
    /// </summary>
    private static int Whole(float value, int more) => (int)Math.Clamp(MathF.Floor(value) + more, -1e6f, 1e6f);

    private static SKRect Map(in Matrix3x2 m, SKRect box)
    {
        // A turn or the flip of y can make any corner the outermost.
        var a = Vector2.Transform(new Vector2(box.Left, box.Top), m);
        var b = Vector2.Transform(new Vector2(box.Right, box.Top), m);
        var c = Vector2.Transform(new Vector2(box.Left, box.Bottom), m);
        var d = Vector2.Transform(new Vector2(box.Right, box.Bottom), m);
        var low = Vector2.Min(Vector2.Min(a, b), Vector2.Min(c, d));
        var high = Vector2.Max(Vector2.Max(a, b), Vector2.Max(c, d));
        return new SKRect(low.X, low.Y, high.X, high.Y);
    }
}
