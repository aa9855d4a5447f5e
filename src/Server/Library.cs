using System.Text.Json;
using System.Text.Json.Nodes;

namespace FamilyServer;

/// <summary>The folder of content that people write. Files are read when they are asked for, so that an edit shows at once.</summary>
internal sealed class Library(string folder, Action<string> log)
{
    private static readonly JsonDocumentOptions Lenient = new() { CommentHandling = JsonCommentHandling.Skip, AllowTrailingCommas = true };

    private readonly Dictionary<string, byte[]> _lastGood = [];

    public string Folder => folder;

    /// <summary>A file that was broken by an edit gives what it said before.</summary>
    public JsonNode Read(string name)
    {
        try
        {
            var bytes = File.ReadAllBytes(Path.Combine(folder, name + ".json"));
            var content = Parse(bytes);
            _lastGood[name] = bytes;
            return content;
        }
        catch (Exception broken) when (broken is IOException or JsonException)
        {
            log($"the server's file {name}.json cannot be read: {broken.Message}");
            return _lastGood.TryGetValue(name, out var before) ? Parse(before) : throw new Refusal(500, "this content is missing");
        }
    }

    /// <summary>A notice is a text file: its number before the first blank of the name, then title, date, an empty line and the body.</summary>
    public IEnumerable<Notice> Notices()
    {
        var notices = Path.Combine(folder, "notices");
        foreach (var file in Directory.Exists(notices) ? Directory.EnumerateFiles(notices, "*.txt") : [])
        {
            var lines = File.ReadAllText(file).ReplaceLineEndings("\n").Split('\n', 4);
            if (int.TryParse(Path.GetFileNameWithoutExtension(file).Split(' ')[0], out var id) && lines.Length == 4 && DateOnly.TryParseExact(lines[1], "yyyy-MM-dd", out var day))
                yield return new Notice(id, lines[0], lines[3].TrimEnd(), day);
            else
                log("not a notice: " + Path.GetFileName(file));
        }
    }

    private static JsonNode Parse(byte[] bytes) => JsonNode.Parse(bytes, null, Lenient) ?? throw new JsonException("nothing but null");
}
