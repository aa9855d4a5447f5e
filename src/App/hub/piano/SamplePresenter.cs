using bresvaldiLib;
using Engine;
using InGame.corvane2018;

namespace Corvane2018.Keyboard;

/// <summary>While this screen is open, all fingers play.</summary>
public sealed class SamplePresenter : Behaviour
{
    protected override void OnCreate()
    {
        Game.Pointers.MultiTouch = true;
        KobriSoundController.Instance.load((int)Pitch.C1 + PitchExtension.MidiOfC4, (int)Pitch.H6 + PitchExtension.MidiOfC4);
    }

    protected override void OnDestroy() => Game.Pointers.MultiTouch = false;
}
