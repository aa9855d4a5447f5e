using bresvaldiLib;
using Engine;

namespace InGame.corvane2019;

/// <summary>Brings a game of stages and levels into a play. The <see cref="KobriBehaviourQuestionApp{S,L}"/> that shows its marks sits on the same node.</summary>
public abstract class TibronApp<S, L> : App
    where S : MStageData<L>
    where L : MLevelData
{
    /// <summary>Holds the game's controller, and sleeps until the first question.</summary>
    public required Node child { get; init; }

    public KobriBehaviour02<S, L> controller => field ??= child.Below<KobriBehaviour02<S, L>>(alsoInactive: true)
        ?? throw new InvalidOperationException($"{child.Path} has no controller");

    /// <summary>The game chooses its level itself.</summary>
    public override void SetQuestion(Grade grade, int stage, ScoreLevel level)
    {
        if (child.Active)
        {
            controller.endThisQuestion();
            return;
        }

        controller.stage = stage - 1;
        child.Active = true;
    }
}
