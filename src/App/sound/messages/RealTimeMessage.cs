/*
 * A system message on track 0 that is marked as real-time; MetaEvent builds on it.
 */
namespace quenteralMidi;

public class RealTimeMessage : SystemMessage
{
    public RealTimeMessage(MidiInstance instance, MusicTime time, byte command, byte firstByte, byte secondByte)
        : base(instance, time, command, firstByte, secondByte, 0) => eventSort = MidiEventSort.realtimeMessage;
}
