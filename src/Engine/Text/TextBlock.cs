using System.Runtime.InteropServices;
using SkiaSharp;

namespace Engine;

/// <summary>
/// A text, laid out once: lines, readings above words, and where each character stands.
/// Measured from its upper left corner, x right, y down. See <see cref="Markup"/> for the tags.
/// </summary>
public sealed class TextBlock
{
    /// <summary>From the middle of a line to its base line, as shares of the text size; lower where readings stand above.</summary>
    private const float BaseBelowMiddle = 0.44f, BaseBelowMiddleWithReadings = 0.66f;

    private const float ReadingSize = 0.5f, ReadingRaise = 0.98f;

    private readonly TextStyle _style;
    private readonly List<Letter> _letters;
    private readonly List<Reading> _readings;
    private readonly List<Letter> _readingLetters = [];
    private readonly List<Chunk> _chunks = [];
    private readonly List<(float Top, float Bottom)> _lines = [];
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
        var letters = CollectionsMarshal.AsSpan(_letters);
        for (var i = 0; i < letters.Length; i++)
        {
            ref var letter = ref letters[i];
            if (rawIndex < letter.At + letter.Length)
                return BoxOf(letter, rawIndex >= letter.At ? letter.Width : 0);
        }

        return letters is [.., var last] ? BoxOf(last with { X = last.X + last.Width }, 0) : new SKRect(0, 0, 0, Height);
    }

    /// <summary>The place in the raw text before which a caret would stand after a tap here.</summary>
    public int IndexAt(float x, float y)
    {
        var line = Math.Max(0, _lines.FindIndex(line => y < line.Bottom));
        if (y >= Height)
            line = _lines.Count - 1;
        var end = 0;
        foreach (ref readonly var letter in CollectionsMarshal.AsSpan(_letters))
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
        foreach (ref readonly var letter in CollectionsMarshal.AsSpan(_letters))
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

    private static float WidthOf(string reading, float size)
    {
        var width = 0f;
        foreach (var rune in reading.EnumerateRunes())
            width += Fonts.Find(rune.Value, TextWeight.Bold).Width * size;
        return width;
    }

    /// <summary>Gives the letters their sizes and widths, and joins what no line break may part.</summary>
    private void Measure(float shrink)
    {
        foreach (ref var letter in Letters)
        {
            letter.Size = letter.Ink.Size * shrink;
            letter.Width = letter.Code == '\n' ? 0 : Fonts.Find(letter.Code, letter.Ink.Weight).Width * letter.Size;
        }

        _chunks.Clear();
        var reading = 0;
        for (var first = 0; first < _letters.Count || reading < _readings.Count;)
        {
            var end = first + 1;
            var width = 0f;
            var above = -1;
            if (reading < _readings.Count && _readings[reading].First == first)
            {
                above = reading++;
                end = _readings[above].End;
                width = WidthOf(_readings[above].Text, ReadingSize * (end > first ? _letters[first].Size : _style.Size * shrink));
            }

            _chunks.Add(new Chunk(first, end, above, Math.Max(width, WidthOf(first, end)), end == first + 1 && _letters[first].IsBlank, BreakAfter(first, end)));
            first = end;
        }
    }

    private float WidthOf(int first, int end)
    {
        var width = 0f;
        foreach (ref readonly var letter in Letters[first..end])
            width += letter.Width;
        return width;
    }

    private BreakKind BreakAfter(int first, int end)
    {
        if (end == first || end == _letters.Count)
            return BreakKind.Never;
        var kind = LineRules.Between(_letters[end - 1].Code, _letters[end].Code);
        return kind == BreakKind.Phrase && end > 1 && LineRules.PauseAfter(_letters[end - 2].Code) is var pause and not BreakKind.Never ? pause : kind;
    }

    private List<TextLine> Lines(float width) => LineBreaker.Break(CollectionsMarshal.AsSpan(_chunks), width, IsCentered);

    private bool IsCentered => (int)_style.Align % 3 == 1;

    /// <summary>The factor at which the text fits. It tears phrases only where even the smallest text would.</summary>
    private float ShrinkToFit(float width, float height, bool wrap, float least)
    {
        if (least >= 1)
            return 1;
        var torn = TornIn(Lines(wrap ? width / least : float.PositiveInfinity));
        if (Fits(1))
            return 1;
        var (low, high) = (least, 1f);
        for (var step = 0; step < 8; step++)
        {
            var middle = (low + high) / 2;
            (low, high) = Fits(middle) ? (middle, high) : (low, middle);
        }

        return low;

        bool Fits(float shrink)
        {
            var lines = Lines(wrap ? width / shrink : float.PositiveInfinity);
            var tall = lines.Select((line, i) => HeightOf(line, i == 0)).Sum(line => line.Above + line.Below);
            return TornIn(lines) <= torn && WidestOf(lines) <= (width / shrink) + 0.01f && tall <= (height / shrink) + 0.01f;
        }
    }

    /// <summary>How many lines end within a phrase.</summary>
    private int TornIn(List<TextLine> lines) => lines.Count(line => line.End < _chunks.Count && _chunks[line.End - 1].After < BreakKind.Phrase);

    private float WidestOf(List<TextLine> lines) => lines.Select(WidthOf).DefaultIfEmpty().Max();

    /// <summary>Spaces at its end do not count.</summary>
    private float WidthOf(TextLine line)
    {
        var (width, widthToLetter) = (0f, 0f);
        for (var i = line.First; i < line.End; i++)
        {
            width += _chunks[i].Width;
            if (!_chunks[i].IsSpace)
                widthToLetter = width;
        }

        return widthToLetter;
    }

    /// <summary>
    /// The room above and below the base line. Lines keep one distance wherever the text has readings;
    /// only the first one takes no room for readings that it does not have.
    /// </summary>
    private (float Above, float Below) HeightOf(TextLine line, bool isFirst)
    {
        var size = 0f;
        var hasReadings = !isFirst && _readings.Count > 0;
        for (var i = line.First; i < line.End; i++)
        {
            hasReadings |= _chunks[i].Reading >= 0;
            foreach (ref readonly var letter in Letters[_chunks[i].First.._chunks[i].End])
            {
                if (letter.Code != '\n' || line.End == line.First + 1)
                    size = Math.Max(size, letter.Size);
            }
        }

        if (size == 0)
            size = _style.Size;
        var distance = _style.LineDistance ?? (hasReadings ? 1.8f : 1.4f);
        var above = (distance / 2) + (hasReadings ? BaseBelowMiddleWithReadings : BaseBelowMiddle);
        return (above * size, (distance - above) * size);
    }

    private void Place(List<TextLine> lines)
    {
        Width = WidestOf(lines);
        foreach (var line in lines)
        {
            var (above, below) = HeightOf(line, line.First == 0);
            PlaceLine(line, (Width - WidthOf(line)) * Share((int)_style.Align % 3), Height + above);
            _lines.Add((Height, Height + above + below));
            Height += above + below;
        }
    }

    private void PlaceLine(TextLine line, float x, float baseLine)
    {
        if (IsCentered)
            x += OpticalShift(line);
        // all readings of a line stand at one height, whatever the sizes of their words
        var raise = 0f;
        for (var i = line.First; i < line.End; i++)
        {
            if (_chunks[i].Reading >= 0 && _chunks[i].End > _chunks[i].First)
                raise = Math.Max(raise, _letters[_chunks[i].First].Size * ReadingRaise);
        }

        for (var i = line.First; i < line.End; i++)
        {
            var chunk = _chunks[i];
            var at = x + ((chunk.Width - WidthOf(chunk.First, chunk.End)) / 2);
            foreach (ref var letter in Letters[chunk.First..chunk.End])
            {
                (letter.X, letter.Y, letter.Line) = (at, baseLine, _lines.Count);
                at += letter.Width;
            }

            if (chunk.Reading >= 0)
                PlaceReading(chunk, x, baseLine - raise);
            x += chunk.Width;
        }
    }

    private void PlaceReading(Chunk chunk, float x, float baseLine)
    {
        var text = _readings[chunk.Reading].Text;
        var word = chunk.End > chunk.First ? _letters[chunk.First] : new Letter(chunk.First, 0, ' ', new Ink(_style.Size, _style.Weight)) { Size = _style.Size };
        var size = word.Size * ReadingSize;
        x += (chunk.Width - WidthOf(text, size)) / 2;
        foreach (var rune in text.EnumerateRunes())
        {
            // its place is the number of the word's first letter, with which it is shown
            var letter = new Letter(chunk.First, 0, rune.Value, word.Ink with { Weight = TextWeight.Bold, IsUnderlined = false, Link = null })
            {
                X = x,
                Y = baseLine,
                Size = size,
                Width = Fonts.Find(rune.Value, TextWeight.Bold).Width * size,
            };
            _readingLetters.Add(letter);
            x += letter.Width;
        }
    }

    /// <summary>Brackets and full stops are half empty; a centred line is centred by what one sees of it.</summary>
    private float OpticalShift(TextLine line)
    {
        var shift = 0f;
        var end = line.End;
        while (end > line.First && _chunks[end - 1].IsSpace)
            end--;
        if (end > line.First && _chunks[line.First] is { Reading: < 0 } first && LineRules.LeavesLeftHalfFree(_letters[first.First].Code))
            shift -= _letters[first.First].Size / 4;
        if (end > line.First && _chunks[end - 1] is { Reading: < 0 } last && LineRules.LeavesRightHalfFree(_letters[last.First].Code))
            shift += _letters[last.First].Size / 4;
        return shift;
    }
}
