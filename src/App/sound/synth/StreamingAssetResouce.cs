using Engine;

namespace VessaMidi;

/// <summary>A file that came with the app to be read as it is: banks of instruments, MIDI files.</summary>
public sealed class StreamingAssetResouce(string streamingAssetPath)
{
    public bool ReadAllowed => true;

    public bool WriteAllowed => false;

    public bool DeleteAllowed => false;

    public string GetName() => Path.GetFileName(streamingAssetPath);

    public Stream OpenResourceForRead() => File.OpenRead(Path.Combine(Folders.Content, "streaming", streamingAssetPath));

    public Stream OpenResourceForWrite() => throw new NotImplementedException();

    public void DeleteResource() => throw new NotImplementedException();

    public override string ToString() => streamingAssetPath;
}
