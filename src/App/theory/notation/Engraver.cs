using Engine;
using QuenteralMusicalScore;
using SkiaSharp;

/// <summary>
/// Draws the parts of written music. Every size follows from the gap between two staff lines; x goes right, y goes down,
/// and a note's place is the middle of its head.
/// </summary>
public static class Engraver
{
    /// <summary>How far a stem stands beside the middle of its head, in gaps.</summary>
    public const float StemAside = 0.57f;

    /// <summary>Usual length of a stem, in gaps.</summary>
    public const float StemLength = 3.4f;

    public static readonly SKColor Ink = new(0xff1c1a1d), LineColour = new(0xff5b5257);

    private const int Sharp = 0x266f, Flat = 0x266d, Natural = 0x266e, DoubleSharp = 0x1d12a, DoubleFlat = 0x1d12b, TrebleClef = 0x1d11e, BassClef = 0x1d122;
    private const float GlyphSize = 100;

    // Drawn for a gap of 1: turned ellipses, the open ones with a hole.
    private static readonly SKPath Filled = Ellipses((0.66f, 0.47f, -20));
    private static readonly SKPath Half = Ellipses((0.66f, 0.47f, -20), (0.52f, 0.24f, -32));
    private static readonly SKPath Whole = Ellipses((0.88f, 0.5f, 0), (0.46f, 0.33f, 55));

    // From the end of an upward stem.
    private static readonly SKPath Flag = SKPath.ParseSvgPathData("M-.06,0C.08,1.05 1.6,1.4 .98,3C1.16,2.1 .5,1.55 -.06,1.35Z");
    private static readonly SKPath ShortFlag = SKPath.ParseSvgPathData("M-.06,0C.1,.75 1.35,.95 1,2.05C1,1.4 .4,1.05 -.06,.95Z");

    private static readonly Dictionary<int, SKPath> Glyphs = [];

    /// <summary>Five lines about the middle one.</summary>
    public static void Lines(SKCanvas canvas, float fromX, float toX, float middle, float gap)
    {
        for (var line = -2; line <= 2; line++)
            Level(canvas, fromX, toX, middle + (line * gap), 0.09f * gap, LineColour);
    }

    public static void Clef(SKCanvas canvas, ClefType clef, float x, float middle, float gap) =>
        Glyph(canvas, clef == ClefType.FClef ? BassClef : TrebleClef, x, middle + ((clef == ClefType.FClef ? 1.56f : 2) * gap), 4 * gap, Ink, isRight: false);

    public static void Head(SKCanvas canvas, MusicNoteType value, float x, float y, float gap, SKColor colour) =>
        Shape(canvas, value switch { MusicNoteType.oneMinutesNote => Whole, MusicNoteType.twoMinutesNote => Half, _ => Filled }, x, y, gap, gap, colour);

    /// <summary>Short lines for a note above or below the staff, up to its head.</summary>
    /// <param name="step">Steps of the note above the middle line.</param>
    public static void LedgerLines(SKCanvas canvas, int step, float x, float middle, float gap, SKColor colour, float halfLength = 1.05f)
    {
        for (var line = 6; line <= Math.Abs(step); line += 2)
        {
            var y = middle - (Math.Sign(step) * line * gap / 2);
            Level(canvas, x - (halfLength * gap), x + (halfLength * gap), y, 0.11f * gap, colour);
        }
    }

    /// <summary>A stem between two heights, with the flags of its value at the end.</summary>
    public static void Stem(SKCanvas canvas, MusicNoteType value, float x, float fromY, float toY, float gap, SKColor colour)
    {
        Brush.Line(canvas, x, fromY, x, toY, 0.13f * gap, colour, round: true);
        var way = toY < fromY ? gap : -gap;
        var flags = MusicNoteTypeInfo.flagCount(value);
        for (var flag = 0; flag < flags; flag++)
            Shape(canvas, flags > 1 ? ShortFlag : Flag, x, toY + (flag * 0.85f * way), gap, way, colour);
    }

    /// <summary>A beam between the ends of two stems; its thickness lies on the side of the heads.</summary>
    public static void Beam(SKCanvas canvas, SKPoint from, SKPoint to, bool isUp, float gap, SKColor colour)
    {
        var thickness = (isUp ? 0.48f : -0.48f) * gap;
        using var builder = new SKPathBuilder();
        builder.MoveTo(from.X - (0.065f * gap), from.Y);
        builder.LineTo(to.X + (0.065f * gap), to.Y);
        builder.LineTo(to.X + (0.065f * gap), to.Y + thickness);
        builder.LineTo(from.X - (0.065f * gap), from.Y + thickness);
        builder.Close();
        using var beam = builder.Detach();
        Brush.Path(canvas, beam, colour);
    }

    /// <summary>Behind the head; a note on a line has its dot in the space above.</summary>
    public static void Dot(SKCanvas canvas, int step, float x, float middle, float gap, SKColor colour) =>
        Brush.Circle(canvas, x + (1.21f * gap), middle - ((int.IsOddInteger(step) ? step : step + 1) * gap / 2), 0.22f * gap, colour);

    /// <summary>A sign whose right end stands at x, for a note at this height.</summary>
    public static void Sign(SKCanvas canvas, AccidentalType sign, float x, float y, float gap, SKColor colour) =>
        Sign(canvas, sign, x, y, gap, colour, isRight: true);

    /// <summary>The signs behind the clef.</summary>
    public static void KeySignature(SKCanvas canvas, KeySignatureType key, ClefType clef, float x, float middle, float gap)
    {
        var signs = KeySignatureInformation.accidentals(key, clef);
        for (var i = 0; i < KeySignatureInformation.accidentalCount(key); i++)
        {
            Sign(canvas, signs[i].accidental, x, middle - ((signs[i].location - 4) * gap / 2), gap, Ink, isRight: false);
            x += WidthOfSign(key) * gap;
        }
    }

    /// <summary>Room that the signs behind the clef take, in gaps.</summary>
    public static float WidthOfSigns(KeySignatureType key) => KeySignatureInformation.accidentalCount(key) * WidthOfSign(key);

    private static float WidthOfSign(KeySignatureType key) => key > 0 ? 1.28f : 1;

    /// <summary>A level line on whole pixels: between two of them it would be a blur.</summary>
    private static void Level(SKCanvas canvas, float fromX, float toX, float y, float width, SKColor colour)
    {
        var view = canvas.TotalMatrix;
        if (view.SkewX != 0 || view.SkewY != 0 || view.ScaleY == 0)
        {
            Brush.Line(canvas, fromX, y, toX, y, width, colour);
            return;
        }

        var pixels = MathF.Max(1, MathF.Round(width * MathF.Abs(view.ScaleY)));
        var top = MathF.Round((y * view.ScaleY) + view.TransY - (pixels / 2));
        var (edge, other) = ((top - view.TransY) / view.ScaleY, (top + pixels - view.TransY) / view.ScaleY);
        Brush.Rect(canvas, new(fromX, MathF.Min(edge, other), toX, MathF.Max(edge, other)), 0, colour);
    }

    private static void Sign(SKCanvas canvas, AccidentalType sign, float x, float y, float gap, SKColor colour, bool isRight)
    {
        var (code, size, baseLine) = sign switch
        {
            AccidentalType.sharp => (Sharp, 3.4f, 0.62f),
            AccidentalType.flat => (Flat, 4.2f, 0.52f),
            AccidentalType.doubleSharp => (DoubleSharp, 4f, 0f),
            AccidentalType.doubleFlat => (DoubleFlat, 4f, 0f),
            _ => (Natural, 4.2f, 0.42f),
        };
        Glyph(canvas, code, x, y + (baseLine * gap), size * gap, colour, isRight);
    }

    private static void Glyph(SKCanvas canvas, int code, float x, float baseLine, float size, SKColor colour, bool isRight)
    {
        if (!Glyphs.TryGetValue(code, out var path))
        {
            using var font = Fonts.Sized(Fonts.Music, GlyphSize);
            Glyphs[code] = path = font.GetGlyphPath(font.GetGlyph(code)) ?? new SKPath();
        }

        var scale = size / GlyphSize;
        Shape(canvas, path, x - (isRight ? path.Bounds.Right * scale : 0), baseLine, scale, scale, colour);
    }

    private static void Shape(SKCanvas canvas, SKPath path, float x, float y, float scaleX, float scaleY, SKColor colour)
    {
        canvas.Save();
        canvas.Translate(x, y);
        canvas.Scale(scaleX, scaleY);
        Brush.Path(canvas, path, colour);
        canvas.Restore();
    }

    private static SKPath Ellipses(params ReadOnlySpan<(float HalfWidth, float HalfHeight, float Turn)> ellipses)
    {
        using var builder = new SKPathBuilder { FillType = SKPathFillType.EvenOdd };
        foreach (var (halfWidth, halfHeight, turn) in ellipses)
        {
            using var one = new SKPathBuilder();
            one.AddOval(new(-halfWidth, -halfHeight, halfWidth, halfHeight), SKPathDirection.Clockwise);
            using var path = one.Detach();
            builder.AddPath(path, SKMatrix.CreateRotationDegrees(turn), SKPathAddMode.Append);
        }

        return builder.Detach();
    }
}
