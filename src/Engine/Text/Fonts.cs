using System.Runtime.InteropServices;
using SkiaSharp;

namespace Engine;

/// <summary>
/// The typefaces, and what each character looks like in them. All measures are shares of the text size, so that a text
/// is laid out by arithmetic alone. Used on the main thread.
/// </summary>
public static class Fonts
{
    private static readonly SKTypeface?[] Faces = new SKTypeface?[5];
    private static readonly Dictionary<int, Glyph>[] Known = [[], [], [], [], []];
    private static SKTypeface? _music;

    /// <summary>Clefs, rests, accidentals and notes.</summary>
    public static SKTypeface Music => _music ??= Load("NotoMusic-Regular.woff");

    public static SKTypeface Of(TextWeight weight) => Faces[(int)weight] ??= Load($"ZenMaruGothic-{weight}.ttf");

    /// <summary>A font without hinting and with parts of pixels, so that letters keep their distances at every size.</summary>
    public static SKFont Sized(SKTypeface face, float size) =>
        new(face, size) { Edging = SKFontEdging.Antialias, Subpixel = true, LinearMetrics = true, Hinting = SKFontHinting.None };

    internal static Glyph Find(int code, TextWeight weight)
    {
        ref var glyph = ref CollectionsMarshal.GetValueRefOrAddDefault(Known[(int)weight], code, out var isKnown);
        if (!isKnown)
            glyph = Look(code, weight);
        return glyph;
    }

    private static Glyph Look(int code, TextWeight weight)
    {
        var fit = GlyphFit.Of(code);
        using var font = Sized(Of(weight), 1000);
        if (!font.ContainsGlyph(code))
            font.Typeface = Music;
        // The computer's own fonts know rare characters of names; failing that, the text font draws its empty box.
        if (!font.ContainsGlyph(code))
            font.Typeface = SKFontManager.Default.MatchCharacter(code) ?? Of(weight);

        Span<ushort> glyph = [font.GetGlyph(code)];
        Span<float> width = [0];
        font.GetGlyphWidths(glyph, width, []);
        return new Glyph(font.Typeface, glyph[0], (MathF.Round(width[0]) / 1000 * fit.Scale) + fit.Room, fit);
    }

    private static SKTypeface Load(string file)
    {
        var path = Path.Combine(Folders.Content, "fonts", file);
        if (File.Exists(path) && SKTypeface.FromFile(path, 0) is { } face)
            return face;
        Log.Error($"font {path} is missing: run tools/Content");
        return SKTypeface.Default;
    }
}
