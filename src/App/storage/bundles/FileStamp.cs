/// <summary>Tells a file from the one that stood in its place before.</summary>
internal readonly record struct FileStamp(DateTime Written, long Size)
{
    public bool Exists => Size >= 0;

    public static FileStamp Of(string path) => new FileInfo(path) is { Exists: true } file ? new(file.LastWriteTimeUtc, file.Length) : new(default, -1);
}
