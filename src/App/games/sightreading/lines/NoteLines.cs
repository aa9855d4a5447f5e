using Engine;
using InGame.corvane2018;
using InGame.corvane2019.FirstLooking.Normal;
using static InGame.corvane2018.Pitch;

namespace InGame.corvane2019.FirstLooking;

/// <summary>
/// Lines of neighbouring notes for one stage of a play (13 to 21, as the courses count inside): the five keys of the stage up
/// and down, then stepwise melodies, later with one leap, and in the end notes of an earlier stage.
/// </summary>
public sealed class NoteLines(int stage, bool isAdvanced)
{
    private const int FirstRange = 15, FirstLeaps = 19, Length = 5;

    /// <summary>The lowest of a stage's five keys, in the treble and in the bass.</summary>
    private static readonly Dictionary<int, (Pitch Treble, Pitch Bass)> Lowest = new()
    {
        [15] = (C4, E2),
        [16] = (G4, H2),
        [17] = (D5, F3),
        [18] = (F5, A3),
        [19] = (H5, D4),
        [20] = (A3, C2),
        [21] = (E3, G1),
    };

    /// <summary>The earlier stages that come back, the same ones during a whole play.</summary>
    private readonly int _GStage = Chance.Range(1, FirstRange), _B2Stage = Chance.Range(FirstRange, Math.Min(stage - 1, 18) + 1);

    private bool _goesUp;

    /// <summary>A line other than the previous one.</summary>
    /// <param name="isB2">Late in level B an earlier stage's keys come back.</param>
    /// <param name="clef">Asks for one clef; otherwise the advanced grades take both in turn, by chance.</param>
    public PitchesWithFingerNumber GetQuestion(ScoreLevel level, bool isB2, IReadOnlyList<Pitch> previous, Clef? clef = null)
    {
        var readIn = clef ?? (isAdvanced && MRandom.RandomBool() ? Clef.F : Clef.G);
        if (stage < FirstRange)
        {
            return level == ScoreLevel.A
                ? new(Clef.G, QuestionPatterns.GetQuestion(Grade.G1, stage, ScoreLevel.B, previous), [], [])
                : new(readIn, Chance.Draw(() => Thirds(readIn, level == ScoreLevel.B ? 4 : Length), line => !line.SequenceEqual(previous)), [], []);
        }

        if (level == ScoreLevel.G && !isAdvanced)
            return WithFingers(Clef.G, QuestionPatterns.GetQuestion(Grade.G1, _GStage, ScoreLevel.G, previous), onAll: false);

        var keys = KeysOf(isB2 ? _B2Stage : stage, readIn);
        return WithFingers(readIn, Chance.Draw(() => Draw(level, keys), line => !line.SequenceEqual(previous)), onAll: stage <= 16 && level == ScoreLevel.A);
    }

    /// <summary>Five neighbouring keys lie under five fingers; the thumb is on the lowest with the right hand, on the highest with the left.</summary>
    private static PitchesWithFingerNumber WithFingers(Clef clef, List<Pitch> line, bool onAll)
    {
        var (lowest, highest) = (line.Min(), line.Max());
        var numbered = onAll ? line : line[..1];
        return new(
            clef,
            line,
            [.. numbered.Select(note => (note.GetDegree(lowest) + 1).ToString())],
            [.. numbered.Select(note => (note.GetDegree(highest) + 1).ToString())]);
    }

    private static List<Pitch> KeysOf(int stage, Clef clef)
    {
        var lowest = clef == Clef.F ? Lowest[stage].Bass : Lowest[stage].Treble;
        return [.. Enumerable.Range(0, Length).Select(step => lowest.Get(step))];
    }

    /// <summary>Three notes of a chord from anywhere on the staff, none twice in a row.</summary>
    private static List<Pitch> Thirds(Clef clef, int length)
    {
        var keys = clef == Clef.F ? PitchExtension.GetPitches(G1, A4) : PitchExtension.GetPitches(E3, F6);
        var lowest = Chance.Below(keys.Count - 4);
        return QuestionPattern.Line([keys[lowest], keys[lowest + 2], keys[lowest + 4]], length, mostInARow: 1);
    }

    private static List<Pitch> Walk(List<Pitch> keys, int leapAt)
    {
        var at = Chance.Below(keys.Count);
        List<Pitch> line = [keys[at]];
        while (line.Count < Length)
        {
            at = line.Count == leapAt ? Leap(at, keys.Count) : Step(at, keys.Count);
            line.Add(keys[at]);
        }

        return line;
    }

    private static int Step(int at, int count) => at == 0 ? 1 : at == count - 1 ? at - 1 : MRandom.RandomBool() ? at + 1 : at - 1;

    private static int Leap(int at, int count) => at > count / 2 ? Chance.Range(0, at - 1) : Chance.Range(at + 2, count);

    private List<Pitch> Draw(ScoreLevel level, List<Pitch> keys)
    {
        if (level == ScoreLevel.G)
            return QuestionPattern.Line(keys, Length, mostInARow: 2);
        if (level == ScoreLevel.B)
            return Walk(keys, leapAt: stage < FirstLeaps ? 0 : Chance.Range(1, Length));
        List<Pitch> line = _goesUp ? keys : [.. keys.AsEnumerable().Reverse()];
        _goesUp = !_goesUp;
        return line;
    }
}
