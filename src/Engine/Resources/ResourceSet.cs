using System.IO.Compression;

namespace Engine;

/// <summary>Resources that come and go together: a folder, or a bundle (a zip file of the same layout).</summary>
public sealed class ResourceSet : IDisposable
{
    private readonly Dictionary<string, List<ResourceFile>> _files = new(StringComparer.OrdinalIgnoreCase);
    private readonly ZipArchive? _bundle;

    private ResourceSet(string name, ZipArchive? bundle = null)
    {
        Name = name;
        _bundle = bundle;
    }

    /// <summary>The name of the folder or file from which it came.</summary>
    public string Name { get; }

    public static ResourceSet FromFolder(string folder)
    {
        var set = new ResourceSet(Path.GetFileName(folder));
        if (!Directory.Exists(folder))
        {
            Log.Error($"there is no content in {folder}; tools/Content makes it");
            return set;
        }

        foreach (var file in Directory.EnumerateFiles(folder, "*", SearchOption.AllDirectories))
            set.Add(Path.GetRelativePath(folder, file).Replace('\\', '/'), () => File.ReadAllBytes(file));
        return set;
    }

    /// <summary>Fails when the file is absent or no bundle.</summary>
    public static ResourceSet FromBundle(string file)
    {
        var bundle = ZipFile.OpenRead(file);
        var set = new ResourceSet(Path.GetFileName(file), bundle);
        foreach (var entry in bundle.Entries)
        {
            set.Add(entry.FullName, () =>
            {
                lock (bundle)
                {
                    using var packed = entry.Open();
                    var bytes = new byte[entry.Length];
                    packed.ReadExactly(bytes);
                    return bytes;
                }
            });
        }

        return set;
    }

    public T? Load<T>(string path)
        where T : class
    {
        if (_files.TryGetValue(path, out var files))
        {
            foreach (var file in files)
            {
                if (file.Load<T>() is { } found)
                    return found;
            }
        }

        return null;
    }

    public IReadOnlyList<T> LoadAll<T>(string folder = "")
        where T : class => [.. Paths<T>(folder).Order(StringComparer.Ordinal).Select(Load<T>).OfType<T>()];

    /// <summary>Ends the bundle. What was taken from it keeps its data; the rest is no longer found.</summary>
    public void Dispose()
    {
        _files.Clear();
        _bundle?.Dispose();
    }

    /// <summary>The paths, in small letters, of what lies directly in a folder and may be of this kind.</summary>
    internal IEnumerable<string> Paths<T>(string folder)
    {
        folder = folder.TrimEnd('/').ToLowerInvariant();
        foreach (var (path, files) in _files)
        {
            var cut = path.LastIndexOf('/');
            if (folder.Equals(cut < 0 ? "" : path[..cut], StringComparison.OrdinalIgnoreCase) && files.Exists(file => file.MayBe<T>()))
                yield return path.ToLowerInvariant();
        }
    }

    private void Add(string file, Func<byte[]> read)
    {
        var ending = Path.GetExtension(file);
        if (ResourceKind.ByEnding.GetValueOrDefault(ending) is not { } kind)
            return;
        var path = file[..^ending.Length];
        if (!_files.TryGetValue(path, out var same))
            _files[path] = same = [];
        same.Add(new ResourceFile($"{Name}/{file}", kind, read));
    }
}
