/*
 * The release of a key: the pitch is the first data byte and the second is 0. At equal times it
 * sorts before other messages.
 */
namespace quenteralMidi;

public sealed class NoteOff(MidiInstance instance, MusicTime time, int channel, int track, byte pitch)
    : VoiceMessage(instance, time, SynthesizerEvent.NoteOff, pitch, 0, channel, track)
{
    public NoteOff(MidiInstance instance, MusicTime time, int channel, byte pitch)
        : this(instance, time, channel, 0, pitch)
    {
    }

    public int pitch { get => firstByte; set => firstByte = (byte)value; }

    public override string ToString() => $"{base.ToString()} pitch:{pitch}";
}
