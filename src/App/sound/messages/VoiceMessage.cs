/*
 * Marks a channel message as a voice message, the common base of notes, controls, programs and
 * bends.
 */
namespace quenteralMidi;

public class VoiceMessage : ChannelMessage
{
    public VoiceMessage(MidiInstance instance, MusicTime time, byte command, byte firstByte, byte secondByte, int channel, int track)
        : base(instance, time, command, firstByte, secondByte, channel, track) => eventSort = MidiEventSort.voiceMessage;
}
