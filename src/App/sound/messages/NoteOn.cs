/*
 * The strike of a key, with pitch and velocity stored directly in the two data bytes, so a change
 * to either shows in getMessage. At equal times it sorts after other messages.
 */
namespace quenteralMidi;

public sealed class NoteOn(MidiInstance instance, MusicTime time, int channel, int track, byte pitch, byte velocity)
    : VoiceMessage(instance, time, SynthesizerEvent.NoteOn, pitch, velocity, channel, track)
{
    public NoteOn(MidiInstance instance, MusicTime time, int channel, byte pitch, byte velocity)
        : this(instance, time, channel, 0, pitch, velocity)
    {
    }

    public int pitch { get => firstByte; set => firstByte = (byte)value; }

    /// <summary>
    /// A velocity of 0 stays a NoteOn here; only the reader of MIDI files turns that into a
    /// NoteOff.
    /// </summary>
    public int velocity { get => secondByte; set => secondByte = (byte)value; }

    /// <summary>Lets it be heard at once.</summary>
    public void sound() => instance.Sound(this);

    public override string ToString() => $"{base.ToString()} pitch:{pitch}";
}
