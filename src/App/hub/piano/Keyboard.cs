/*
 * Lays out a Key for each pitch of its range and, inside a ScrollView, renews the letters from the
 * first visible step.
 */
using Engine;
using InGame.corvane2018;

namespace Corvane2018.Keyboard;

/// <summary>Six octaves to play on freely.</summary>
public sealed class Keyboard() : PianoRow(Pitch.C1, Pitch.H6, (90, 344), pitch => new Key(pitch))
{
    protected override void OnStart()
    {
        if (Above<ScrollView>() is not { } view)
            return;
        view.Scrolled.Add(() => GiveLettersFrom(FirstStepIn(view)));
        GiveLettersFrom(FirstStepIn(view));
    }
}
