/*
 * A control change with controller number 0, whose value byte is read back as the part and has no
 * setter.
 */
namespace quenteralMidi;

public sealed class BankSelect(MidiInstance instance, MusicTime time, byte part, int channel, int track)
    : ControlChange(instance, time, ControlChangeEnum.bankSelect, part, channel, track)
{
    public byte part => secondByte;
}
