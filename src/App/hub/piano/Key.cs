using bresvaldiLib;
using Engine;
using InGame.corvane2018;

namespace Corvane2018.Keyboard;

/// <summary>A key that sounds anew with every touch, over what still sounds.</summary>
public sealed class Key(Pitch pitch) : PianoKey(pitch, new PitchWithAccidental(pitch).ToItalic())
{
    private readonly Source _audioSource = new() { Group = KobriSoundController.normalizeMixer };

    public override void OnPress(Touch touch)
    {
        base.OnPress(touch);
        _audioSource.PlayOneShot(KobriSoundController.getClip((int)Pitch + PitchExtension.MidiOfC4));
    }

    protected override void OnCreate() => Add(_audioSource);
}
