/*
 * Shapes go to the caller's canvas through two static paints, one for filled areas and one for
 * lines. The paints keep whatever the last call set, so each method sets the colour, and for lines
 * the width and cap, before it draws. The join is the exception: only Outline changes it, and puts
 * it back afterwards.
 */
using SkiaSharp;

namespace Engine;

/// <summary>Draws flat shapes with one shared paint, since a steady frame allocates nothing. For the main thread.</summary>
public static class Brush
{
    private static readonly SKPaint Fill = new() { IsAntialias = true };
    private static readonly SKPaint Stroke = new() { IsAntialias = true, Style = SKPaintStyle.Stroke };

    public static void Rect(SKCanvas canvas, SKRect box, float radius, SKColor colour)
    {
        if (colour.Alpha == 0 || box.Width <= 0 || box.Height <= 0)
            return;
        Fill.Color = colour;
        // Half the shorter side is the roundest a corner can be: a box of 100 by 40 with radius 30
        // gets 20.
        radius = Math.Min(radius, Math.Min(box.Width, box.Height) / 2);
        if (radius > 0)
            canvas.DrawRoundRect(box, radius, radius, Fill);
        else
            canvas.DrawRect(box, Fill);
    }

    /// <summary>A line of this width inside the box.</summary>
    public static void Frame(SKCanvas canvas, SKRect box, float radius, float width, SKColor colour)
    {
        if (colour.Alpha == 0 || width <= 0)
            return;
        Stroke.Color = colour;
        Stroke.StrokeWidth = width;
        Stroke.StrokeCap = SKStrokeCap.Butt;
        // A stroke lies half on each side of its path, so the path moves inwards by half the
        // width. A box of 100 by 50 with width 4 becomes 96 by 46, and radius 20 becomes 18, which
        // keeps the outer corner at 20.
        box.Inflate(-width / 2, -width / 2);
        radius = Math.Clamp(radius - (width / 2), 0, Math.Min(box.Width, box.Height) / 2);
        canvas.DrawRoundRect(box, radius, radius, Stroke);
    }

    public static void Circle(SKCanvas canvas, float x, float y, float radius, SKColor colour)
    {
        Fill.Color = colour;
        canvas.DrawCircle(x, y, radius, Fill);
    }

    public static void Line(SKCanvas canvas, float fromX, float fromY, float toX, float toY, float width, SKColor colour, bool round = false)
    {
        Stroke.Color = colour;
        Stroke.StrokeWidth = width;
        Stroke.StrokeCap = round ? SKStrokeCap.Round : SKStrokeCap.Butt;
        canvas.DrawLine(fromX, fromY, toX, toY, Stroke);
    }

    /// <summary>A part of a ring; 0 degrees is the top, clockwise.</summary>
    public static void Arc(SKCanvas canvas, SKRect circle, float fromDegrees, float degrees, float width, SKColor colour, bool round = false)
    {
        if (degrees == 0)
            return;
        Stroke.Color = colour;
        Stroke.StrokeWidth = width;
        Stroke.StrokeCap = round ? SKStrokeCap.Round : SKStrokeCap.Butt;
        // Skia counts degrees from the right, so a quarter turn is taken off: 0 becomes -90, the
        // top.
        canvas.DrawArc(circle, fromDegrees - 90, degrees, false, Stroke);
    }

    public static void Path(SKCanvas canvas, SKPath path, SKColor colour)
    {
        Fill.Color = colour;
        canvas.DrawPath(path, Fill);
    }

    /// <summary>A line along the path, round at its ends and corners.</summary>
    public static void Outline(SKCanvas canvas, SKPath path, float width, SKColor colour)
    {
        Stroke.Color = colour;
        Stroke.StrokeWidth = width;
        Stroke.StrokeCap = SKStrokeCap.Round;
        Stroke.StrokeJoin = SKStrokeJoin.Round;
        canvas.DrawPath(path, Stroke);
        // The other line methods do not set the join, so without this their corners would turn
        // round after the first outline.
        Stroke.StrokeJoin = SKStrokeJoin.Miter;
    }
}
