using Engine;
using InGame.corvane2018;
using Key = InGame.corvane2018.Key;

namespace InGame.corvane2019.FirstLooking;

/// <summary>
/// The melodies with signs of one play. At level B a melody of the earlier stages comes back with one of its notes raised or
/// lowered, and then once more as it was, so that the child hears what the sign does.
/// </summary>
public sealed class AccidentalMelodies
{
    private PitchesWithAccidentalAndFingerNumber? _originalFukushuQuestion;

    /// <summary>A melody other than the previous one.</summary>
    /// <param name="isLate">The last half minute of a play.</param>
    public PitchesWithAccidentalAndFingerNumber GetQuestion(SignLesson lesson, ScoreLevel level, bool isLate, IReadOnlyList<Pitch> previous) =>
        Chance.Draw(() => GetCandidate(lesson, level, isLate, previous), melody => !melody.Sounds.SequenceEqual(previous));

    private PitchesWithAccidentalAndFingerNumber GetCandidate(SignLesson lesson, ScoreLevel level, bool isLate, IReadOnlyList<Pitch> previous) => (lesson, level) switch
    {
        (SignLesson.SharpKeys or SignLesson.FlatKeys, _) => GenerateFromPatternForKeyQuestion(lesson, level == ScoreLevel.A ? 3 : 4),
        (SignLesson.LongSharps or SignLesson.LongFlats, _) => GenerateFromPattern(lesson),
        (_, ScoreLevel.A) => GenerateFromPattern(lesson),
        _ => GetFukushuStage(lesson, isLate, previous),
    };

    private static PitchesWithAccidentalAndFingerNumber GenerateFromPattern(SignLesson lesson)
    {
        // a sign that leads to another white key has a lesson of its own
        var blackKeysOnly = lesson is SignLesson.Sharps or SignLesson.Flats;
        foreach (var pattern in AccidentalPatterns.Of(lesson).Shuffle())
        {
            var melodies = Starts().ConvertAll(start => Write(pattern, Key.CMajor, (letter, i) => letter.Add(pattern.Accidentals[i]), start))
                .FindAll(melody => !blackKeysOnly || melody.Pitches.TrueForAll(note => note.Accidental == Accidental.Natural || note.Pitch.HasAccidental()));
            if (melodies.Count > 0)
                return melodies.GetRandom();
        }

        throw new InvalidDataException($"no melody of {lesson} keeps to its signs");
    }

    /// <summary>The signs stand behind the clef, and the melody takes them from there.</summary>
    private static PitchesWithAccidentalAndFingerNumber GenerateFromPatternForKeyQuestion(SignLesson lesson, int maxKeySignature)
    {
        var sign = lesson.Sign();
        var key = KeyExtension.GetKey(sign, Chance.Range(1, maxKeySignature + 1));
        List<SignLesson> shapes = sign == Accidental.Flat ? [SignLesson.Flats, SignLesson.AllFlats] : [SignLesson.Sharps, SignLesson.AllSharps];
        return Write(AccidentalPatterns.Of(shapes.GetRandom()).GetRandom(), key, (letter, _) => letter.In(key), Starts().GetRandom());
    }

    private static List<Pitch> Starts() => PitchExtension.GetPitches(Pitch.C4, Pitch.C5);

    private static PitchesWithAccidentalAndFingerNumber Write(PatternWithAccidental pattern, Key key, Func<Pitch, int, PitchWithAccidental> sign, Pitch start) => new(
        key, Clef.G, [.. pattern.Shape.PitchDiff.Select((steps, i) => sign(start.Get(steps), i))], pattern.Shape.RightHandFingerNumbers, pattern.Shape.LeftHandFingerNumbers);

    private PitchesWithAccidentalAndFingerNumber GetFukushuStage(SignLesson lesson, bool isLate, IReadOnlyList<Pitch> previous)
    {
        if (_originalFukushuQuestion is { } original)
        {
            _originalFukushuQuestion = null;
            return original;
        }

        var line = FingerLines.GetQuestion(FingerLines.FirstReview, ScoreLevel.B, isAdvanced: true, isLate, previous);
        var plain = new PitchesWithAccidentalAndFingerNumber(
            Key.CMajor, line.Clef, line.Pitches.ConvertAll(pitch => new PitchWithAccidental(pitch)), line.RightHandFingerNumbers, line.LeftHandFingerNumbers);
        var targets = line.Pitches.FindAll(pitch => CanBeAltered(lesson, pitch));
        if (targets.Count == 0)
            return plain;

        if (lesson != SignLesson.Sharps)
            _originalFukushuQuestion = plain;
        var (target, sign) = (targets.GetRandom(), lesson.Sign());
        return plain with { Pitches = line.Pitches.ConvertAll(pitch => pitch == target ? Altered(pitch, sign) : new PitchWithAccidental(pitch)) };
    }

    private static bool CanBeAltered(SignLesson lesson, Pitch pitch) => lesson switch
    {
        SignLesson.AllSharps => pitch.ToEnglish() is "F" or "C",
        SignLesson.Flats => pitch.ToEnglish() is not ("C" or "F"),
        _ => pitch.ToEnglish() is not ("E" or "B"),
    };

    /// <summary>A white key half a tone on has a name of its own here, and needs no sign.</summary>
    private static PitchWithAccidental Altered(Pitch pitch, Accidental sign)
    {
        var note = pitch.Add(sign);
        return note.Pitch.HasAccidental() ? note : new(note.Pitch);
    }
}
