/*
 * Set by the constructors of ChannelMessage and SystemMessage; an unset value reads as
 * channelMessage.
 */
namespace quenteralMidi;

public enum MidiEventClass
{
    channelMessage,
    systemMessage,
}
