/*
 * Turns each line of the table into one recorded Skia picture of a single white glyph. Make opens
 * both fonts once and passes them with the words of each line to Draw, inside a bench.Try that
 * carries the line number. Draw picks the font by how the sign is written, fits the outline to the
 * asked size and writes the serialized recording.
 */
using System.Globalization;
using SkiaSharp;

namespace Workshop;

/// <summary>The signs of music as pictures, by the table content/signs.txt, which explains itself.</summary>
public sealed class Signs : Step
{
    private const string Table = "content/signs.txt";
    private const float StaffSpace = 40;

    public override string Name => "signs";

    public override string[] Inputs => [Table, Packages.LockFile, "Directory.Packages.props"];

    public override void Make(Bench bench)
    {
        // The music font is drawn for a staff as high as its letters: four spaces.
        using var music = FontOf(bench.Package(Fonts.Music, Fonts.MusicFile), 4 * StaffSpace);
        using var text = FontOf(bench.Package(Fonts.Text, Fonts.TextFile("900Black")), 2.62f * StaffSpace);
        foreach (var (number, line) in File.ReadLines(bench.Source(Table)).Index())
        {
            if (line.Length > 0 && line[0] != '#')
                bench.Try($"{Table}, line {number + 1}", () => Draw(bench, line.Split(' ', StringSplitOptions.RemoveEmptyEntries), music, text));
        }
    }

    private static void Draw(Bench bench, string[] words, SKFont music, SKFont text)
    {
        if (words is not [var path, var sign, var width, "x", var height, .. var middle] || middle.Length > 1)
            throw new InvalidDataException("write PATH SIGN WIDTH x HEIGHT, and perhaps the MIDDLE");
        var isCode = sign.StartsWith("U+", StringComparison.Ordinal);
        var font = isCode ? music : text;
        var glyph = font.GetGlyph(isCode ? int.Parse(sign[2..], NumberStyles.HexNumber) : char.ConvertToUtf32(sign, 0));
        using var outline = font.GetGlyphPath(glyph) ?? throw new InvalidDataException($"the font has no {sign}");
        var ink = outline.TightBounds;
        // Glyph 0 is what a font gives for a character it lacks. A blank glyph has no ink, and the
        // scale below would divide by its zero width.
        if (glyph == 0 || ink.IsEmpty)
            throw new InvalidDataException($"the font has no {sign}");

        var size = new SKSize(Number(width), Number(height));
        // Font y grows downwards, so a MIDDLE in staff spaces above the baseline is negated. With
        // ink from -100 to 20 and MIDDLE 0, reach is 100; a height of 50 then scales by 0.25 and
        // puts the baseline at 25, half way down.
        var centre = middle.Length == 0 ? ink.MidY : -Number(middle[0]) * StaffSpace;
        var reach = Math.Max(centre - ink.Top, ink.Bottom - centre);
        using var recorder = new SKPictureRecorder();
        var canvas = recorder.BeginRecording(new SKRect(0, 0, size.Width, size.Height));
        // Width and height scale separately, so the ink fills the width exactly. The translation,
        // though called later, acts on the points first and is in font units.
        canvas.Scale(size.Width / ink.Width, size.Height / (2 * reach));
        canvas.Translate(-ink.Left, reach - centre);
        using var white = new SKPaint { Color = SKColors.White, IsAntialias = true };
        canvas.DrawPath(outline, white);
        using var picture = recorder.EndRecording();
        using var recording = picture.Serialize();
        bench.Write($"resources/{path}.picture", recording.Span);
    }

    private static SKFont FontOf(string file, float size) =>
        new(SKTypeface.FromFile(file), size) { Hinting = SKFontHinting.None, Subpixel = true, LinearMetrics = true };

    private static float Number(string word) => float.Parse(word, CultureInfo.InvariantCulture);
}
