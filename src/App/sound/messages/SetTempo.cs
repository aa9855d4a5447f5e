namespace quenteralMidi;

public sealed class SetTempo(MidiInstance instance, MusicTime time, int tempo) : MetaEvent(instance, time, MetaEventType.setTempo)
{
    /// <summary>Quarter notes in a minute.</summary>
    public int tempo { get; set; } = tempo;
}
