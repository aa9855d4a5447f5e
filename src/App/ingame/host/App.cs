using Engine;

namespace InGame.corvane2019;

/// <summary>
/// A game as it runs inside a play. It is asked for one question after the other, always at the level that the score has
/// reached, and says when one has been marked. Its questions stand on its node or below; the one in use is the first active one.
/// </summary>
public abstract partial class App : Behaviour
{
    /// <summary>What of the game stands in the world: behind its widgets, measured in world units and seen through the camera.</summary>
    public Node? World { get; init; }

    /// <summary>A question has been marked and its mark was seen.</summary>
    public Signal OnFinishQuestion { get; } = new();

    /// <summary>The play may end now. It waits only for a question that is being judged.</summary>
    public bool CanBeFinished => Asked.TrueForAll(IsDone);

    /// <summary>The score is what it will be, though the last mark may still be on show.</summary>
    public bool HasScored => Asked.TrueForAll(question => IsDone(question) || question.HasScored);

    protected InGameManager Manager => Node.Above<InGameManager>() ?? throw new InvalidOperationException($"{Node.Path} runs in no play");

    protected Score _score => Manager.Score;

    /// <summary>Usually one. A game that asks in two ways may keep the one that shows its marks beside the other.</summary>
    private List<Question> Asked => Node.AllBelow<Question>();

    /// <summary>A judgement that broke off will never end, and must not hold the child at the end of a play.</summary>
    private static bool IsDone(Question question) => question.CanBeFinished || question.Node.BrokeOff;

    /// <summary>Prepares and shows the next question.</summary>
    public abstract void SetQuestion(Grade grade, int stage, ScoreLevel level);

    public void FinishQuestion() => OnFinishQuestion.Raise();

    /// <summary>For a game with several kinds of questions: shows this one, puts the others away and asks it.</summary>
    protected void Ask(Question question, Grade grade, int stage, ScoreLevel level)
    {
        foreach (var other in Node.AllBelow<Question>())
        {
            if (other != question && other.Node != Node)
                other.Node.Active = false;
        }

        question.Node.Active = true;
        question.Set(grade, stage, level);
    }
}
