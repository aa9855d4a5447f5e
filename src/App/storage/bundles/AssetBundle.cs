using Engine;

/// <summary>
/// Downloaded content in one file: a zip of pictures, sounds, texts and tables, as they lie among the resources.
/// Each is read when it is asked for and belongs to whoever asked, so a bundle needs no unloading,
/// and what still sounds or shows keeps its data when the file goes.
/// </summary>
public sealed class AssetBundle(string name, string file)
{
    public string Name => name;

    /// <summary>Nothing when the bundle has no such asset of this kind, or is gone.</summary>
    public Task<T?> Load<T>(string asset)
        where T : class => Worker.Run(() => Read(content => content.Load<T>(asset)));

    public async Task<IReadOnlyList<T>> LoadAll<T>()
        where T : class => await Worker.Run(() => Read(content => content.LoadAll<T>())) ?? [];

    private T? Read<T>(Func<ResourceSet, T?> take)
        where T : class
    {
        try
        {
            using var content = ResourceSet.FromBundle(file);
            return take(content);
        }
        catch (Exception broken) when (broken is IOException or InvalidDataException)
        {
            Log.Error($"{name} cannot be read: {broken.Message}");
            return null;
        }
    }
}
