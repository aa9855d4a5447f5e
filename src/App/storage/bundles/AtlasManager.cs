using Corvane2018.Lib;
using Engine;

/// <summary>The downloaded sprite atlases by their tag. Each is loaded when it is first asked for, and again when its bundle was replaced.</summary>
public sealed class AtlasManager : Singleton<AtlasManager>
{
    public const string ASSETBUNDLE_ATLAS_EXTENSION = ".ab";

    private readonly Dictionary<string, (FileStamp Bundle, Task<SpriteAtlas> Atlas)> loadedSpriteAtlas = [];

    /// <summary>Nothing while its bundle was not downloaded; the next question looks again.</summary>
    public async Task<SpriteAtlas?> Get(string tag)
    {
        var file = tag + ASSETBUNDLE_ATLAS_EXTENSION;
        if (!AssetBundleLoader.Instance.IsExists(file))
        {
            Log.Error("loadedSpriteAtlas notfound tag:" + tag);
            return null;
        }

        var stamp = FileStamp.Of(Path.Combine(AssetBundleLoader.BundleFolder, file));
        if (!loadedSpriteAtlas.TryGetValue(tag, out var known) || known.Bundle != stamp)
            loadedSpriteAtlas[tag] = known = (stamp, Load(tag, file));
        return await known.Atlas;
    }

    private static async Task<SpriteAtlas> Load(string tag, string file) =>
        new(tag, await AssetBundleLoader.Instance.GetAssetBundle(file)!.LoadAll<Picture>());
}
