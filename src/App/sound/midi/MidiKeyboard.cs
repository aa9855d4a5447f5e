using Engine;
using InGame.corvane2018;
using QuenteralMusicalScore;

namespace quenteralMidi;

/// <summary>An on-screen piano that plays the synthesizer, through the song on its own node.</summary>
public class MidiKeyboard(Pitch lowest = Pitch.C1, Pitch highest = Pitch.H6, float keyWidth = 104, float keyHeight = 300, bool hasNames = false)
    : InGame.corvane2018.Keyboard(lowest, highest, keyWidth, keyHeight, hasNames)
{
    private const byte Velocity = 64;

    public MidiInstance midi { get; private set; } = null!;

    /// <summary>Slides until this note's key stands where middle C usually does.</summary>
    public void set(ScorePitch lowest) => SlideTo(lowest);

    public override void OnClick(Pitch pitch, Source audioSource)
    {
    }

    public override void KeyDown(Pitch pitch, Source audioSource)
    {
        if (!getKey(MidiOf(pitch)).Interactable)
            return;
        midi.sendMessage(new NoteOn(midi, new(), 0, MidiOf(pitch), Velocity));
        OnClickEvent.Raise(pitch);
    }

    /// <summary>Whatever has become of the key meanwhile: no note may stay behind.</summary>
    public override void KeyUp(Pitch pitch) => midi.sendMessage(new NoteOff(midi, new(), 0, MidiOf(pitch)));

    protected override void OnCreate()
    {
        base.OnCreate();
        midi = Need<MidiInstance>();
    }

    /// <summary>The synthesizer needs no recorded notes.</summary>
    protected override void LoadSounds()
    {
    }

    private static byte MidiOf(Pitch pitch) => (byte)((int)pitch + PitchExtension.MidiOfC4);
}
