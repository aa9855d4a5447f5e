/*
 * Turns laid-out letters into drawable pieces once, in the constructor, so that Draw only has to
 * tint and paint them. Each visible letter becomes a Mark with its glyph, place and colour; Join
 * makes one blob of the marks of each colour, and Underline makes one path of lines or dots for
 * each colour. An outline adds a blob of the letters in all colours and the small gaps to fill.
 * Draw paints from back to front: rim, gaps, underlines, letters. The two static paints are shared
 * by all pictures, so colour and stroke width are set anew before use.
 */
using SkiaSharp;

namespace Engine;

/// <summary>The glyphs of a laid-out text, gathered by colour into as few pieces as possible and kept for drawing.</summary>
internal sealed class TextPicture
{
    private static readonly SKPaint Fill = new() { IsAntialias = true };

    private static readonly SKPaint Rim = new() { IsAntialias = true, Style = SKPaintStyle.Stroke, StrokeJoin = SKStrokeJoin.Round };

    private readonly List<(SKTextBlob Glyphs, SKColor Color)> _parts = [];
    private readonly List<(SKPath Shape, SKColor Color)> _lines = [];
    private readonly SKTextBlob? _whole;
    private readonly SKPath? _specks;
    private readonly TextOutline _outline;

    /// <summary>
    /// With 3 shown, the first three letters appear, and those readings whose At is 0, 1 or 2.
    /// Blank letters get no mark, but Underline still receives them, so a line runs on below a
    /// space.
    /// </summary>
    public TextPicture(List<Letter> letters, List<Letter> readings, TextStyle style, int shown)
    {
        var marks = letters.Take(Math.Max(0, shown)).Concat(readings.Where(letter => letter.At < shown))
            .Where(letter => !letter.IsBlank)
            .Select(letter => new Mark(letter, style))
            .ToList();
        foreach (var part in marks.GroupBy(mark => mark.Color))
        {
            if (Join(part) is { } glyphs)
                _parts.Add((glyphs, part.Key));
        }

        if (style.Outline is { } outline)
        {
            _outline = outline;
            _specks = SpecksIn(marks, outline);
            // The rim needs all colours in one blob, because it is painted before any letter and
            // so cannot cover a neighbour of another colour. A single colour reuses its blob.
            _whole = _parts.Count == 1 ? _parts[0].Glyphs : Join(marks);
        }

        Underline(letters.Take(Math.Max(0, shown)), style);
    }

    public void Draw(SKCanvas canvas, SKColor tint)
    {
        if (_whole != null)
        {
            Rim.Color = Fill.Color = Palette.Tinted(_outline.Color, tint);
            // A stroke lies half inside the glyph's edge, where the letter later covers it, so
            // twice the width leaves the full width outside.
            Rim.StrokeWidth = 2 * _outline.Width;
            if (_outline.Drop != 0)
                canvas.DrawText(_whole, 0, _outline.Drop, Rim);
            canvas.DrawText(_whole, 0, 0, Rim);
            // The thin stroke widens each filled gap by 0.75 on every side, which closes the seam
            // towards the rim.
            Rim.StrokeWidth = 1.5f;
            canvas.DrawPath(_specks, Rim);
            canvas.DrawPath(_specks, Fill);
        }

        foreach (var (shape, color) in _lines)
        {
            Fill.Color = Palette.Tinted(color, tint);
            canvas.DrawPath(shape, Fill);
        }

        foreach (var (glyphs, color) in _parts)
        {
            Fill.Color = Palette.Tinted(color, tint);
            canvas.DrawText(glyphs, 0, 0, Fill);
        }
    }

    /// <summary>
    /// The gaps that a rim leaves in and between letters and that are smaller than any letter with its rim:
    /// what is seen through them looks like dirt, so they are filled.
    /// </summary>
    private static SKPath SpecksIn(List<Mark> marks, TextOutline outline)
    {
        using var shapes = new SKPathBuilder();
        foreach (var mark in marks)
        {
            using var font = Fonts.Sized(mark.Glyph.Face, mark.Size);
            using var shape = font.GetGlyphPath(mark.Glyph.Id);
            if (shape != null)
                shapes.AddPath(shape, mark.At.X, mark.At.Y, SKPathAddMode.Append);
        }

        using var letters = shapes.Detach();
        Rim.StrokeWidth = 2 * outline.Width;
        // The stroke becomes an area of its own; joined with the letters and their dropped copy,
        // it leaves only outer edges and enclosed gaps as contours.
        using var rim = Rim.GetFillPath(letters);
        using var full = rim.Op(letters, SKPathOp.Union) ?? new SKPath(rim);
        using var below = new SKPath(full);
        below.Transform(SKMatrix.CreateTranslation(0, outline.Drop));
        using var all = full.Op(below, SKPathOp.Union) ?? new SKPath(full);
        using var measure = new SKPathMeasure(all);
        using var specks = new SKPathBuilder();
        do
        {
            using var edge = measure.GetSegment(0, measure.Length, true);
            // Both sides must be below the limit: at width 4 a gap of 9 by 6 is filled, one of 11
            // by 2 stays open.
            if (edge != null && Math.Max(edge.Bounds.Width, edge.Bounds.Height) < 2.5f * outline.Width)
                specks.AddPath(edge, SKPathAddMode.Append);
        }
        while (measure.NextContour());
        return specks.Detach();
    }

    /// <summary>
    /// Returns null when there are no marks, which leaves out the colour or the whole rim.
    /// </summary>
    private static SKTextBlob? Join(IEnumerable<Mark> marks)
    {
        using var builder = new SKTextBlobBuilder();
        // A run has a single font, so marks that differ in face, size, slant or added boldness
        // need separate runs.
        foreach (var run in marks.GroupBy(mark => (mark.Glyph.Face, mark.Size, mark.IsSlanted, mark.Glyph.Fit.IsBolder)))
        {
            using var font = Fonts.Sized(run.Key.Face, run.Key.Size);
            font.SkewX = run.Key.IsSlanted ? -0.2f : 0;
            font.Embolden = run.Key.IsBolder;
            builder.AddPositionedRun(run.Select(mark => mark.Glyph.Id).ToArray(), font, run.Select(mark => mark.At).ToArray());
        }

        return builder.Build();
    }

    /// <summary>Lines below underlined letters, dots below links; each runs on as long as its letters do.</summary>
    private void Underline(IEnumerable<Letter> letters, TextStyle style)
    {
        var dots = style.Link?.Dots;
        var lined = letters.Where(letter => letter.Code != '\n' && (letter.Ink.IsUnderlined || (letter.Ink.Link != null && dots != null)));
        // Links take the dot colour if the style has one; otherwise the letter's own ink goes
        // before the style's colour.
        foreach (var color in lined.GroupBy(letter => letter.Ink.Link != null && dots != null ? dots.Value : letter.Ink.Color ?? style.Color))
        {
            using var shape = new SKPathBuilder();
            foreach (var letter in color)
            {
                if (letter.Ink.Link != null && dots != null)
                    AddDots(shape, letter);
                else
                    shape.AddRect(new SKRect(letter.X, letter.Y + (0.16f * letter.Size), letter.X + letter.Width, letter.Y + (0.22f * letter.Size)));
            }

            _lines.Add((shape.Detach(), color.Key));
        }
    }

    /// <summary>The dots stand in a grid of the whole line, so that those of one letter go on below the next.</summary>
    private static void AddDots(SKPathBuilder shape, Letter letter)
    {
        // At size 50 the step is 14: a letter from 20 to 50 gets dots at 28 and 42, and the next
        // letter of that size starts at 56.
        var step = 0.28f * letter.Size;
        for (var x = MathF.Ceiling(letter.X / step) * step; x < letter.X + letter.Width; x += step)
            shape.AddCircle(x, letter.Y + (0.32f * letter.Size), 0.07f * letter.Size);
    }

    private readonly record struct Mark(Glyph Glyph, float Size, SKPoint At, SKColor Color, bool IsSlanted)
    {
        public Mark(Letter letter, TextStyle style)
            : this(Fonts.Find(letter.Code, letter.Ink.Weight), letter.Size, default, letter.Ink.Color ?? style.Color, letter.Ink.IsSlanted)
        {
            // The offsets count in the letter's full size, so the place must be worked out before
            // Size is scaled to fit.
            At = new SKPoint(letter.X + (Glyph.Fit.Right * Size), letter.Y + (Glyph.Fit.Lower * Size));
            Size *= Glyph.Fit.Scale;
            // A colour given to the letter itself wins over the link colour.
            if (letter.Ink.Link != null && letter.Ink.Color == null && style.Link is { } link)
                Color = link.Text;
        }
    }
}
