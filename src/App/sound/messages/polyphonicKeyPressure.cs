/*
 * A voice message of status 0xA0 that reads its pitch and pressure from the two data bytes.
 */
namespace quenteralMidi;

public sealed class polyphonicKeyPressure(MidiInstance instance, MusicTime time, byte pitch, byte pressure, int channel, int track)
    : VoiceMessage(instance, time, 0xA0, pitch, pressure, channel, track)
{
    public byte pitch => firstByte;

    public byte pressure => secondByte;
}
