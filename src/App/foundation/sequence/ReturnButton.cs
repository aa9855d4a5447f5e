using Engine;

namespace Corvane2018.Sequence;

/// <summary>Makes the button on which it sits lead back to the screen before.</summary>
public sealed class ReturnButton : Behaviour
{
    protected override void OnCreate() => Node.Need<Button>().Clicked.Add(SequenceManager.Instance.Return);
}
