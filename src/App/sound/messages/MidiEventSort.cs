/*
 * Set by VoiceMessage and RealTimeMessage in their constructors; an unset value reads as
 * voiceMessage.
 */
namespace quenteralMidi;

public enum MidiEventSort
{
    voiceMessage,
    modeMessage,
    exclusiveMessage,
    commonMessage,
    realtimeMessage,
}
