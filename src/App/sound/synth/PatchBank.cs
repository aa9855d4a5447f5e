using Engine;
using MeltySynth;
using VessaMidi;

namespace quenteralMidi;

/// <summary>Banks of instruments, each read once and shared by all synthesizers.</summary>
public static class PatchBank
{
    private static readonly Dictionary<string, SoundFont> Loaded = [];

    /// <summary>Nothing, and one line in the log, when the bank is missing or broken.</summary>
    public static SoundFont? Load(StreamingAssetResouce source)
    {
        var key = Folders.Content + source;
        if (Loaded.TryGetValue(key, out var bank))
            return bank;
        try
        {
            using var file = source.OpenResourceForRead();
            return Loaded[key] = new SoundFont(file);
        }
        catch (Exception failure)
        {
            Log.Error($"the instruments in {source} cannot be read, the synthesizer stays silent", failure);
            return null;
        }
    }
}
