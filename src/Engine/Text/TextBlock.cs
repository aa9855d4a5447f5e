using System.Runtime.InteropServices;
using SkiaSharp;

namespace Engine;

/// <summary>
/// A text, laid out once: lines, readings above words, and where each character stands.
/// Measured from its upper left corner, x right, y down. See <see cref="Markup"/> for the tags.
/// This file has what others see of it, <c>TextBlock.Setting.cs</c> how it is set.
/// </summary>
public sealed partial class TextBlock
{
    private readonly TextStyle _style;
    private readonly List<Letter> _letters;
    private readonly List<Reading> _readings;
    private readonly List<Letter> _readingLetters = [];
    private readonly List<Chunk> _chunks = [];
    private readonly List<(float Top, float Bottom)> _lines = [];
    private float _size;
    private TextPicture? _picture;

    /// <param name="width">Lines are broken at this width.</param>
    /// <param name="wrap">False keeps one line, so that only shrinking can make it fit.</param>
    /// <param name="leastSize">The text may shrink down to this size to fit into width and height.</param>
    /// <param name="isPlain">Shows tags and brackets as they are.</param>
    public TextBlock(
        string text, TextStyle style, float width = float.PositiveInfinity, float height = float.PositiveInfinity, bool wrap = true, float leastSize = float.PositiveInfinity, bool isPlain = false)
    {
        _style = style;
        var markup = Markup.Read(text, new Ink(style.Size, style.Weight), isPlain);
        (_letters, _readings) = (markup.Letters, markup.Readings);
        Measure(1);
        NaturalWidth = WidestOf(Lines(float.PositiveInfinity));
        if (ShrinkToFit(width, height, wrap, leastSize / style.Size) is var shrink and < 1)
            Measure(shrink);
        Place(Lines(wrap ? width : float.PositiveInfinity));
    }

    /// <summary>The widest line, and all lines together.</summary>
    public float Width { get; private set; }

    public float Height { get; private set; }

    /// <summary>The width that the text would take if only its own line breaks counted.</summary>
    public float NaturalWidth { get; }

    public int LineCount => _lines.Count;

    /// <summary>How many characters there are to see, tags and readings left out.</summary>
    public int CharacterCount => _letters.Count;

    /// <summary>How many of them are shown; a text that appears letter by letter counts this up. A reading comes with its word.</summary>
    public int Shown
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            _picture = null;
        }
    } = int.MaxValue;

    /// <summary>
    /// The box of the character at a place in the raw text. Within a tag, and behind the text, it is the empty box where the next one would stand.
    /// </summary>
    public SKRect BoxOf(int rawIndex)
    {
        foreach (ref readonly var letter in Letters)
        {
            if (rawIndex < letter.At + letter.Length)
                return BoxOf(letter, rawIndex >= letter.At ? letter.Width : 0);
        }

        return Letters is [.., var last] ? BoxOf(last with { X = last.X + last.Width }, 0) : new SKRect(0, 0, 0, Height);
    }

    /// <summary>The place in the raw text before which a caret would stand after a tap here.</summary>
    public int IndexAt(float x, float y)
    {
        var line = Math.Max(0, _lines.FindIndex(line => y < line.Bottom));
        if (y >= Height)
            line = _lines.Count - 1;
        var end = 0;
        foreach (ref readonly var letter in Letters)
        {
            if (letter.Line > line)
                break;
            if (letter.Line == line && x < letter.X + (letter.Width / 2))
                return letter.At;
            end = letter.Code == '\n' ? letter.At : letter.At + letter.Length;
        }

        return end;
    }

    /// <summary>The id of the link here, or nothing. A link is as high as its line, so that a child can hit it.</summary>
    public string? LinkAt(float x, float y)
    {
        foreach (ref readonly var letter in Letters)
        {
            var (top, bottom) = _lines[letter.Line];
            if (letter.Ink.Link != null && x >= letter.X && x < letter.X + letter.Width && y >= top && y < bottom)
                return letter.Ink.Link;
        }

        return null;
    }

    /// <summary>Draws with the upper left corner at the canvas's origin. The tint multiplies all colours.</summary>
    public void Draw(SKCanvas canvas, SKColor tint) => (_picture ??= new TextPicture(_letters, _readingLetters, _style, Shown)).Draw(canvas, tint);

    /// <summary>How far a box of this size is to be moved for the text to stand in it as its style says.</summary>
    public SKPoint CornerIn(float width, float height) =>
        new((width - Width) * Share((int)_style.Align % 3), (height - Height) * Share((int)_style.Align / 3));

    private static float Share(int third) => third / 2f;

    private static SKRect BoxOf(in Letter letter, float width) =>
        new(letter.X, letter.Y - (0.88f * letter.Size), letter.X + width, letter.Y + (0.12f * letter.Size));

    private Span<Letter> Letters => CollectionsMarshal.AsSpan(_letters);
}
