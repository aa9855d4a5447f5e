using Engine;

namespace quenteralMidi;

/// <summary>The way from a song, a keyboard or a button to the synthesizer.</summary>
public sealed class MidiInputer : SynthPlayer
{
    private const int ButtonChannel = 1;

    /// <summary>Sounds after some seconds: from now, or at a constant distance from the moment at which it was due.</summary>
    public void Send(SynthesizerEvent message, double delay = 0, double? due = null) =>
        Synth.Send(message.Channel, message.Command, message.Data1, message.Data2, delay, due);

    public void MakeSound(int note)
    {
        Synth.NoteOn(ButtonChannel, note, 40);
        Log.Line(note.ToString());
    }

    public void RemoveSound(int note) => Synth.NoteOff(ButtonChannel, note);
}
