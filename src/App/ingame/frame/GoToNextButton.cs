using Corvane2018.Sequence;
using Engine;

namespace InGame.corvane2019;

/// <summary>Makes the button on which it sits begin the next play at once. The way back stays as it is.</summary>
public sealed class GoToNextButton : Behaviour
{
    public void OnClick()
    {
        if (!SequenceManager.Instance.IsMovingSequence)
            SequenceManager.Instance.LoadOnly("InGame");
    }

    protected override void OnCreate() => Node.Need<Button>().Clicked.Add(OnClick);
}
