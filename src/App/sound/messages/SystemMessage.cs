namespace quenteralMidi;

/// <summary>Concerns the whole song. It steers the play and is not sent to the synthesizer.</summary>
public class SystemMessage : MidiMessage
{
    public SystemMessage(MidiInstance instance, MusicTime time, byte command, byte firstByte, byte secondByte, int track)
        : base(instance, time, command, firstByte, secondByte, 0, track) => eventClass = MidiEventClass.systemMessage;

    public override bool delete() => instance.DeleteMessage(this);
}
