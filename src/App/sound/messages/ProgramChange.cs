/*
 * A voice message of status 0xC0 with one data byte.
 */
namespace quenteralMidi;

/// <summary>The channel takes another instrument.</summary>
public sealed class ProgramChange(MidiInstance instance, MusicTime time, int channel, int timbre, int track)
    : VoiceMessage(instance, time, SynthesizerEvent.ProgramChange, (byte)timbre, 0, channel, track)
{
    /// <summary>
    /// A timbre out of range becomes 0 at construction, without a log line, but is clamped when set
    /// later: 200 gives 0 the first way and 127 the second.
    /// </summary>
    public int timbre { get; set => field = setterController.halfByte(value); } = timbre is >= 0 and <= 127 ? timbre : 0;

    public override string ToString() => $"{base.ToString()}timbre:{timbre}";
}
