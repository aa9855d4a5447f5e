namespace Engine;

/// <summary>Parts a text into lines: at phrases first, between words next, anywhere only when there is no other way.</summary>
internal static class LineBreaker
{
    /// <param name="torn">How many lines end within a phrase.</param>
    public static List<TextLine> Break(ReadOnlySpan<Chunk> chunks, float width, out int torn)
    {
        var lines = new List<TextLine>();
        torn = 0;
        for (var first = 0; first < chunks.Length;)
        {
            var end = EndOfLine(chunks, first, width, ref torn);
            lines.Add(new TextLine(first, end));
            first = end;
        }

        return lines;
    }

    /// <summary>The narrowest width that needs no more lines and tears no more phrases: lines of a centred text become alike.</summary>
    public static List<TextLine> Balance(ReadOnlySpan<Chunk> chunks, float width)
    {
        var best = Break(chunks, width, out var torn);
        var (low, high) = (width / 2, width);
        for (var step = 0; step < 7 && best.Count > 1; step++)
        {
            var middle = (low + high) / 2;
            var lines = Break(chunks, middle, out var tornThere);
            if (lines.Count <= best.Count && tornThere <= torn)
                (best, high) = (lines, middle);
            else
                low = middle;
        }

        return best;
    }

    private static int EndOfLine(ReadOnlySpan<Chunk> chunks, int first, float width, ref int torn)
    {
        var (phrase, word, anywhere) = (0, 0, 0);
        var (phraseWidth, wordWidth, x) = (0f, 0f, 0f);
        var at = first;
        for (; at < chunks.Length; at++)
        {
            ref readonly var chunk = ref chunks[at];
            // spaces may hang over the end
            if (!chunk.IsSpace && x + chunk.Width > width + 0.01f && at > first)
                break;
            x += chunk.Width;
            switch (chunk.After)
            {
                case BreakKind.Line:
                    return at + 1;
                case BreakKind.Phrase:
                    (phrase, phraseWidth) = (at + 1, x);
                    break;
                case BreakKind.Word:
                    (word, wordWidth) = (at + 1, x);
                    break;
                case BreakKind.Anywhere:
                    anywhere = at + 1;
                    break;
            }
        }

        if (at == chunks.Length)
            return at;
        if (phrase > 0 && (phraseWidth > width * 0.45f || FitsOneLine(chunks, phrase, width)))
            return phrase;
        torn++;
        if (word > 0 && wordWidth > width * 0.45f)
            return word;
        var last = Math.Max(anywhere, Math.Max(word, phrase));
        return last > 0 ? last : at;
    }

    /// <summary>Whether the phrase that begins here would find room on a line of its own.</summary>
    private static bool FitsOneLine(ReadOnlySpan<Chunk> chunks, int first, float width)
    {
        var x = 0f;
        for (var at = first; at < chunks.Length && x <= width; at++)
        {
            if (!chunks[at].IsSpace)
                x += chunks[at].Width;
            if (chunks[at].After >= BreakKind.Phrase)
                break;
        }

        return x <= width;
    }
}
