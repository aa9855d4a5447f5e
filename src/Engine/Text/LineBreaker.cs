namespace Engine;

/// <summary>
/// Parts a text into lines. Of all ways it takes the cheapest: each line costs something, so does the room it leaves free,
/// and so does an end where a reader would not pause.
/// </summary>
internal static class LineBreaker
{
    /// <summary>What an end of each <see cref="BreakKind"/> costs, in lines.</summary>
    private static readonly float[] EndCosts = [50, 4, 1, 0.2f, 0.08f, 0, 0];

    /// <param name="isBalanced">Also counts the room that the last line leaves, as centred texts want it.</param>
    public static List<TextLine> Break(ReadOnlySpan<Chunk> chunks, float width, bool isBalanced)
    {
        if (!float.IsFinite(width))
            return OwnLines(chunks);
        // the cheapest way from each chunk to the end of the text, and where its first line ends
        var costs = new float[chunks.Length + 1];
        var ends = new int[chunks.Length];
        for (var first = chunks.Length - 1; first >= 0; first--)
        {
            costs[first] = float.PositiveInfinity;
            var (x, seen) = (0f, 0f);
            for (var at = first; at < chunks.Length; at++)
            {
                ref readonly var chunk = ref chunks[at];
                x += chunk.Width;
                if (!chunk.IsSpace)
                    seen = x;
                if (seen > width + 0.01f && at > first)
                    break;
                var isEnd = chunk.After == BreakKind.Line || at == chunks.Length - 1;
                var free = Math.Max(0, 1 - (seen / width));
                var cost = 1 + (free * free * (isEnd && !isBalanced ? 0.25f : 1)) + (isEnd ? 0 : EndCosts[(int)chunk.After]) + costs[at + 1];
                if (cost < costs[first])
                    (costs[first], ends[first]) = (cost, at + 1);
                if (isEnd)
                    break;
            }
        }

        var lines = new List<TextLine>();
        for (var first = 0; first < chunks.Length; first = ends[first])
            lines.Add(new TextLine(first, ends[first]));
        return lines;
    }

    private static List<TextLine> OwnLines(ReadOnlySpan<Chunk> chunks)
    {
        var lines = new List<TextLine>();
        var first = 0;
        for (var at = 0; at < chunks.Length; at++)
        {
            if (chunks[at].After != BreakKind.Line && at < chunks.Length - 1)
                continue;
            lines.Add(new TextLine(first, at + 1));
            first = at + 1;
        }

        return lines;
    }
}
