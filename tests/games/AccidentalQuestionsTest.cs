/*
 * Draws many melodies and chord rows for the sign lessons and checks which signs and keys come,
 * and how altered and plain versions follow each other. Melodies go through a helper that hands
 * each one to the next draw as its previous, while chord rows come straight from their maker. The
 * base class mounts the tables and seeds the chances. Some rules must hold for each draw, others
 * only ask that something turns up among them.
 */
using Engine;
using InGame.corvane2018;
using InGame.corvane2019;
using InGame.corvane2019.FirstLooking;
using Tests.Theory;
using Key = InGame.corvane2018.Key;

namespace Tests.Games;

/// <summary>What is drawn for the stages of sharps, flats and keys. Each case draws often enough to meet every rule.</summary>
public sealed class AccidentalQuestionsTest : DrawnQuestions
{
    private const int Draws = 150;

    /// <summary>
    /// NUnit by default uses one fixture object for all cases, so what the makers remember can
    /// carry over from case to case.
    /// </summary>
    private readonly AccidentalMelodies _melodies = new();
    private readonly AccidentalChords _chords = new();

    // All signs that come, as written notes without their octaves.
    [TestCase(SignLesson.Sharps, "A# C# D# F# G#")]
    [TestCase(SignLesson.AllSharps, "A# B# C# D# E# F# G#")]
    [TestCase(SignLesson.Flats, "Ab Bb Db Eb Gb")]
    [TestCase(SignLesson.AllFlats, "Ab Bb Cb Db Eb Fb Gb")]
    [TestCase(SignLesson.LongSharps, "A# B# C# D# E# F# G#")]
    [TestCase(SignLesson.LongFlats, "Ab Bb Cb Db Eb Fb Gb")]
    public void EachLessonHasItsSigns(SignLesson lesson, string signs)
    {
        var signed = Melodies(lesson, ScoreLevel.A).SelectMany(melody => melody.Pitches).Where(note => note.Accidental != Accidental.Natural);
        Assert.That(signed.Select(Spelling.Of).Distinct().Order(StringComparer.Ordinal), Is.EqualTo(signs.Split(' ')));
    }

    [TestCase(SignLesson.SharpKeys, ScoreLevel.A, "GMajor DMajor AMajor")]
    [TestCase(SignLesson.SharpKeys, ScoreLevel.B, "GMajor DMajor AMajor EMajor")]
    [TestCase(SignLesson.FlatKeys, ScoreLevel.A, "FMajor BFlatMajor EFlatMajor")]
    [TestCase(SignLesson.FlatKeys, ScoreLevel.B, "FMajor BFlatMajor EFlatMajor AFlatMajor")]
    public void AMelodyInAKeyNeedsNoSignsOfItsOwn(SignLesson lesson, ScoreLevel level, string keys)
    {
        var melodies = Melodies(lesson, level);
        Assert.That(melodies.Select(melody => melody.Key).Distinct(), Is.EquivalentTo(keys.Split(' ').Select(Enum.Parse<Key>)));
        // F sharp in G major is covered by the signature and has no sign at its place; the next
        // check makes sure that such altered notes do occur.
        Assert.That(melodies.SelectMany(melody => StaffWriting.Write(melody.Key, melody.Clef, melody.Pitches)).Where(place => place.HasSign), Is.Empty);
        Assert.That(melodies.SelectMany(melody => melody.Pitches).Any(note => note.Accidental != Accidental.Natural));
    }

    [TestCase(SignLesson.AllSharps, 1, "FC")]
    [TestCase(SignLesson.Flats, -1, "DEGAB")]
    [TestCase(SignLesson.AllFlats, -1, "CDFGA")]
    public void AnOldMelodyComesWithOneNoteAlteredAndThenAsItWas(SignLesson lesson, int semitones, string letters)
    {
        var melodies = Melodies(lesson, ScoreLevel.B);
        var pairs = 0;
        for (var i = 0; i + 1 < melodies.Count; i++)
        {
            var (altered, plain) = (melodies[i], melodies[i + 1]);
            // Compares the sounds place by place and keeps the distinct changes: F4 raised by a
            // semitone in two places is one entry, (F4, 1).
            var changes = altered.Sounds.Zip(plain.Sounds, (one, other) => (Old: other, Way: one - other)).Where(change => change.Way != 0).Distinct().ToList();
            // Zip stops at the shorter melody, so the lengths are compared as well; neighbours
            // that do not form a pair are passed over.
            if (altered.Sounds.Count != plain.Sounds.Count || changes is not [(var old, var way)] || way != semitones)
                continue;
            pairs++;
            Assert.That(letters, Does.Contain(old.ToEnglish()));
            Assert.That((altered.Clef, plain.Pitches.TrueForAll(note => note.Accidental == Accidental.Natural)), Is.EqualTo((plain.Clef, true)));
            // The plain melody is used up, so it is not tried as the altered half of another pair.
            i++;
        }

        // 150 melodies hold at most 75 pairs; more than 50 are asked for.
        Assert.That(pairs, Is.GreaterThan(Draws / 3));
    }

    // The letters that are altered in chords; "?" is one of them.
    [TestCase(SignLesson.Sharps, "?# FCGDA", false)]
    [TestCase(SignLesson.AllSharps, "F# C#", true)]
    [TestCase(SignLesson.Flats, "Bb Eb", true)]
    [TestCase(SignLesson.AllFlats, "Bb Eb", true)]
    public void ChordsTakeTheSignsOfTheirLesson(SignLesson lesson, string signs, bool comesAgain)
    {
        for (var i = 0; i < Draws; i++)
        {
            var notes = _chords.GetQuestion(lesson).Chords.SelectMany(chord => chord).ToList();
            var signed = notes.Where(note => note.Accidental != Accidental.Natural).Distinct().ToList();
            Assert.That(signed, Is.Not.Empty);
            // With '?' the letters start at index 3, here FCGDA, and exactly one distinct note,
            // octave included, is altered. Otherwise the notes with a listed letter are altered
            // and no others.
            if (signs[0] == '?')
                Assert.That((signed.Count, signs[3..].Contains(Spelling.Of(signed[0])[0])), Is.EqualTo((1, true)));
            else
                Assert.That(notes.Where(note => signs.Contains(Spelling.Of(note)[0])), Is.EquivalentTo(notes.Where(signed.Contains)), "all of them or none");
            if (!comesAgain)
                continue;
            // In these lessons the rows come in pairs: this call must return the row just drawn,
            // without its signs. Leaving it out would put the loop out of step.
            var again = _chords.GetQuestion(lesson).Chords.SelectMany(chord => chord).ToList();
            Assert.That(again.Select(note => note.Pitch), Is.EqualTo(notes.Select(note => note.GetPitchWithoutAccidental())));
            Assert.That(again.TrueForAll(note => note.Accidental == Accidental.Natural));
        }
    }

    [TestCase(SignLesson.SharpKeys, false)]
    [TestCase(SignLesson.LongFlats, true)]
    public void ChordsInAKeyFollowItOrTakeItBack(SignLesson lesson, bool canTakeBack)
    {
        var signs = Enumerable.Range(0, Draws).Select(_ => _chords.GetQuestion(lesson))
            .Select(row => StaffWriting.Write(row.Key, row.Clef, [.. row.Chords.SelectMany(chord => chord)]).Any(place => place.HasSign)).ToList();
        // Rows without signs must turn up in both lessons, rows with signs only where the key can
        // be taken back.
        Assert.That((signs.Contains(true), signs.Contains(false)), Is.EqualTo((canTakeBack, true)));
    }

    [Test]
    public void ARowOfChordsEndsWithPlainIntervals([Values] SignLesson lesson)
    {
        (int Steps, int Semitones)[] plain = [(0, 0), (1, 1), (1, 2), (2, 3), (2, 4), (3, 5), (4, 7), (5, 8), (5, 9), (6, 10), (6, 11)];
        for (var i = 0; i < Draws; i++)
        {
            var last = _chords.GetQuestion(lesson).Chords[^1];
            // Pairs each note with the higher ones of its chord and folds octaves away: C4 to E5
            // is 9 steps and 16 semitones, which becomes (2, 4).
            var intervals = last.SelectMany(low => last.Where(high => high.Pitch > low.Pitch), (low, high) => (low.GetDegree(high) % 7, (high.Pitch - low.Pitch) % 12));
            // An augmented fourth, (3, 6), is not in the list and would fail.
            Assert.That(intervals, Is.SubsetOf(plain), string.Join('+', last));
        }
    }

    /// <summary>No two in a row are the same.</summary>
    private List<PitchesWithAccidentalAndFingerNumber> Melodies(SignLesson lesson, ScoreLevel level)
    {
        List<PitchesWithAccidentalAndFingerNumber> melodies = [];
        for (var i = 0; i < Draws; i++)
        {
            var previous = melodies.LastOrDefault()?.Sounds ?? [];
            melodies.Add(_melodies.GetQuestion(lesson, level, isLate: i % 2 == 0, previous));
            Assert.That(melodies[^1].Sounds, Is.Not.EqualTo(previous));
        }

        return melodies;
    }
}
