/*
 * Type numbers from the MIDI file standard, cast unchanged into a message's first byte.
 */
namespace quenteralMidi;

public enum MetaEventType : byte
{
    setTempo = 0x51,
    timeSignature = 0x58,
}
