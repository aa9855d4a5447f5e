/*
 * Checks what is chosen and drawn for stages of notes, melodies and chords. CourseTask turns a
 * place in the course into a kind of question with its own grade, stage and level, and the makers
 * of lines and chord rows are tested apart from it. They are given the previous result so that the
 * same one does not come twice in a row. Lines drives that feedback for single notes, and the
 * chord test keeps its own.
 */
using Engine;
using InGame.corvane2018;
using InGame.corvane2019;
using InGame.corvane2019.FirstLooking;

namespace Tests.Games;

/// <summary>What is drawn for the stages of notes, melodies and chords.</summary>
public sealed class SightReadingLinesTest : DrawnQuestions
{
    /// <summary>
    /// The outcome can depend on how many were asked: stage 2 of grade 1 at level B stays stage 2
    /// with 3 asked and becomes stage 1 with 4 or 11.
    /// </summary>
    [TestCase(1, 0, ScoreLevel.A, 0, "Main G1 37 A")]
    [TestCase(1, 0, ScoreLevel.B, 5, "Main G2 19 B")]
    [TestCase(1, 0, ScoreLevel.G, 9, "Accidental G2 38 G")]
    [TestCase(1, 14, ScoreLevel.A, 4, "SingleNotes G1 14 A")]
    [TestCase(1, 2, ScoreLevel.B, 3, "SingleNotes G1 2 B")]
    [TestCase(1, 2, ScoreLevel.B, 4, "SingleNotes G1 1 B")]
    [TestCase(1, 2, ScoreLevel.B, 11, "SingleNotes G1 1 B")]
    [TestCase(2, 2, ScoreLevel.G, 5, "SingleNotes G2 2 G")]
    [TestCase(2, 2, ScoreLevel.G, 9, "SingleNotes G2 1 G")]
    [TestCase(1, 1, ScoreLevel.G, 4, "SingleNotes G1 1 G")]
    [TestCase(1, 15, ScoreLevel.G, 4, "Main G1 15 G")]
    [TestCase(2, 24, ScoreLevel.A, 0, "Main G2 24 A")]
    [TestCase(2, 25, ScoreLevel.A, 0, "Rhythm G2 25 A")]
    [TestCase(2, 34, ScoreLevel.A, 0, "Main G2 34 A")]
    [TestCase(2, 46, ScoreLevel.A, 0, "Accidental G2 46 A")]
    [TestCase(2, 47, ScoreLevel.A, 0, "Song G2 47 A")]
    [TestCase(3, 30, ScoreLevel.A, 0, "Main G3 30 A")]
    [TestCase(3, 44, ScoreLevel.A, 0, "Song G3 44 A")]
    public void EachStageAsksItsKindOfQuestion(int grade, int stage, ScoreLevel level, int asked, string expected)
    {
        var task = CourseTask.For((Grade)grade, stage, level, asked);
        Assert.That($"{task.Kind} {task.Grade} {task.Stage} {task.Level}", Is.EqualTo(expected));
    }

    [Test]
    public void TheFirstFiveKeysGoDownAndUpInTurn()
    {
        var lines = new NoteLines(15, isAdvanced: false);
        // The arguments are the same each time, so the change of direction has to come from what
        // the maker itself remembers.
        Assert.That(Enumerable.Range(0, 3).Select(_ => string.Join(' ', lines.GetQuestion(ScoreLevel.A, isB2: false, []).Pitches)), Is.EqualTo(new[]
        {
            "G4 F4 E4 D4 C4", "C4 D4 E4 F4 G4", "G4 F4 E4 D4 C4",
        }));
    }

    // Steps between the notes: which stages leap, and how often.
    [TestCase(18, 0)]
    [TestCase(19, 1)]
    [TestCase(21, 1)]
    public void MelodiesOfLevelBWalkAndLaterLeapOnce(int stage, int leaps)
    {
        // Neighbouring notes are paired by zipping the line with itself shifted by one; C4 to D4
        // is one step, C4 to E4 is two and so a leap.
        foreach (var line in Lines(previous => new NoteLines(stage, isAdvanced: true).GetQuestion(ScoreLevel.B, isB2: true, previous)))
            Assert.That(line.Pitches.Zip(line.Pitches.Skip(1), PitchExtension.GetDegree).Count(step => step > 1), Is.EqualTo(leaps), string.Join(' ', line.Pitches));
    }

    [Test]
    public void EveryLineCanBeReadAndIsAnotherOneThanBefore([Range(13, 38)] int stage, [Values] ScoreLevel level, [Values] bool isAdvanced)
    {
        // the first grade comes to these lines from stage 15 on
        var lines = new NoteLines(Math.Max(stage, isAdvanced ? 13 : 15), isAdvanced);
        var previous = new List<Pitch>();
        // Stages 13 to 21 come from NoteLines and 22 to 38 from FingerLines; both are given the
        // line before.
        foreach (var line in Lines(before => stage < 22 ? lines.GetQuestion(level, isB2: false, before) : FingerLines.GetQuestion(stage, level, isAdvanced, isLate: false, before)))
        {
            Assert.That(line.Pitches, Is.Not.EqualTo(previous));
            // Heights may lie on either side of zero, at most 11 away.
            Assert.That(line.Pitches.Select(pitch => Math.Abs(pitch.HeightOnSheet(line.Clef))), Is.All.LessThanOrEqualTo(11));
            Assert.That(line.Clef, isAdvanced ? Is.AnyOf(Clef.G, Clef.F) : Is.EqualTo(Clef.G));
            previous = line.Pitches;
        }
    }

    [Test]
    public void RowsOfChordsKeepWhatIsAskedOfThemAndNeverRepeat([Range(39, 56)] int stage, [Values] ScoreLevel level, [Values] bool isFClef)
    {
        List<List<Pitch>> previous = [];
        for (var i = 0; i < 30; i++)
        {
            var row = FirstlookingHarmonies.GetPattern(stage, level, isFClef, previous, row => row[0][0].ToEnglish() != "C");
            Assert.That(row, Is.Not.EqualTo(previous));
            Assert.That(row[0][0].ToEnglish(), Is.Not.EqualTo("C"));
            Assert.That(row.SelectMany(chord => chord), Is.All.InRange(isFClef ? Pitch.G1 : Pitch.G3, isFClef ? Pitch.F4 : Pitch.F6));
            previous = row;
        }
    }

    /// <summary>
    /// A condition that refuses all rows must still lead to a row of three chords, not to an
    /// endless search or an error.
    /// </summary>
    [Test]
    public void WhereNoRowSuitsTheNearestServes() =>
        Assert.That(FirstlookingHarmonies.GetPattern(39, ScoreLevel.A, isFClef: false, [], _ => false), Has.Count.EqualTo(3));

    /// <summary>
    /// Draws a line only when the caller asks for one and hands it to the next draw as its
    /// previous; the first draw gets an empty list.
    /// </summary>
    private static IEnumerable<PitchesWithFingerNumber> Lines(Func<List<Pitch>, PitchesWithFingerNumber> draw)
    {
        List<Pitch> previous = [];
        for (var i = 0; i < 40; i++)
        {
            var line = draw(previous);
            previous = line.Pitches;
            yield return line;
        }
    }
}
