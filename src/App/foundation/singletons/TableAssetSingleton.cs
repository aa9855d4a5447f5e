using Engine;

namespace VessaLib;

/// <summary>A table that there is once, among the resources under its own name. Until it is there, the answer is nothing.</summary>
public abstract class TableAssetSingleton<T> : TableAsset
    where T : TableAssetSingleton<T>
{
    public static T? Instance => Resources.Load<T>("InGame/TableAssets/" + typeof(T).Name);
}
