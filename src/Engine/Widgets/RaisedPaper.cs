using SkiaSharp;

namespace Engine;

/// <summary>
/// Draws one raised thing: shadow, lower edge, face with its light upper line or paper rim.
/// Pressed, it sinks into its edge; under the mouse it comes up a little.
/// </summary>
public static class RaisedPaper
{
    public const float RestEdge = 8;

    /// <summary>How far a drawing reaches below and around its box, with the ring of the keyboard's focus.</summary>
    public static readonly Rim Reach = new(16, 16, 16, 24);

    /// <param name="lift">0 at rest, 1 under the mouse, −1 pressed, and between them while it moves.</param>
    public static void Draw(SKCanvas canvas, SKRect box, float radius, PaperKind kind, float lift = 0, bool isFocused = false, SKColor? tint = null)
    {
        radius = Math.Min(radius, Math.Min(box.Width, box.Height) / 2);
        if (isFocused)
            DrawFocus(canvas, box, radius);
        var isIdle = kind == PaperKind.Idle;
        var sink = SinkOf(lift);
        var edge = RestEdge - (lift < 0 ? -lift * 6 : -lift * 2);
        var face = FaceOf(kind, lift);
        var (edgeColour, lineColour) = (kind.Edge, Palette.PaperLine);
        if (tint is { } colour)
            (face, edgeColour, lineColour) = (Palette.Tinted(face, colour), Palette.Tinted(edgeColour, colour), Palette.Tinted(lineColour, colour));
        var at = Moved(box, sink);
        if (!isIdle)
            Brush.Rect(canvas, Moved(at, edge + 5), radius, Palette.Shadow);
        Brush.Rect(canvas, Moved(at, edge), radius, edgeColour);
        if (kind.HasLine)
        {
            Brush.Rect(canvas, at, radius, face);
            Brush.Frame(canvas, at, radius, 4, lineColour);
            return;
        }

        if (!isIdle)
            Brush.Rect(canvas, at, radius, Palette.Mix(face, SKColors.White, 0.28f));
        var below = at;
        below.Top += isIdle ? 0 : 4;
        canvas.Save();
        canvas.ClipRect(below);
        if (isIdle)
            Brush.Rect(canvas, at, radius, face);
        else
            DrawBelowLight(canvas, at, radius, face);
        canvas.Restore();
    }

    /// <summary>How far the face, and all that lies on it, stands lower than at rest.</summary>
    public static float SinkOf(float lift) => lift < 0 ? -lift * 6 : -lift * 2;

    /// <summary>A panel or dialog: paper that lies, with its rim.</summary>
    public static void DrawPanel(SKCanvas canvas, SKRect box, float radius, SKColor face, SKColor rim, SKColor edge)
    {
        Brush.Rect(canvas, Moved(box, 14), radius, Palette.Shadow);
        Brush.Rect(canvas, Moved(box, 8), radius, edge);
        Brush.Rect(canvas, box, radius, face);
        Brush.Frame(canvas, box, radius, 4, rim);
    }

    public static SKRect Moved(SKRect box, float down) => new(box.Left, box.Top + down, box.Right, box.Bottom + down);

    private static void DrawFocus(SKCanvas canvas, SKRect box, float radius)
    {
        var ring = new SKRect(box.Left - 8, box.Top - 8, box.Right + 8, box.Bottom + 16);
        Brush.Rect(canvas, ring, radius + 8, Palette.Paper);
        Brush.Frame(canvas, ring, radius + 8, 6, Palette.FocusRing);
    }

    /// <summary>The face shows again 4 units below its upper border, following the same curve.</summary>
    private static void DrawBelowLight(SKCanvas canvas, SKRect box, float radius, SKColor face)
    {
        canvas.Save();
        var clip = new SKRoundRect(box, radius);
        canvas.ClipRoundRect(clip, SKClipOperation.Intersect, antialias: true);
        clip.Dispose();
        var lower = Moved(box, 4);
        lower.Bottom += radius;
        Brush.Rect(canvas, lower, radius, face);
        canvas.Restore();
    }

    private static SKColor FaceOf(PaperKind kind, float lift) => lift switch
    {
        < 0 => Palette.Mix(kind.Face, kind.Edge, 0.35f * -lift),
        > 0 when kind.HasLine => Palette.Mix(kind.Face, new SKColor(0xfffff1c9), lift),
        > 0 => Palette.Mix(kind.Face, SKColors.White, 0.14f * lift),
        _ => kind.Face,
    };
}
