using Engine;
using VessaMidi;

namespace quenteralMidi;

public static class VessaMidiReader
{
    /// <summary>A MIDI file that came with the app. Nothing, and one line in the log, when it is missing or broken.</summary>
    public static MidiFile? getMidiFile(string streamingAssetPath) => Read(new StreamingAssetResouce(streamingAssetPath));

    public static MidiFile? Read(StreamingAssetResouce source)
    {
        try
        {
            using var file = source.OpenResourceForRead();
            var bytes = new byte[file.Length];
            file.ReadExactly(bytes);
            return new MidiFile(bytes);
        }
        catch (Exception failure) when (failure is IOException or InvalidDataException or UnauthorizedAccessException)
        {
            Log.Error($"the MIDI file {source} cannot be played", failure);
            return null;
        }
    }
}
