namespace quenteralMidi;

/// <summary>One message of a song, with its place in the music. It gets the song's next number as it is made.</summary>
public class MidiMessage(MidiInstance instance, MusicTime time, byte command, byte firstByte, byte secondByte, int channel, int track) : IComparable<MidiMessage>
{
    public MidiInstance instance { get; } = instance;

    public int id { get; } = instance.makeID();

    public MusicTime time { get; set; } = time.Copy();

    public byte command { get; protected init; } = command;

    public byte channel { get; } = (byte)channel;

    public byte firstByte { get; protected set; } = firstByte;

    public byte secondByte { get; protected set; } = secondByte;

    public int track { get; } = track;

    public MidiEventClass eventClass { get; protected init; }

    public MidiEventSort eventSort { get; protected init; }

    public MidiEventType eventType { get; protected init; } = (MidiEventType)command;

    /// <summary>At one time keys are let go first and struck last: a key that repeats is free when it is struck again.</summary>
    private int Turn => eventType switch
    {
        MidiEventType.NoteoffMessage => 0,
        MidiEventType.NoteOnMessage => 2,
        _ => 1,
    };

    /// <summary>Takes it out of its song; false when it was not there.</summary>
    public virtual bool delete() => false;

    public virtual SynthesizerEvent getMessage() => new(channel, command, firstByte, secondByte);

    public virtual int CompareTo(MidiMessage? other) => other == null ? 1 : (time, Turn).CompareTo((other.time, other.Turn));

    public override string ToString() => $"{eventType} , {time},firstByte{firstByte}secondByte{secondByte}";
}
