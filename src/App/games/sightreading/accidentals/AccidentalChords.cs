using Engine;
using InGame.corvane2018;
using Key = InGame.corvane2018.Key;

namespace InGame.corvane2019.FirstLooking;

/// <summary>The rows of chords with signs of one play. Most come twice: with their signs, and then as they were without.</summary>
public sealed class AccidentalChords
{
    /// <summary>The stage whose rows go through those of all chord stages.</summary>
    private const int AllStages = 51;

    private const int MaxKeySignature = 4;

    private List<List<Pitch>> _questionChords = [];
    private ChordRow? _originalChords;

    public ChordRow GetQuestion(SignLesson lesson)
    {
        if (lesson >= SignLesson.SharpKeys)
            return InKey(lesson);
        if (_originalChords is { } original)
        {
            _originalChords = null;
            return original;
        }

        var clef = GenerateChord(row => Ways(lesson, row).Count > 0);
        List<Pitch> altered = Ways(lesson, _questionChords) is { Count: > 0 } ways ? ways.GetRandom() : [];
        if (lesson != SignLesson.Sharps)
            _originalChords = new(Key.CMajor, clef, Write(_questionChords, pitch => new(pitch)));
        return new(Key.CMajor, clef, Write(_questionChords, pitch => Altered(pitch, altered, lesson)));
    }

    /// <summary>Which notes can take the sign together: in the first lesson one of them, later all that can.</summary>
    private static List<List<Pitch>> Ways(SignLesson lesson, List<List<Pitch>> row)
    {
        var notes = row.SelectMany(chord => chord).Distinct().Where(pitch => CanBeAltered(lesson, pitch)).ToList();
        List<List<Pitch>> ways = lesson == SignLesson.Sharps ? notes.ConvertAll(note => new List<Pitch> { note }) : [notes];
        return ways.FindAll(way => way.Count > 0 && Write(row, pitch => Altered(pitch, way, lesson)).SoundsWell());
    }

    private static PitchWithAccidental Altered(Pitch pitch, List<Pitch> altered, SignLesson lesson) =>
        altered.Contains(pitch) ? pitch.Add(lesson.Sign()) : new(pitch);

    private static bool CanBeAltered(SignLesson lesson, Pitch pitch) => lesson switch
    {
        SignLesson.Sharps => pitch.ToEnglish() is not ("E" or "B"),
        SignLesson.AllSharps => pitch.ToEnglish() is "F" or "C",
        _ => pitch.ToEnglish() is "B" or "E",
    };

    /// <summary>The later lessons also take the signature back, with naturals, half the time.</summary>
    private ChordRow InKey(SignLesson lesson)
    {
        _originalChords = null;
        var key = KeyExtension.GetKey(lesson.Sign(), Chance.Range(1, MaxKeySignature + 1));
        var isNatural = lesson >= SignLesson.LongSharps && MRandom.RandomBool();
        List<List<PitchWithAccidental>> InThisKey(List<List<Pitch>> row) => Write(row, pitch => isNatural ? new(pitch) : pitch.In(key));
        var clef = GenerateChord(row => InThisKey(row).SoundsWell());
        return new(key, clef, InThisKey(_questionChords));
    }

    /// <summary>Signs of neighbouring notes would stand in each other's way, so no chord has a second.</summary>
    private Clef GenerateChord(Func<List<List<Pitch>>, bool> suits)
    {
        var clef = MRandom.RandomBool() ? Clef.F : Clef.G;
        _questionChords = FirstlookingHarmonies.GetPattern(
            AllStages, ScoreLevel.G, clef == Clef.F, _questionChords, row => !row.Exists(HasSecond) && suits(row));
        return clef;
    }

    private static bool HasSecond(List<Pitch> chord) => chord.Exists(pitch => chord.Exists(other => pitch.GetDegree(other) == 1));

    private static List<List<PitchWithAccidental>> Write(List<List<Pitch>> row, Func<Pitch, PitchWithAccidental> write) =>
        row.ConvertAll(chord => chord.ConvertAll(pitch => write(pitch)));
}
