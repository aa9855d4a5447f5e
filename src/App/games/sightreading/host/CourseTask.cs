using Engine;

namespace InGame.corvane2019.FirstLooking;

/// <summary>What a stage of the course asks next: which kind of question, and the grade, stage and level that it is given.</summary>
public readonly record struct CourseTask(QuestionKind Kind, Grade Grade, int Stage, ScoreLevel Level)
{
    /// <summary>The explanation that fits: one for each new thing that a child meets.</summary>
    public (FirstLookingHint.Type Type, int Stage) Tutorial => (Kind, Inside(Grade, Stage)) switch
    {
        (QuestionKind.SingleNotes, _) => (FirstLookingHint.Type.FirstlookingA1, (int)Grade),
        (QuestionKind.Main, < 22) => (FirstLookingHint.Type.FirstlookingA1, 15),
        (QuestionKind.Main, < 39) => (FirstLookingHint.Type.FirstlookingA1, 22),
        (QuestionKind.Main, _) => (FirstLookingHint.Type.FirstlookingA1, 39),
        (QuestionKind.Accidental, < 62) => (FirstLookingHint.Type.FirstlookingA2, 57),
        (QuestionKind.Accidental, _) => (FirstLookingHint.Type.FirstlookingA2, 62),
        _ => (FirstLookingHint.Type.FirstlookingA1, 0),
    };

    /// <summary>The numbers of the questions that come in all grades: they run through the whole course.</summary>
    public static int Inside(Grade grade, int stage) => (grade, stage) switch
    {
        (Grade.G1, _) => stage,
        (Grade.G2, >= 31) => stage + 22,
        (Grade.G2, _) => stage - 3,
        _ => stage + 21,
    };

    /// <param name="asked">Questions that the play has asked before this one.</param>
    public static CourseTask For(Grade grade, int stage, ScoreLevel level, int asked)
    {
        CourseTask Of(QuestionKind kind, int? other = null) => new(kind, grade, other ?? stage, level);
        return (grade, stage) switch
        {
            // where does the child begin? Each level tries another grade
            (Grade.G1, 0) => level switch
            {
                ScoreLevel.A => new(QuestionKind.Main, Grade.G1, 37, level),
                ScoreLevel.B => new(QuestionKind.Main, Grade.G2, 19, level),
                _ => new(QuestionKind.Accidental, Grade.G2, 38, level),
            },
            (Grade.G1, <= 14) or (Grade.G2, <= 15) => Of(QuestionKind.SingleNotes, IsReview(level, asked) ? Chance.Range(1, stage) : stage),
            (Grade.G2, >= 25 and <= 29) or (Grade.G3, >= 31 and <= 36 or >= 45 and <= 48) => Of(QuestionKind.Rhythm),
            (Grade.G2, 30) => Of(QuestionKind.Rhythm, Chance.Range(25, 30)),
            (Grade.G3, 49) => Of(QuestionKind.Rhythm, Chance.Range(45, 47)),
            (Grade.G3, 50) => Of(QuestionKind.Rhythm, Chance.Range(47, 49)),
            (Grade.G2, >= 35 and <= 46) => Of(QuestionKind.Accidental),
            (Grade.G2, >= 47) or (Grade.G3, >= 37 and <= 44) => Of(QuestionKind.Song),
            _ => Of(QuestionKind.Main),
        };
    }

    /// <summary>Once a child plays well, earlier stages come back now and then.</summary>
    private static bool IsReview(ScoreLevel level, int asked) => level switch
    {
        ScoreLevel.A => false,
        ScoreLevel.B => asked % 6 is 4 or 5,
        _ => asked % 5 == 4,
    };
}
