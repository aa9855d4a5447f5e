/*
 * Gathers each opera's pictures, sounds and texts into bundles in memory, keyed by bundle name and
 * then by file name, and writes a JSON catalogue for the server. Make goes through the folders in
 * ordinal order and hands each to Add, which fills the opera's own bundle, puts its icons into a
 * shared one and calls the second Add for each story. Both also append to _stories and _catalogue,
 * which Make turns into files after the last folder. These lists only grow, so an instance serves
 * one call of Make.
 */
using System.Globalization;
using System.Text;
using System.Text.Encodings.Web;
using System.Text.Json.Nodes;
using System.Text.RegularExpressions;
using SkiaSharp;

namespace Workshop;

/// <summary>Turns the operas' folders into what the app downloads, under the names by which it looks for them.</summary>
public sealed partial class OperaBundles(Bench bench, Dictionary<string, Dictionary<string, byte[]>> bundles)
{
    private const string Icons = "operaicons.ab", Index = "operastories.ab";

    /// <summary>The theatre's own theme stands in for an opera without a song.</summary>
    private const string Theme = "resources/Bgm/theme.ogg";

    private readonly List<MstOperaStory> _stories = [];
    private readonly JsonArray _catalogue = [];

    /// <summary>Adds the bundles of all operas to the others, and writes the server's catalogue.</summary>
    public void Make()
    {
        // Without the folder of operas the list is empty: the catalogue is still written, as an
        // empty array, and no bundle is added.
        var folders = Directory.Exists(bench.Source(OperaFolder.All)) ? Directory.GetDirectories(bench.Source(OperaFolder.All)) : [];
        // The order decides each opera's sort_key, so it must not depend on the file system.
        foreach (var folder in folders.Where(folder => File.Exists(Path.Combine(folder, "opera.txt"))).Order(StringComparer.Ordinal))
            bench.Try($"{OperaFolder.All}/{Path.GetFileName(folder)}", () => Add(OperaFolder.Read(folder)));
        bench.Write("server/operas.json", Encoding.UTF8.GetBytes(_catalogue.ToJsonString(new() { Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping, WriteIndented = true })));
        if (_catalogue.Count == 0)
            return;
        FilesOf(Icons)["opera_s.picture"] = Pictures.Record(bench.Source(OperaFolder.All + "/closed.svg"));
        FilesOf(Index)["operastories.txt"] = Encoding.UTF8.GetBytes(JsonUtilitySync.ToJson(new OperaStoryJsonEntity { stories = _stories }));
    }

    /// <summary>
    /// Hands out the bundle's own dictionary, made on first use, so what is put into it is in the
    /// bundle at once.
    /// </summary>
    private Dictionary<string, byte[]> FilesOf(string bundle) => bundles.TryGetValue(bundle, out var files) ? files : bundles[bundle] = [];

    private void Add(OperaFolder opera)
    {
        var files = FilesOf(OperaAssetBundle.GetOperaName(opera.Code));
        var picture = Pictures.Record(opera.Picture);
        files["tex.picture"] = picture;
        // Song gives null if there is no song.abc, and then the theme is packed under the same
        // name.
        files["hitsnd.ogg"] = File.ReadAllBytes(Song(opera, "song") ?? bench.Built(Theme));
        var song = TitleOf(opera, "song") ?? ["げきじょうの テーマ", ""];

        FilesOf(Icons)[opera.Code + ".picture"] = Find(opera, "icon.svg") is { } icon ? Pictures.Record(icon) : picture;
        // The fallback darkens the opera's picture, even when an icon.svg exists.
        FilesOf(Icons)[opera.Code + "_s.picture"] = Find(opera, "icon closed.svg") is { } closed ? Pictures.Record(closed) : InTheDark(picture);

        foreach (var story in opera.Stories)
            Add(opera, story, files);
        // Stands after the stories for two reasons: an opera that throws on the way gets no entry,
        // and the .ogg files are counted when all are there. The count includes hitsnd.ogg, so
        // music for two stories gives "3". The first opera has sort_key 1, since the entry is not
        // yet in the list when it is counted.
        _catalogue.Add(new JsonObject
        {
            ["id"] = int.Parse(opera.Code, CultureInfo.InvariantCulture),
            ["sort_key"] = _catalogue.Count + 1,
            ["code"] = opera.Code,
            ["base_name"] = opera.Code,
            ["title"] = opera.Title,
            ["summary"] = opera.Summary,
            ["num_of_stories"] = opera.Stories.Count,
            ["num_of_free_stories"] = opera.Stories.Count,
            ["num_of_songs"] = files.Keys.Count(name => name.EndsWith(".ogg", StringComparison.Ordinal)).ToString(CultureInfo.InvariantCulture),
            ["image_url"] = "",
            ["sound_title"] = opera.Title,
            ["main_sound_title1"] = song[0],
            ["main_sound_title2"] = song[1],
        });
    }

    private void Add(OperaFolder opera, OperaFolder.Story story, Dictionary<string, byte[]> files)
    {
        var name = OperaAssetBundle.GetStoryAssetBundleName(story.Number);
        files[name + ".txt"] = Encoding.UTF8.GetBytes(story.Text);
        // Takes the number off: "1 birdcatcher.svg" becomes "birdcatcher". Only the first space
        // parts, so a picture's name may contain others.
        var pictures = story.Pictures.ToDictionary(file => Path.GetFileNameWithoutExtension(file).Split(' ', 2)[1]);
        foreach (var (picture, file) in pictures)
            files[picture + ".picture"] = Pictures.Record(file);
        // Links are checked against this story's pictures alone; one that belongs to another
        // number counts as missing.
        if (PictureLink().Matches(story.Text).Select(link => link.Groups[1].Value).FirstOrDefault(picture => !pictures.ContainsKey(picture)) is { } missing)
            throw new InvalidDataException($"{story.Name}.txt leads to \"{missing}\", and there is no {story.Number} {missing}.svg");
        var song = Song(opera, story.Name);
        if (song != null)
            files[name + "music.ogg"] = File.ReadAllBytes(song);
        var title = TitleOf(opera, story.Name) ?? ["", ""];
        // The id joins code and number: "0101" and story 2 give 101 * 100 + 2 = 10102. This stays
        // unique while numbers are below 100.
        _stories.Add(new(
            (int.Parse(opera.Code, CultureInfo.InvariantCulture) * 100) + story.Number,
            opera.Code,
            story.Number,
            name,
            story.Title,
            $"だい{story.Number}わ",
            title[0],
            title[1],
            story.Title,
            song == null ? "" : name + "music",
            [.. pictures.Keys],
            story.Title));
    }

    private static string? Find(OperaFolder opera, string file) => Path.Combine(opera.Path, file) is var path && File.Exists(path) ? path : null;

    /// <summary>The recording of the notes that bear this name.</summary>
    private string? Song(OperaFolder opera, string name) =>
        Find(opera, name + ".abc") == null ? null : bench.Built($"{Songs.Output}/{Path.GetFileName(opera.Path)}/{name}.ogg");

    /// <summary>Its title in two lines; a slash parts them.</summary>
    private static string[]? TitleOf(OperaFolder opera, string name) =>
        Find(opera, name + ".abc") is { } file ? [.. TuneReader.Read(File.ReadAllText(file)).Title.Split(" / ", 2).Append("").Take(2)] : null;

    /// <summary>A picture of which only the shapes can be made out, for an opera that is still closed.</summary>
    private static byte[] InTheDark(byte[] picture)
    {
        using var data = SKData.CreateCopy(picture);
        using var open = SKPicture.Deserialize(data);
        using var recorder = new SKPictureRecorder();
        var canvas = recorder.BeginRecording(open.CullRect);
        // Each colour becomes a tenth of red, a fifth of green and a little blue, plus its floor.
        // Red thus runs from 0.42 for black to 0.76 for white; the last row leaves alpha as it is,
        // which keeps the outlines.
        using var dusk = new SKPaint { ColorFilter = SKColorFilter.CreateColorMatrix([.. Shade(0.42f), .. Shade(0.36f), .. Shade(0.4f), 0, 0, 0, 1, 0]) };
        // The filter works on the finished layer at Restore, not on each shape as it is drawn.
        canvas.SaveLayer(open.CullRect, dusk);
        canvas.DrawPicture(open);
        canvas.Restore();
        using var closed = recorder.EndRecording();
        using var bytes = closed.Serialize();
        return bytes.ToArray();

        static float[] Shade(float floor) => [0.1f, 0.2f, 0.04f, 0, floor];
    }

    [GeneratedRegex($"""<link="{Defines.LINK_TXT_EVENT_ONCLICK_GRAPHICS}:([^"]+)">""")]
    private static partial Regex PictureLink();
}
