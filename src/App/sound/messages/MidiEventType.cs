namespace quenteralMidi;

/// <summary>The status byte without its channel; a time signature has a number of its own.</summary>
public enum MidiEventType
{
    NoteoffMessage = 0x80,
    TimeSignatureMessage = 0x81,
    NoteOnMessage = 0x90,
    ProgramChangeMessage = 0xC0,
    ChannelPressure = 0xD0,
    PitchBend = 0xE0,
    MetaEvent = 0xFF,
}
