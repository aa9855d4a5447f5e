using System.Text.Json;
using Corvane2018.Lib;
using Engine;
using Tavik.API.APIClient;

/// <summary>The folder of downloaded bundles. What lies there now counts: a new manifest or bundle is seen as soon as it has taken the old one's place.</summary>
public sealed class AssetBundleLoader : Singleton<AssetBundleLoader>
{
    public const string MANIFEST_NAME = "manifest.json";

    private readonly Dictionary<string, (FileStamp Stamp, uint Crc)> _sums = [];
    private (FileStamp Stamp, AssetBundleManifestJsonEntity? Manifest) _manifest;

    /// <summary>Made when it is missing.</summary>
    public static string BundleFolder => Directory.CreateDirectory(Path.Combine(Folders.Data, "ab")).FullName;

    /// <summary>Nothing before the first download, or when the file is damaged.</summary>
    public AssetBundleManifestJsonEntity? AssetBundleManifestJsonEntity
    {
        get
        {
            var stamp = FileStamp.Of(PathOf(MANIFEST_NAME));
            if (_manifest.Stamp != stamp)
                _manifest = (stamp, stamp.Exists ? ReadManifest() : null);
            return _manifest.Manifest;
        }
    }

    public static string GetUrl() => "file://" + BundleFolder;

    /// <summary>Whether a file is there and, for a sum other than 0, is the one that the manifest means.</summary>
    public bool IsExists(string filename, uint crc = 0)
    {
        var path = PathOf(filename);
        var stamp = FileStamp.Of(path);
        if (!stamp.Exists || crc == 0)
            return stamp.Exists;
        if (!_sums.TryGetValue(filename, out var known) || known.Stamp != stamp)
            _sums[filename] = known = (stamp, BundleSum.Crc(File.ReadAllBytes(path)));
        return known.Crc == crc;
    }

    /// <summary>Nothing when it was not downloaded; one line in the log says so.</summary>
    public AssetBundle? GetAssetBundle(string name)
    {
        if (IsExists(name))
            return new AssetBundle(name, PathOf(name));
        Log.Error($"the bundle {name} is not there");
        return null;
    }

    public void DeleteAllAssetBundle() => Directory.Delete(BundleFolder, recursive: true);

    /// <summary>Names come from the server; none leads out of the folder.</summary>
    private static string PathOf(string filename) => Path.Combine(BundleFolder, Path.GetFileName(filename));

    private static AssetBundleManifestJsonEntity? ReadManifest()
    {
        try
        {
            return Json.Deserialize<AssetBundleManifestJsonEntity>(File.ReadAllText(PathOf(MANIFEST_NAME)));
        }
        catch (Exception damaged) when (damaged is IOException or JsonException)
        {
            Log.Error("the manifest of the bundles cannot be read", damaged);
            return null;
        }
    }
}
