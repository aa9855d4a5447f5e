/*
 * A voice message of status 0xE0 that keeps its bend as a whole number beside the data bytes.
 */
namespace quenteralMidi;

public sealed class PitchBendChange(MidiInstance instance, MusicTime time, int bend, int channel, int track)
    : VoiceMessage(instance, time, 0xE0, (byte)bend, (byte)(bend >> 8), channel, track)
{
    public int bend
    {
        get;
        // Values from -8192 to 8191 are kept as they are; 8192 and above become 8191.
        set => field = value switch
        {
            < -8192 => 0,
            >= 8192 => 8191,
            _ => value,
        };
    } = bend;
}
