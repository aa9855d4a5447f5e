namespace quenteralMidi;

public sealed class TimeSignature : MetaEvent
{
    public TimeSignature(MidiInstance instance, MusicTime time, int numerator, int denominator)
        : base(instance, time, MetaEventType.timeSignature)
    {
        (this.numerator, this.denominator) = (numerator, denominator);
        command = (byte)MetaEventType.timeSignature;
        eventType = MidiEventType.TimeSignatureMessage;
    }

    public int numerator { get; }

    public int denominator { get; }

    public float beat => BeatsPerBar(numerator, denominator);

    /// <summary>A beat is a quarter note here, whatever the metre is written in: 6/8 has three, 2/2 has four.</summary>
    public static int BeatsPerBar(int numerator, int denominator) => denominator == 0 ? 0 : numerator * 4 / denominator;
}
