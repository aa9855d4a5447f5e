using System.Collections;
using Corvane2018.Sequence;
using Engine;

namespace InGame.corvane2019.FirstLooking;

/// <summary>Sight-reading: the child sees a line of notes and plays it, first with the right hand, then in a play of its own with the left.</summary>
public sealed class FirstLooking : Fuga
{
    private int _counter;

    /// <summary>The left hand plays now.</summary>
    public static bool IsLeft => InGameManager.Instance.HasFirstlookingRightResult;

    /// <summary>One question of each kind that the course asks.</summary>
    public required IReadOnlyDictionary<QuestionKind, Question> Questions { get; init; }

    public required FirstLookingHint Hint { get; init; }

    public override void SetQuestion(Grade grade, int stage, ScoreLevel level)
    {
        var task = CourseTask.For(grade, stage, level, _counter++);
        if (Questions.TryGetValue(task.Kind, out var question))
        {
            Hint.Explain(task.Tutorial.Type, task.Tutorial.Stage);
            Ask(question, task.Grade, task.Stage, task.Level);
            return;
        }

        Log.Error($"sight-reading has no question of the kind {task.Kind}, for grade {(int)grade}, stage {stage}");
        SequenceManager.Instance.Return();
    }

    protected override void OnStart()
    {
        Manager.Ribbon.Text = IsLeft ? "ひだりて" : "みぎて";
        base.OnStart();
    }

    /// <summary>Rhythms of the second grade are read in silence.</summary>
    protected override IEnumerator StartBGM() =>
        InGameManager.Grade == Grade.G2 && InGameManager.Stage is >= 25 and <= 30 ? Silence() : base.StartBGM();

    private static IEnumerator Silence()
    {
        yield break;
    }
}
