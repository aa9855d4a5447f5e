namespace Engine;

/// <summary>
/// A small file that outlives its own damage: the version before stays beside it, and a read that fails falls back on that.
/// What could not be read is never thrown away but set aside under a name that says so.
/// </summary>
/// <param name="path">The file. No file and an empty one both mean that nothing was stored yet.</param>
/// <param name="parse">Reads the content and throws when it is damaged.</param>
public sealed class KeptFile<T>(string path, Func<byte[], T> parse)
    where T : class
{
    private readonly string _before = path + ".before";
    private bool _isSound;

    /// <summary>An empty file where there is none. A version before would belong to a file that somebody deleted.</summary>
    public void Create()
    {
        if (File.Exists(path))
            return;
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        File.Delete(_before);
        SafeFile.Write(path, []);
    }

    /// <summary>What is stored, if anything. A file that cannot even be opened is an error, not damage.</summary>
    public T? Read()
    {
        var value = File.Exists(path) ? ReadOrMend() : null;
        _isSound = true;
        return value;
    }

    public void Write(byte[] bytes)
    {
        // A damaged file must not become the version before.
        if (!_isSound)
            Read();
        var isFirst = !File.Exists(path) || new FileInfo(path).Length == 0;
        SafeFile.Write(path, bytes, kept: isFirst ? null : _before);
        if (isFirst)
            SafeFile.Write(_before, bytes);
    }

    public void Delete()
    {
        File.Delete(_before);
        File.Delete(path);
    }

    private T? ReadOrMend()
    {
        var bytes = File.ReadAllBytes(path);
        var before = File.Exists(_before) ? File.ReadAllBytes(_before) : [];
        if (bytes.Length == 0 && before.Length == 0)
            return null;
        var value = Parse(bytes, out var damage);
        if (value != null)
            return value;

        File.Copy(path, $"{path}.damaged-{File.GetLastWriteTimeUtc(path):yyyyMMdd-HHmmss}", overwrite: true);
        value = Parse(before, out _);
        Log.Error($"{Path.GetFileName(path)} is damaged ({damage}); " + (value != null ? "the version before takes its place" : "no version before can be read, so it starts anew"));
        SafeFile.Write(path, value != null ? before : []);
        return value;
    }

    private T? Parse(byte[] bytes, out string damage)
    {
        damage = "it is empty";
        if (bytes.Length == 0)
            return null;
        try
        {
            return parse(bytes);
        }
        catch (Exception unreadable)
        {
            damage = unreadable.Message;
            return null;
        }
    }
}
