using System.Runtime.InteropServices;

namespace Engine;

/// <summary>How a text is set: letters are measured, lines parted, and everything is given its place.</summary>
public sealed partial class TextBlock
{
    /// <summary>From the middle of a line to its base line, as shares of the text size; lower where readings stand above.</summary>
    private const float BaseBelowMiddle = 0.44f, BaseBelowMiddleWithReadings = 0.66f;

    private const float ReadingSize = 0.5f, ReadingRaise = 0.98f;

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
        _size = _style.Size * shrink;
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
                width = WidthOf(_readings[above].Text, ReadingSize * (end > first ? _letters[first].Size : _size));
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
            size = _size;
        var distance = _style.LineDistance ?? (hasReadings ? 1.8f : 1.4f);
        // readings push their line down, but never out of a narrow distance
        var above = (distance / 2) + (hasReadings ? Math.Min(BaseBelowMiddleWithReadings, (distance / 2) - 0.06f) : BaseBelowMiddle);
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
        var word = chunk.End > chunk.First ? _letters[chunk.First] : new Letter(chunk.First, 0, ' ', new Ink(_size, _style.Weight)) { Size = _size };
        var size = word.Size * ReadingSize;
        x += (chunk.Width - WidthOf(text, size)) / 2;
        foreach (var rune in text.EnumerateRunes())
        {
            // its place is the number of the word's first letter, with which it is shown
            var letter = new Letter(chunk.First, 0, rune.Value, word.Ink with { Weight = TextWeight.Bold })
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
