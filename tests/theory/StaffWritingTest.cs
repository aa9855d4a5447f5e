/*
 * Checks which signs StaffWriting puts before notes and on which line or space they stand. A row
 * of text is read into notes and bar ends, written in a key and clef, and the outcome is turned
 * back into a row of signs to compare with printed practice. The same row then goes through the
 * score engine's types, which must give identical places. Scales in every key close the check.
 */
using InGame.corvane2018;
using QuenteralMusicalScore;
using Key = InGame.corvane2018.Key;

namespace Tests.Theory;

/// <summary>Rows of notes as they stand in printed music: what sounds is given, where it stands and which signs it has is asked.</summary>
public sealed class StaffWritingTest
{
    // "-" is no sign, n a natural one; | is a bar line.
    [TestCase(Key.CMajor, "F#4 F#4 F4 F4 F#4", "# - n - #", TestName = "A sign holds until another one takes its line")]
    [TestCase(Key.CMajor, "F#4 F#5 F4", "# # n", TestName = "A sign holds in its own octave only")]
    [TestCase(Key.CMajor, "F#4 | F4 F#4 | F#4", "# - # #", TestName = "A bar line ends all signs")]
    [TestCase(Key.CMajor, "F#4 Gb4 G4 F4", "# b n n", TestName = "One key of the piano, two letters")]
    [TestCase(Key.CMajor, "E#4 F4 E4", "# - n", TestName = "E sharp leaves F alone")]
    [TestCase(Key.CMajor, "Cb5 B4 C5 B#4 C5", "b - n # -", TestName = "C flat and B sharp keep their letters")]
    [TestCase(Key.GMajor, "F#4 F4 F5 F#4 | F#4", "- n n # -", TestName = "The signature speaks again after a natural and a bar line")]
    [TestCase(Key.GMajor, "C#5 F#5 C5", "# - n", TestName = "C sharp is new to G major")]
    [TestCase(Key.FMajor, "Bb4 B4 Bb4 B#4", "- n b #", TestName = "B in F major")]
    [TestCase(Key.FSharpMinor, "F#4 E#4 F#4 E4 F4", "- # - n n", TestName = "The leading tone of F sharp minor stands on E")]
    [TestCase(Key.GSharpMinor, "G#4 Fx4 G#4 F#4", "- x - #", TestName = "A double sharp is taken back by a sharp")]
    [TestCase(Key.CFlatMajor, "Cb5 Fb4 C5 F4", "- - n n", TestName = "Flats on white keys")]
    [TestCase(Key.CSharpMajor, "B#3 E#4 B3", "- - n", TestName = "Sharps on white keys")]
    public void SignsAreThoseOfPrintedMusic(Key key, string row, string signs)
    {
        var (notes, barEnds) = Read(row);
        var places = StaffWriting.Write(key, Clef.G, notes, barEnds);
        // A place only says whether a sign is needed; which one follows from the note. In G major,
        // F#4 F4 F5 F#4 gives - n n #: the signature covers the first note, the natural on F4 does
        // not reach F5, and F#4 needs its sharp back.
        Assert.That(string.Join(' ', places.Select((place, i) => place.HasSign ? SignOf(notes[i]) : "-")), Is.EqualTo(signs));

        // the score engines name notes, clefs and keys in their own way
        List<ScorePitch> scoreNotes = [.. notes.Select(note => note.GetScorePitch())];
        Assert.That(StaffWriting.Write(key.ToKeySignature(), ClefType.GClef, scoreNotes, barEnds), Is.EqualTo(places));
        // The way there and back must lose neither sound nor spelling, or C flat could return as
        // B.
        Assert.That(scoreNotes.Select(note => note.GetPitch()), Is.EqualTo(notes));
    }

    // Steps above the middle line, read off printed music.
    [TestCase(Clef.G, "E4 F4 B4 F5 C4 E#4 Cb5 B#4", "-4 -3 0 4 -6 -4 1 0")]
    [TestCase(Clef.F, "G2 A2 D3 A3 C4 B#3 Cb4 Fb3", "-4 -3 0 4 6 5 6 2")]
    public void NotesStandWhereTheirLettersStand(Clef clef, string row, string steps) =>
        Assert.That(StaffWriting.Write(Key.CMajor, clef, Read(row).Notes).Select(place => place.Step), Is.EqualTo(steps.Split(' ').Select(int.Parse)));

    [Test]
    public void AScaleNeedsNoSignButThatOfAMinorKeysLeadingTone([Values] Key key)
    {
        var places = StaffWriting.Write(key, Clef.F, key.GetScale());
        // The seventh note, index 6, is raised in a minor key and so is missing from the
        // signature; in major the signature covers the whole scale.
        Assert.That(places.Index().Where(note => note.Item.HasSign).Select(note => note.Index), Is.EqualTo(key.IsMinor() ? new[] { 6 } : []));
    }

    /// <summary>
    /// What follows the letter is the sign. An empty rest means a natural, written n because -
    /// already stands for no sign at all.
    /// </summary>
    private static string SignOf(PitchWithAccidental note) => Spelling.Of(note)[1..] is { Length: > 0 } sign ? sign : "n";

    private static (List<PitchWithAccidental> Notes, List<int> BarEnds) Read(string row)
    {
        List<PitchWithAccidental> notes = [];
        List<int> barEnds = [];
        foreach (var word in row.Split(' '))
        {
            // A bar is recorded as the index of its last note, so a | must follow at least one
            // note: in F#4 | F4 F#4 | F#4 the bars end at 0 and 2.
            if (word == "|")
                barEnds.Add(notes.Count - 1);
            else
                notes.Add(Spelling.Note(word));
        }

        return (notes, barEnds);
    }
}
