/*
 * A voice message of status 0xD0 with one data byte; halfByte holds the pressure property within 0
 * to 127.
 */
namespace quenteralMidi;

public sealed class ChannelPressur(MidiInstance instance, MusicTime time, int channel, int pressure, int track)
    : VoiceMessage(instance, time, 0xD0, (byte)pressure, 0, channel, track)
{
    public int pressure { get; set => field = setterController.halfByte(value); } = setterController.halfByte(pressure);
}
