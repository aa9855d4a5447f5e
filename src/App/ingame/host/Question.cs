using System.Collections;
using Engine;

namespace InGame.corvane2019;

/// <summary>
/// One kind of question of a game. <see cref="Set"/> builds and shows the next one, also on the same object; the child
/// answers; <see cref="Mark"/> ends it, and the game is asked for another.
/// </summary>
public abstract class Question : Behaviour
{
    public const float _hintTime = 1.5f;

    public const int _pointPerNote = 5;

    /// <summary>How long a mark is seen.</summary>
    public const float MarkTime = 1;

    /// <summary>False while the question judges or shows its mark: the play does not end then.</summary>
    public bool CanBeFinished { get; protected set; } = true;

    /// <summary>The mark is on show, and its points are in the score.</summary>
    public bool HasScored { get; private set; }

    /// <summary>The mark of a right answer. Without one of its own the question shows that of the frame.</summary>
    public Node? _correctMark { get; init; }

    public Node? _incorrectMark { get; init; }

    protected InGameManager Manager => Node.Above<InGameManager>() ?? throw new InvalidOperationException($"{Node.Path} runs in no play");

    protected Score _score => Manager.Score;

    /// <summary>The game to which this question belongs.</summary>
    protected App _parent => Node.Above<App>() ?? throw new InvalidOperationException($"{Node.Path} belongs to no game");

    /// <summary>Builds and shows the question. Nothing may be left of the one before.</summary>
    public abstract void Set(Grade grade, int stage, ScoreLevel level);

    /// <summary>A game may go over to earlier stages near the end of a play.</summary>
    public virtual void OnStartFukushu() { }

    /// <summary>The child is done: shows and sounds the mark, adds the points, and asks for the next question.</summary>
    /// <param name="displaysInCorrect">Whether a wrong answer has a mark at all: partly right needs none.</param>
    protected Routine Mark(bool isCorrect, int points, bool displaysInCorrect = true) =>
        StartRoutine(DisplayMark(isCorrect, points, _parent.FinishQuestion, displaysInCorrect));

    protected void PlusPoints(int points) => _score.Value += points;

    protected IEnumerator DisplayMark(bool isCorrect, int points, Action onFinish, bool displaysInCorrect)
    {
        // what a game still plays through behind the curtain counts no more
        if (Manager.IsOver)
            yield break;
        CanBeFinished = false;
        var (right, wrong) = (_correctMark ?? Manager.RightMark, _incorrectMark ?? Manager.WrongMark);
        if (isCorrect)
        {
            Manager.PlayCorrect();
            right.Active = true;
        }
        else if (displaysInCorrect)
        {
            Manager.PlayIncorrect();
            wrong.Active = true;
        }

        PlusPoints(Math.Max(points, 0));
        HasScored = true;
        yield return Wait.Seconds(MarkTime);
        (CanBeFinished, HasScored) = (true, false);
        (right.Active, wrong.Active) = (false, false);
        onFinish();
    }
}
