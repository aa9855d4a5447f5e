/*
 * Places the controller number in the first data byte and its value in the second, for the more
 * special controls to build on.
 */
namespace quenteralMidi;

public class ControlChange(MidiInstance instance, MusicTime time, ControlChangeEnum controller, byte value, int channel, int track)
    : VoiceMessage(instance, time, SynthesizerEvent.ControlChange, (byte)controller, value, channel, track)
{
    public ControlChangeEnum controlChangeType => (ControlChangeEnum)firstByte;
}
