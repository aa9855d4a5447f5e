/*
 * Carries status 0xFF and the meta type in the first data byte; SetTempo and TimeSignature build
 * on it.
 */
namespace quenteralMidi;

public class MetaEvent(MidiInstance instance, MusicTime time, MetaEventType metaType)
    : RealTimeMessage(instance, time, (byte)MidiEventType.MetaEvent, (byte)metaType, 0)
{
    public MetaEventType metaType => (MetaEventType)firstByte;
}
