/*
 * Reads on the first fitting request, under a lock, and keeps the outcome for later ones.
 */
namespace Engine;

/// <summary>One file of a set, read when it is first asked for, and only once.</summary>
internal sealed class ResourceFile(string name, ResourceKind kind, Func<byte[]> read)
{
    private readonly Lock _gate = new();
    private object? _instance;
    private bool _wasRead;

    /// <summary>
    /// Both directions count: a JSON file is known only as TableAsset, yet may be asked for as a
    /// subclass.
    /// </summary>
    public bool MayBe<T>() => kind.Type.IsAssignableFrom(typeof(T)) || typeof(T).IsAssignableFrom(kind.Type);

    public T? Load<T>()
        where T : class
    {
        if (!MayBe<T>())
            return null;
        lock (_gate)
        {
            if (!_wasRead)
            {
                // Set before reading, and Read turns a failure into null, so a broken file is
                // logged once and not tried again.
                _wasRead = true;
                _instance = Read();
            }

            return _instance as T;
        }
    }

    private object? Read()
    {
        try
        {
            return kind.Read(Path.GetFileNameWithoutExtension(name), read());
        }
        catch (Exception broken)
        {
            Log.Error($"{name} cannot be read: {broken.Message}");
            return null;
        }
    }
}
