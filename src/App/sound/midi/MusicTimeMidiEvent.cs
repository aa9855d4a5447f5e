/*
 * Pairs a file event with its music time, compared by value.
 */
namespace quenteralMidi;

public sealed record MusicTimeMidiEvent(MusicTime time, MidiFileEvent midiEvent);
