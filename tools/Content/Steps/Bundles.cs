using System.IO.Compression;
using Tavik.API.APIClient;

namespace Workshop;

/// <summary>
/// What the server offers for download: the operas (see <see cref="OperaFolder"/>), and whatever else somebody wants to hand out.
/// Each folder of content/bundles becomes a bundle: a zip of the same files that lie among the resources, under the folder's name and the ending "ab". Operas ("p_" and their code) are fetched one by one; the others come together with
/// the manifest, which names every bundle with its sums. The artwork of the title screen ("title") belongs to no index.
/// </summary>
public sealed class Bundles : Step
{
    private const string Folder = "content/bundles";
    private const string Title = "title.ab";

    public override string Name => "bundles";

    public override string[] Inputs => [Folder, OperaFolder.All, "built/" + Songs.Output, "tools/Content/OperaFolder.cs", "tools/Content/OperaBundles.cs", "Directory.Packages.props"];

    public override void Make(Bench bench)
    {
        var folders = Directory.Exists(bench.Source(Folder)) ? Directory.GetDirectories(bench.Source(Folder)) : [];
        var contents = folders.ToDictionary(folder => Path.GetFileName(folder) + ".ab", folder => Files(bench, folder));
        new OperaBundles(bench, contents).Make();
        var bundles = contents.OrderBy(bundle => bundle.Key, StringComparer.Ordinal).ToDictionary(bundle => bundle.Key, bundle => Pack(bundle.Value));
        if (bundles.Remove(Title, out var title))
            bench.Write($"server/downloads/{Title}", title);
        if (bundles.Count == 0)
            return;

        var manifest = new AssetBundleManifestJsonEntity { manifests = [.. bundles.Select(bundle => BundleSum.Of(bundle.Key, bundle.Value))] };
        var index = new Dictionary<string, byte[]> { [AssetBundleLoader.MANIFEST_NAME] = System.Text.Encoding.UTF8.GetBytes(Json.Serialize(manifest)) };
        foreach (var (name, bundle) in bundles)
        {
            if (name.StartsWith("p_", StringComparison.Ordinal))
                bench.Write($"server/downloads/{Path.ChangeExtension(name, "zip")}", Pack(new() { [name] = bundle }));
            else
                index[name] = bundle;
        }

        bench.Write("server/downloads/idx.zip", Pack(index));
    }

    private static Dictionary<string, byte[]> Files(Bench bench, string folder)
    {
        var files = new Dictionary<string, byte[]>();
        foreach (var file in Directory.EnumerateFiles(folder, "*", SearchOption.AllDirectories))
        {
            var path = Path.GetRelativePath(folder, file).Replace('\\', '/');
            bench.Try($"{Folder}/{Path.GetFileName(folder)}/{path}", () =>
            {
                if (path.EndsWith(".svg", StringComparison.Ordinal))
                    files[Path.ChangeExtension(path, "picture")] = Pictures.Record(file);
                else
                    files[path] = File.ReadAllBytes(file);
            });
        }

        return files;
    }

    /// <summary>The same files always give the same bytes, so nobody downloads again what has not changed.</summary>
    private static byte[] Pack(Dictionary<string, byte[]> files)
    {
        var packed = new MemoryStream();
        using (var zip = new ZipArchive(packed, ZipArchiveMode.Create, leaveOpen: true))
        {
            foreach (var (path, content) in files.OrderBy(file => file.Key, StringComparer.Ordinal))
            {
                var entry = zip.CreateEntry(path);
                entry.LastWriteTime = new DateTimeOffset(1980, 1, 1, 0, 0, 0, TimeSpan.Zero);
                using var stream = entry.Open();
                stream.Write(content);
            }
        }

        return packed.ToArray();
    }
}
