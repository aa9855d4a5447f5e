using System.Text;

namespace Engine;

/// <summary>Files that are either the old ones or the new ones, whenever the process or the power ends.</summary>
public static class SafeFile
{
    public static void Write(string path, ReadOnlySpan<byte> bytes) => Write(path, bytes, kept: null);

    public static void WriteText(string path, string text) => Write(path, Encoding.UTF8.GetBytes(text));

    /// <summary>With a name for it, the version that stood there so far is kept.</summary>
    internal static void Write(string path, ReadOnlySpan<byte> bytes, string? kept)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        var scratch = path + ".new";
        using (var file = new FileStream(scratch, FileMode.Create, FileAccess.Write, FileShare.None))
        {
            file.Write(bytes);
            file.Flush(flushToDisk: true);
        }

        if (kept != null && File.Exists(path))
            File.Replace(scratch, path, kept);
        else
            File.Move(scratch, path, overwrite: true);

        // The new name has to reach the disk as well: flushing the renamed file takes it along.
        using var renamed = File.OpenHandle(path, FileMode.Open, FileAccess.ReadWrite);
        RandomAccess.FlushToDisk(renamed);
    }
}
