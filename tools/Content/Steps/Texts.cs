/*
 * Reads one text file per language, compares each with the Japanese one and packs them all into
 * one database, a table per language. Read turns a file into texts by key. Make then reports keys
 * that are not shared, kanji without readings and differing placeholders, before it writes the
 * rows.
 */
using System.Text.RegularExpressions;

namespace Workshop;

/// <summary>What the app says: a readable file a language becomes a table of the localisation database.</summary>
public sealed partial class Texts : Step
{
    private const string Folder = "content/texts";
    private const string FirstLanguage = "ja-JP";

    public override string Name => "texts";

    public override string[] Inputs => [Folder];

    /// <summary>The texts by key. An indented line goes on with the text above it; "#" at its beginning makes a line a remark.</summary>
    public static Dictionary<string, string> Read(string file)
    {
        var texts = new Dictionary<string, string>();
        var key = "";
        foreach (var (line, number) in file.ReplaceLineEndings("\n").Split('\n').Select((line, at) => (line.TrimEnd(), at + 1)))
        {
            if (line.Length == 0 || line[0] == '#')
                continue;
            // Only the end of the line was trimmed, so a leading blank still marks a continuation.
            // "a Hello" followed by "  you" gives the key a the text "Hello", a line break and
            // "you".
            if (char.IsWhiteSpace(line[0]))
            {
                if (key.Length == 0)
                    throw new InvalidDataException($"line {number} goes on with a text that is not there");
                texts[key] += "\n" + line.TrimStart();
                continue;
            }

            var end = line.IndexOfAny([' ', '\t']);
            if (end < 0)
                throw new InvalidDataException($"line {number} has a key without a text");
            key = line[..end];
            // TryAdd leaves the earlier text in place and tells of the duplicate, where an indexer
            // would overwrite it silently.
            if (!texts.TryAdd(key, line[end..].TrimStart()))
                throw new InvalidDataException($"line {number}: {key} is there already");
        }

        return texts;
    }

    /// <summary>A kanji without a reading that a child could not read. The parental gate lives on that.</summary>
    public static string? UnreadableIn(string key, string text) =>
        key.Length == 4 && key.StartsWith("11", StringComparison.Ordinal) ? null
        : Kanji().Match(WordWithReading().Replace(text, "")) is { Success: true } kanji ? kanji.Value
        : null;

    public override void Make(Bench bench)
    {
        var languages = new SortedDictionary<string, Dictionary<string, string>>(StringComparer.Ordinal);
        foreach (var file in Directory.EnumerateFiles(bench.Source(Folder), "*.txt"))
            bench.Try($"{Folder}/{Path.GetFileName(file)}", () => languages[Path.GetFileNameWithoutExtension(file)] = Read(File.ReadAllText(file)));

        // Without the Japanese texts there is nothing to compare the others with, so no database
        // is written.
        if (!languages.TryGetValue(FirstLanguage, out var first))
            return;
        foreach (var (language, texts) in languages)
        {
            var file = $"{Folder}/{language}.txt";
            // Looks both ways: a key missing here and a key missing in Japanese are both reported
            // against this language's file.
            foreach (var key in first.Keys.Union(texts.Keys).Where(key => !first.ContainsKey(key) || !texts.ContainsKey(key)))
                bench.Fail(file, $"{key} is not in every language");
            foreach (var (key, text) in texts)
            {
                if (UnreadableIn(key, text) is { } kanji)
                    bench.Fail(file, $"{key}: {kanji} has no reading");
                // Sets are compared, so a translation may reorder or repeat {0} and {1} but not
                // drop or add one.
                if (first.TryGetValue(key, out var other) && !Places(text).SetEquals(Places(other)))
                    bench.Fail(file, $"{key} has other places to fill in than in {FirstLanguage}");
            }
        }

        bench.Write("databases/localization.sqlite3", Databases.Make(database =>
        {
            foreach (var (language, texts) in languages)
            {
                database.Execute($"CREATE TABLE \"{language}\" (key TEXT NOT NULL, value TEXT NOT NULL)");
                database.RunInTransaction(() =>
                {
                    // A line break is stored as a backslash and an n, not as the character itself.
                    foreach (var (key, text) in texts)
                        database.Execute($"INSERT INTO \"{language}\" VALUES (?, ?)", key, text.Replace("\n", "\\n"));
                });
            }
        }));
    }

    private static HashSet<string> Places(string text) => [.. Place().Matches(text).Select(place => place.Value)];

    [GeneratedRegex(@"\{\d\}")]
    private static partial Regex Place();

    /// <summary>
    /// A word with its reading, such as [漢字:かんじ]. Only hiragana and the long vowel mark count as a
    /// reading. UnreadableIn removes these first, so in "[漢字:かんじ]を見る" the match left over is 見.
    /// </summary>
    [GeneratedRegex(@"\[[^:\]]+:[\u3041-\u3096\u30FC]+\]")]
    private static partial Regex WordWithReading();

    /// <summary>
    /// The repetition mark 々 is named by itself because it lies outside the range.
    /// </summary>
    [GeneratedRegex(@"[\u3400-\u9FFF々]")]
    private static partial Regex Kanji();
}
