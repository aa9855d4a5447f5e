using Engine;
using quenteralMidi;

namespace MidiReciever;

/// <summary>Sounds what is played on a connected keyboard.</summary>
public sealed class MidiKeyboardInputer : Behaviour
{
    private const byte NoteOnFirstChannel = 0x90;
    private const double NoteLength = 0.5;

    private MidiStreamPlayer? midiStreamPlayer;

    protected override void OnCreate() => Node.Need<MidiReceiver>().callMessage.Add(Sound);

    /// <summary>The instruments are read when a keyboard is plugged in: before its first note, and not for families without one.</summary>
    protected override void OnUpdate()
    {
        if (midiStreamPlayer == null && VessaMidiReceiver.CountEndpoints() > 0)
            Node.Behaviours.Add(midiStreamPlayer = new());
    }

    private void Sound(MidiMessage message)
    {
        if (message.status != NoteOnFirstChannel)
            return;
        Log.Line(message.data1.ToString());
        midiStreamPlayer?.Play([new SynthNote(message.data1, message.data2, 0, NoteLength)]);
    }
}
