/*
 * A control change for controller 7 whose volume is the second data byte itself, so getMessage
 * carries a new value.
 */
namespace quenteralMidi;

public sealed class ChannelVolume(MidiInstance instance, MusicTime time, byte volume, int channel, int track)
    : ControlChange(instance, time, ControlChangeEnum.channelVolume, volume, channel, track)
{
    public byte volume { get => secondByte; set => secondByte = value; }
}
