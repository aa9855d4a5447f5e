using bresvaldiLib;
using Corvane2018.BGM;
using Engine;
using InGame.corvane2018;

namespace Corvane2018.Keyboard;

/// <summary>While this screen is open, all fingers play and no other music does.</summary>
public sealed class SamplePresenter : Behaviour
{
    protected override void OnCreate()
    {
        Game.Pointers.MultiTouch = true;
        BGMManager.Instance.StopBgm();
        KobriSoundController.Instance.load((int)Pitch.C1 + PitchExtension.MidiOfC4, (int)Pitch.H6 + PitchExtension.MidiOfC4);
    }

    protected override void OnDestroy() => Game.Pointers.MultiTouch = false;
}
