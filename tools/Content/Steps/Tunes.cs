using System.Collections.Concurrent;

namespace Workshop;

/// <summary>
/// The music and the sounds of the app, played from the notes in content/music. Each keeps its path: "Bgm/menu", "Se/gold".
/// </summary>
public sealed class Tunes : Step
{
    private const string Folder = "content/music";

    public override string Name => "tunes";

    public override string[] Inputs => [Packages.LockFile, Folder, "tools/Content/Music", "tools/Content/Sound"];

    public override void Make(Bench bench) => PlayAll(bench, Folder, "resources");

    /// <summary>Everything in ABC notation below a folder, into another one.</summary>
    public static void PlayAll(Bench bench, string folder, string to)
    {
        var tunes = new ConcurrentDictionary<string, Tune>();
        bench.ForEach(folder, ".abc", (file, path) => tunes[path] = TuneReader.Read(File.ReadAllText(file)));
        if (tunes.IsEmpty)
            return;
        var orchestra = new Orchestra(bench, tunes.Values);
        Parallel.ForEach(tunes, tune => bench.Try($"{folder}/{tune.Key}.abc", () =>
        {
            var (sound, ending) = orchestra.Play(tune.Value);
            bench.Write($"{to}/{tune.Key}{ending}", sound);
        }));
    }
}
