namespace quenteralMidi;

public sealed record MidiFileTrack(IReadOnlyList<MidiFileEvent> Events)
{
    public MusicTimeMidiEvent[] MusicTimeMidiEvents => getMusicTimeMidiEvents(4);

    /// <summary>Each event with its place in a music of so many beats a bar.</summary>
    public MusicTimeMidiEvent[] getMusicTimeMidiEvents(int beatCount)
    {
        var units = 0;
        return [.. Events.Select(midiEvent => new MusicTimeMidiEvent(MusicTime.unitToMusicTime(units += midiEvent.Delta, beatCount), midiEvent))];
    }
}
