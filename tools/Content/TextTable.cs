/*
 * Parses a small text format into column names and rows of boxed integers or strings. Read takes
 * the first line with cells as the names and expands each later one through its local Rows, which
 * asks Span whether a cell is a number, a range or text. Anything malformed throws
 * InvalidDataException.
 */
using System.Globalization;

namespace Workshop;

/// <summary>
/// A table that a person can read and mend: names of columns, then rows, all parted by spaces; "#" begins a remark.
/// Cells like 1-14 stand for a row each, and several of them in one row rise together.
/// </summary>
public sealed class TextTable
{
    private const StringSplitOptions Words = StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries;

    private TextTable(string[] columns, IReadOnlyList<object[]> rows) => (Columns, Rows) = (columns, rows);

    public string[] Columns { get; }

    /// <summary>Whole numbers are numbers, everything else is text.</summary>
    public IReadOnlyList<object[]> Rows { get; }

    public static TextTable Read(string text)
    {
        string[]? columns = null;
        var rows = new List<object[]>();
        foreach (var (line, number) in text.ReplaceLineEndings("\n").Split('\n').Select((line, at) => (line, at + 1)))
        {
            // Whatever follows "#" is cut off anywhere in a line, so no cell can contain one. Line
            // numbers still count remarks and blank lines.
            var cells = line.Split('#')[0].Split((char[]?)null, Words);
            if (cells.Length == 0)
                continue;
            if (columns == null)
                columns = cells;
            else if (cells.Length != columns.Length)
                throw new InvalidDataException($"line {number} has {cells.Length} cells for {columns.Length} columns");
            else
                rows.AddRange(Rows(cells, number));
        }

        return new(columns ?? throw new InvalidDataException("the names of the columns are missing"), rows);

        static IEnumerable<object[]> Rows(string[] cells, int number)
        {
            var spans = cells.Select(Span).ToArray();
            var length = spans.Max(span => span?.Length ?? 1);
            // Single numbers and text fit any length; only true ranges must agree. "A 1-3 5 7-9"
            // becomes A 1 5 7, A 2 5 8 and A 3 5 9.
            if (spans.Any(span => span is { Length: > 1 } && span.Value.Length != length))
                throw new InvalidDataException($"line {number}: its ranges are not of one length");
            for (var row = 0; row < length; row++)
                yield return [.. cells.Select((cell, at) => spans[at] is { } span ? span.First + (span.Length > 1 ? row : 0) : (object)cell)];
        }
    }

    private static (int First, int Length)? Span(string cell)
    {
        // A plain number is tried first, so -5 is a negative number and not a range. 1-14 gives
        // (1, 14), 5-5 gives (5, 1), and null means the cell stays text.
        if (int.TryParse(cell, CultureInfo.InvariantCulture, out var single))
            return (single, 1);
        var ends = cell.Split('-');
        if (ends.Length > 2 || !int.TryParse(ends[0], CultureInfo.InvariantCulture, out var first) || !int.TryParse(ends[^1], CultureInfo.InvariantCulture, out var last))
            return null;
        return last >= first ? (first, last - first + 1) : throw new InvalidDataException($"{cell} runs backwards");
    }
}
