namespace quenteralMidi;

/// <summary>What the synthesizer is told: one MIDI message in eight bytes.</summary>
/// <param name="Delta">Frames into the next block.</param>
/// <param name="Command">The status byte without its channel.</param>
public readonly record struct SynthesizerEvent(int Delta, byte Channel, byte Command, byte Data1, byte Data2)
{
    public const byte NoteOff = 0x80, NoteOn = 0x90, ControlChange = 0xB0, ProgramChange = 0xC0;

    public SynthesizerEvent(int channel, byte command, int data1, int data2)
        : this(0, (byte)channel, command, (byte)data1, (byte)data2)
    {
    }

    public ulong Packed => (uint)Delta | (ulong)Channel << 32 | (ulong)Command << 40 | (ulong)Data1 << 48 | (ulong)Data2 << 56;
}
