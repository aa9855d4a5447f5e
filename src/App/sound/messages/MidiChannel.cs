namespace quenteralMidi;

/// <summary>What a song plays on one channel.</summary>
public sealed class MidiChannel
{
    public List<MidiMessage> noteMessages { get; } = [];

    public List<Note> notes { get; } = [];

    /// <summary>All others, such as changes of the instrument.</summary>
    public List<MidiMessage> voiceMessages { get; } = [];
}
