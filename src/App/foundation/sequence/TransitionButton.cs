using Engine;

namespace Corvane2018.Sequence;

/// <summary>Makes the button on which it sits lead to another screen.</summary>
public sealed class TransitionButton(string next) : Behaviour
{
    protected override void OnCreate() => Node.Need<Button>().Clicked.Add(() =>
    {
        if (!SequenceManager.Instance.IsMovingSequence)
            SequenceManager.Instance.Load(next);
    });
}
