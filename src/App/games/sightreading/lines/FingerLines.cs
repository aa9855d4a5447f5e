using Engine;
using InGame.corvane2018;

namespace InGame.corvane2019.FirstLooking;

/// <summary>Melodies with finger numbers: a shape of the stage, begun somewhere on the keyboard.</summary>
public static class FingerLines
{
    /// <summary>From here on the stages bring back melodies of six notes from all earlier ones.</summary>
    public const int FirstReview = 37;

    private const int FirstStage = 22, Wide = 25;

    /// <summary>A line other than the previous one. <see cref="Clef.F"/> comes only in the advanced grades, half the time.</summary>
    /// <param name="isLate">The last half minute of a play spares the child the wide leaps of one stage.</param>
    /// <param name="isNearMiddleC">Keeps what comes back where it is easily read.</param>
    public static PitchesWithFingerNumber GetQuestion(
        int stage, ScoreLevel level, bool isAdvanced, bool isLate, IReadOnlyList<Pitch> previous, bool isNearMiddleC = false)
    {
        ArgumentOutOfRangeException.ThrowIfLessThan(stage, FirstStage);
        var isReview = stage >= FirstReview;
        if (isReview)
            stage = FingerPatterns.StagesOfSixNotes.GetRandom();
        if (stage == Wide && isLate)
            (stage, level, isReview) = (FirstStage, MRandom.RandomBool() ? ScoreLevel.A : ScoreLevel.B, false);

        var clef = isAdvanced && MRandom.RandomBool() ? Clef.F : Clef.G;
        var starts = isReview ? StartRanges.OfReview(clef, isNearMiddleC) : StartRanges.Of(stage, level, clef, isAdvanced);
        var lines = starts.SelectMany(_ => FingerPatterns.Of(stage), (start, pattern) => Line(clef, start, pattern)).ToList();
        var others = lines.FindAll(line => !line.Pitches.SequenceEqual(previous));
        return (others.Count > 0 ? others : lines).GetRandom();
    }

    private static PitchesWithFingerNumber Line(Clef clef, Pitch start, Pattern pattern) =>
        new(clef, [.. pattern.PitchDiff.Select(steps => start.Get(steps))], pattern.RightHandFingerNumbers, pattern.LeftHandFingerNumbers);
}
