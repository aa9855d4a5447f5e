using System.Collections;
using Corvane2018.BGM;
using Corvane2018.Sequence;

namespace InGame.corvane2019;

/// <summary>A game with music in the background, unless the child has switched it off.</summary>
public abstract class Fuga : App
{
    protected override void OnStart() => StartRoutine(StartBGM());

    protected virtual IEnumerator StartBGM()
    {
        while (SequenceManager.Instance.IsMovingSequence)
            yield return null;
        if (CurrentUser.Info is not { IsMuteInGameBgm: true })
            BGMManager.Instance.PlayBgm(Corvane2018.BGM.Type.Fuga);
    }
}
