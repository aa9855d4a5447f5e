/*
 * Checks the score engine's notes, staff positions, chords and scales. A ScorePitch holds letter,
 * sign and octave; its pitch is the sounding key with middle C at 60, and its location counts
 * letters without regard to the sign. Most tests move by letters with jump and then look at the
 * sound. Where two tables describe the same thing, such as clefs, inversions or scale chords, they
 * are checked against each other.
 */
using QuenteralMusicalScore;

namespace Tests.Theory;

public sealed class ScorePitchTest
{
    [TestCase("B", 1, "C6", TestName = "Octaves begin at C")]
    [TestCase("C", -1, "B4", TestName = "Below C lies another octave")]
    [TestCase("C", -7, "C4")]
    [TestCase("C", 9, "E6")]
    [TestCase("E", -16, "C3")]
    public void LettersCarryTheOctave(string letter, int steps, string expected)
    {
        // The middle octave has the number 5, so a step up from its B gives C6; nine steps up from
        // C are one octave and two letters, E6.
        var note = Natural(Enum.Parse<MusicScale>(letter), MusicOctave.middle).jump(steps);
        Assert.That(note.scale + "" + (int)note.octave, Is.EqualTo(expected));
    }

    [Test]
    public void ASignMovesTheSoundButNotTheLetter()
    {
        var cFlat = new ScorePitch(new(MusicScale.C, AccidentalType.flat), MusicOctave.middle);
        // The flat lowers pitch to 59 but leaves basePitch at 60 and location at 5 * 7 = 35.
        Assert.That((cFlat.pitch, cFlat.basePitch, cFlat.location), Is.EqualTo((59, 60, 35)));
        var bSharp = new ScorePitch(new(MusicScale.C, AccidentalType.sharp), MusicOctave.middle).prev();
        // Going back one letter keeps the sharp and lowers the octave: B of the octave below is
        // 59, and its sharp makes it 60.
        Assert.That((bSharp.scale, bSharp.octave, bSharp.pitch), Is.EqualTo((MusicScale.B, MusicOctave.down1, 60)));
        Assert.That(new ScorePitch(new(MusicScale.C, AccidentalType.sharp), MusicOctave.middle)
            .Equals(new ScorePitch(new(MusicScale.D, AccidentalType.flat), MusicOctave.middle)), Is.False, "the same key, but another note");
    }

    [Test]
    public void ABlackKeyHasNoOneSpelling()
    {
        Assert.That(ScorePitch.fromPitch(71).ToString(), Does.StartWith("octave:middle scale:B"));
        // The message names the key within its octave: 61 % 12 = 1.
        Assert.That(() => ScorePitch.fromPitch(61), Throws.ArgumentException.With.Message.EqualTo("1はどのスケールでもありません。"));
    }

    // The lines and spaces as every child learns them.
    [TestCase(ClefType.GClef, 0, 64)]
    [TestCase(ClefType.GClef, -2, 60)]
    [TestCase(ClefType.GClef, 5, 72)]
    [TestCase(ClefType.GClef, 8, 77)]
    [TestCase(ClefType.FClef, 0, 43)]
    [TestCase(ClefType.FClef, 3, 48)]
    [TestCase(ClefType.FClef, 8, 57)]
    [TestCase(ClefType.FClef, 10, 60)]
    public void LinesOfTheStaff(ClefType clef, int step, int midi)
    {
        var note = ClefInformation.getOctaveAndScale(clef, step);
        Assert.That(note.pitch, Is.EqualTo(midi));
        // Steps count from the bottom line, and getLocation must undo getOctaveAndScale.
        Assert.That(ClefInformation.getLocation(clef, note.octave, note.scale), Is.EqualTo(step));
        // ClefTypeInformation counts from the top line instead, eight steps above the bottom one,
        // hence the + 8.
        Assert.That(ClefTypeInformation.location0(clef), Is.EqualTo(Natural(note.scale, note.octave).location - step + 8), "both engines agree on the top line");
    }

    // Triads on D, from the lowest note up.
    [TestCase(InvertType.zero, "D5 F5 A5")]
    [TestCase(InvertType.one, "F5 A5 D6")]
    [TestCase(InvertType.two, "A5 D6 F6")]
    public void InversionsRaiseTheLowestNotes(InvertType invert, string notes)
    {
        var root = Natural(MusicScale.D, MusicOctave.middle);
        // Sorting by pitch makes the check independent of the order in which a chord's notes are
        // returned.
        string Named(IEnumerable<ScorePitch> chord) => string.Join(' ', chord.OrderBy(note => note.pitch).Select(note => note.scale + "" + (int)note.octave));
        Assert.That(Named(ScorePitchInformation.getChord(root, invert)), Is.EqualTo(notes));
        // Chord numbers are letter steps from the root: the first inversion of D F A has to come
        // out as steps 2, 4 and 7.
        Assert.That(Named(invert.getChordNumbers().Select(root.jump)), Is.EqualTo(notes));
    }

    // Triads on each degree: M major, m minor, d diminished.
    [TestCase(ScaleType.major, "MmmMMmd")]
    [TestCase(ScaleType.minor, "mdMmmMM")]
    [TestCase(ScaleType.harmonicMinor, "mdMmMMd")]
    public void ChordsOnTheDegrees(ScaleType type, string chords)
    {
        // Two rounds of seven degrees show that the eighth degree has the chord of the first
        // again. The enum's value serves as index into Mmd.
        for (var degree = 0; degree < 14; degree++)
            Assert.That("Mmd"[(int)ScaleTypeInformation.chordType(type, degree)], Is.EqualTo(chords[degree % 7]));
    }

    [Test]
    public void ChordsFitTheirScales()
    {
        foreach (var type in new[] { ScaleType.major, ScaleType.minor })
        {
            for (var degree = 0; degree < 7; degree++)
            {
                // Adding 12 before the remainder keeps an interval positive when the upper note's
                // number lies below the lower one's: from 11 to 2 it gives 3.
                int Above(int step) => (ScaleTypeInformation.pitch(type, degree + step) - ScaleTypeInformation.pitch(type, degree) + 12) % 12;
                Assert.That(ScaleTypeInformation.chordType(type, degree).pitches(), Is.EqualTo(new[] { 0, Above(2), Above(4) }));
            }
        }
    }

    private static ScorePitch Natural(MusicScale scale, MusicOctave octave) => new(new(scale, AccidentalType.none), octave);
}
