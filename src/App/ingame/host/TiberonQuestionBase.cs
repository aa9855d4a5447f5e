using System.Collections;

namespace InGame.corvane2019;

/// <summary>A question that only shows the marks: a controller elsewhere in the game asks and judges.</summary>
public abstract class TiberonQuestionBase : Question
{
    public new bool CanBeFinished { get => base.CanBeFinished; set => base.CanBeFinished = value; }

    /// <summary>There is nothing to build here.</summary>
    public override void Set(Grade grade, int stage, ScoreLevel level) { }

    /// <summary>Runs on this question, whoever waits for it.</summary>
    public new IEnumerator DisplayMark(bool isCorrect, int points, Action onFinish, bool displaysInCorrect)
    {
        yield return StartRoutine(base.DisplayMark(isCorrect, points, onFinish, displaysInCorrect));
    }
}
