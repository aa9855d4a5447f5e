using bresvaldiLib;
using Engine;
using SkiaSharp;

namespace InGame.corvane2018;

/// <summary>A key that tells its keyboard what happens to it. Its name is written as the notes on the staff write theirs.</summary>
public sealed class KeyboardKey(Pitch pitch, bool hasName = false) : PianoKey(pitch, hasName ? pitch.ToJapanese() : null), IDragged
{
    private static readonly SKColor Grey = new(128, 128, 128);

    private readonly Source _audioSource = new() { Group = KobriSoundController.normalizeMixer };
    private Keyboard? _parent;

    private Source AudioSource
    {
        get
        {
            _audioSource.Clip ??= KobriSoundController.getClip((int)Pitch + PitchExtension.MidiOfC4);
            return _audioSource;
        }
    }

    /// <summary>Ready to play, or grey and without its name.</summary>
    public void SetActive(bool isActive)
    {
        Interactable = isActive;
        Tint = isActive ? SKColors.White : Grey;
        ShowsName = isActive;
    }

    public override void OnPress(Touch touch)
    {
        base.OnPress(touch);
        _parent?.KeyDown(Pitch, AudioSource);
    }

    public override void OnRelease(Touch touch)
    {
        base.OnRelease(touch);
        _parent?.KeyUp(Pitch);
    }

    public override void OnClick(Touch touch)
    {
        if (Interactable)
            _parent?.OnClick(Pitch, AudioSource);
    }

    public bool Takes(Touch touch) => _parent?.KeepsDrags == true;

    public void OnDragStart(Touch touch) { }

    public void OnDrag(Touch touch) { }

    public void OnDragEnd(Touch touch) { }

    protected override void OnCreate()
    {
        Add(_audioSource);
        _parent = Above<Keyboard>();
    }
}
