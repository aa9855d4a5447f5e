using Corvane2018.Sequence;

namespace InGame.corvane2019;

/// <summary>Leaves a play without asking.</summary>
public static class ReturnButton
{
    public static void OnClickButton() => SequenceManager.Instance.Return();
}
