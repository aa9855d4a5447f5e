namespace Engine;

/// <summary>What files of one ending hold. A new kind of resource is one line in the table.</summary>
internal sealed record ResourceKind(Type Type, Func<string, byte[], object> Read)
{
    public static readonly Dictionary<string, ResourceKind> ByEnding = new(StringComparer.OrdinalIgnoreCase)
    {
        [".picture"] = Of(Picture.Read),
        [".json"] = Of(TableAsset.Read),
        [".txt"] = Of(TextAsset.Read),
        [".xml"] = Of(TextAsset.Read),
        [".wav"] = Of(Clip.Read),
        [".ogg"] = Of(Clip.Read),
        [".clip"] = Of(Clip.ReadView),
    };

    private static ResourceKind Of<T>(Func<string, byte[], T> read)
        where T : class => new(typeof(T), read);
}
