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

        var clef = GenerateChord(row => row.Exists(chord => chord.Exists(pitch => CanBeAltered(lesson, pitch))));
        var altered = _questionChords.SelectMany(chord => chord).Distinct().Where(pitch => CanBeAltered(lesson, pitch)).ToList();
        if (lesson == SignLesson.Sharps && altered.Count > 0)
            altered = [altered.GetRandom()];
        else
            _originalChords = Written(Key.CMajor, clef, pitch => new(pitch));
        return Written(Key.CMajor, clef, pitch => altered.Contains(pitch) ? pitch.Add(lesson.Sign()) : new(pitch));
    }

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
        var clef = GenerateChord(_ => true);
        var key = KeyExtension.GetKey(lesson.Sign(), Chance.Range(1, MaxKeySignature + 1));
        var isNatural = lesson >= SignLesson.LongSharps && MRandom.RandomBool();
        return Written(key, clef, pitch => isNatural ? new(pitch) : pitch.In(key));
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

    private ChordRow Written(Key key, Clef clef, Func<Pitch, PitchWithAccidental> write) => new(key, clef, _questionChords.ConvertAll(chord => chord.ConvertAll(pitch => write(pitch))));
}
