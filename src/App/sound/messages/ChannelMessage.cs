/*
 * Marks a message as belonging to a channel and lets it delete itself: the instance's
 * DeleteMessage picks the right list by the runtime type.
 */
namespace quenteralMidi;

public class ChannelMessage : MidiMessage
{
    public ChannelMessage(MidiInstance instance, MusicTime time, byte command, byte firstByte, byte secondByte, int channel, int track)
        : base(instance, time, command, firstByte, secondByte, channel, track) => eventClass = MidiEventClass.channelMessage;

    public override bool delete() => instance.DeleteMessage(this);
}
