using Engine;
using MeltySynth;
using VessaMidi;

namespace quenteralMidi;

/// <summary>Has a synthesizer of its own, heard through a source on the same node as long as that is active.</summary>
public abstract class SynthPlayer : Behaviour
{
    private const int ButtonChannel = 1, ButtonKey = 60;

    /// <summary>The bank is far softer than the recorded piano; with this, a note of velocity 80 is as loud as a key of that.</summary>
    private const float AsLoudAsThePiano = 8;

    public StreamingAssetResouce bankSource { get; init; } = new("PlumeSynth/GMBank.bank");

    public Source AudioSource { get; } = new() { Volume = AsLoudAsThePiano, Group = Mixer.Main.Chords };

    protected Synth Synth { get; private set; } = null!;

    protected virtual SoundFont? Bank => PatchBank.Load(bankSource);

    /// <summary>For a button that sounds while it is held; <see cref="uped"/> lets go.</summary>
    public void pushed()
    {
        Synth.NoteOn(ButtonChannel, ButtonKey, 70);
        Log.Line("hello");
    }

    public void uped()
    {
        Synth.NoteOff(ButtonChannel, ButtonKey);
        Log.Line("end");
    }

    protected override void OnCreate()
    {
        AudioSource.Feed = Synth = new Synth(Bank);
        Node.Behaviours.Add(AudioSource);
    }

    protected override void OnEnable() => AudioSource.Play();

    protected override void OnDisable() => AudioSource.Stop();
}
