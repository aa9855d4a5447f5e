namespace quenteralMidi;

/// <summary>One event of a MIDI file's track.</summary>
/// <param name="Delta">Units of musical time since the event before it, 480 to a quarter note.</param>
/// <param name="Tempo">Microseconds a quarter note, where the tempo changes; otherwise 0, and the message counts.</param>
public readonly record struct MidiFileEvent(int Delta, SynthesizerEvent Message, int Tempo = 0);
