/*
 * A control change for controller 4; its footPedal property passes through halfByte, so 200 is
 * kept as 127.
 */
namespace quenteralMidi;

public sealed class FootController(MidiInstance instance, MusicTime time, int channel, int value, int track)
    : ControlChange(instance, time, ControlChangeEnum.footController, (byte)value, channel, track)
{
    public int footPedal { get; set => field = setterController.halfByte(value); } = setterController.halfByte(value);
}
