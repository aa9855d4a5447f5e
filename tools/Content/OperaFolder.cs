using System.Globalization;

namespace Workshop;

/// <summary>
/// An opera as people write it: a folder whose name begins with the opera's code, such as "0101 flute". In it lie
/// <list type="bullet">
/// <item>opera.txt: the title, the picture that stands for it (else it is the first one), an empty line, and what it is about;</item>
/// <item>a text for each story: its number and a name, "1 birdcatcher.txt". The first line is the title, the story follows an empty one;</item>
/// <item>the stories' pictures, with the same numbers: "1 birdcatcher.svg";</item>
/// <item>if there are some: music for a story ("1 birdcatcher.abc") and for the whole opera ("song.abc"), and the opera's
/// icon, open and closed ("icon.svg", "icon closed.svg").</item>
/// </list>
/// A story can lead to its pictures and to the music, as "0101 flute" shows.
/// </summary>
public sealed record OperaFolder(string Path, string Code, string Title, string Picture, string Summary, IReadOnlyList<OperaFolder.Story> Stories)
{
    public const string All = "content/operas";

    public static OperaFolder Read(string path)
    {
        var code = System.IO.Path.GetFileName(path).Split(' ')[0];
        if (!int.TryParse(code, NumberStyles.None, CultureInfo.InvariantCulture, out _))
            throw new InvalidDataException("the name of an opera's folder begins with its code, a number");
        var (head, summary) = ReadText(System.IO.Path.Combine(path, "opera.txt"));
        var stories = Directory.GetFiles(path, "* *.txt").Select(ReadStory).OrderBy(story => story.Number).ToArray();
        var picture = head.Length > 1 ? System.IO.Path.Combine(path, head[1] + ".svg") : stories.SelectMany(story => story.Pictures).First();
        return new(path, code, head[0], picture, summary, stories);
    }

    private static Story ReadStory(string file)
    {
        var name = System.IO.Path.GetFileNameWithoutExtension(file);
        if (!int.TryParse(name.Split(' ')[0], NumberStyles.None, CultureInfo.InvariantCulture, out var number))
            throw new InvalidDataException(name + ": a story's name begins with its number");
        var (head, text) = ReadText(file);
        return new(number, name, head[0], text, [.. Directory.GetFiles(System.IO.Path.GetDirectoryName(file)!, number + " *.svg").Order(StringComparer.Ordinal)]);
    }

    /// <summary>The lines before the first empty one, and all that follows.</summary>
    private static (string[] Head, string Body) ReadText(string file)
    {
        var parts = File.ReadAllText(file).ReplaceLineEndings("\n").Trim().Split("\n\n", 2);
        if (parts.Length < 2)
            throw new InvalidDataException(System.IO.Path.GetFileName(file) + ": a title, an empty line, and the text");
        if (Texts.UnreadableIn("", parts[0] + parts[1]) is { } kanji)
            throw new InvalidDataException($"{System.IO.Path.GetFileName(file)}: {kanji} has no reading");
        return (parts[0].Split('\n'), parts[1]);
    }

    /// <param name="Name">The name of its files.</param>
    public sealed record Story(int Number, string Name, string Title, string Text, string[] Pictures);
}
