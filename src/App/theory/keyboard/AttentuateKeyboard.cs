using bresvaldiLib;
using Engine;
using InGame.corvane2018;
using QuenteralMusicalScore;

/// <summary>A keyboard whose notes die away by themselves soon after the strike, and which keeps a log of them.</summary>
public class AttentuateKeyboard(Pitch lowest = Pitch.C1, Pitch highest = Pitch.H6, float keyWidth = 104, float keyHeight = 300)
    : Keyboard(lowest, highest, keyWidth, keyHeight)
{
    private readonly ReleaserAudioSourceManager releaser = new();

    /// <summary>Seconds that a note sounds before it dies away.</summary>
    public float releaseTime { get; set; } = 0.8f;

    /// <summary>The MIDI numbers of all keys struck.</summary>
    public List<int> keyLog { get; } = [];

    public bool enableKeys { get; set; } = true;

    /// <summary>With the key's MIDI number, as <see cref="KeyUped"/>.</summary>
    public Signal<int> KeyDowned { get; } = new();

    public Signal<int> KeyUped { get; } = new();

    public override void OnClick(Pitch pitch, Source audioSource) { }

    public override void KeyDown(Pitch pitch, Source audioSource)
    {
        if (!enableKeys)
            return;
        var midi = (int)pitch + PitchExtension.MidiOfC4;
        releaser.PlayLongRelease(midi, releaseTime, 1);
        keyLog.Add(midi);
        KeyDowned.Raise(midi);
        OnClickEvent.Raise(pitch);
    }

    public override void KeyUp(Pitch pitch)
    {
        var midi = (int)pitch + PitchExtension.MidiOfC4;
        releaser.ReleaseLong(midi);
        KeyUped.Raise(midi);
    }

    /// <summary>Slides until this note's key stands where middle C does; for a black key half a white one further.</summary>
    public void set(ScorePitch min) => SlideTo(min);

    protected override void OnCreate()
    {
        base.OnCreate();
        Add(releaser);
    }

    protected override void LoadSounds() => KobriSoundController.Instance.loadLong(
        (int)_keys.Min(key => key.Pitch) + PitchExtension.MidiOfC4, (int)_keys.Max(key => key.Pitch) + PitchExtension.MidiOfC4);
}
