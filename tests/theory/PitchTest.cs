/*
 * Checks how the keys of the piano are named, placed on a staff, stepped through and given signs.
 * A Pitch is a sounding key, numbered in semitones from C4 = 0, while PitchWithAccidental adds the
 * sign it is written with, and the two together decide letter and height. Expected letters come
 * from Spelling, which reads them off the staff height, so names and heights are checked against
 * each other. The last tests turn a ScorePitch, which stores letter and sign instead of the
 * sounding key, into that form.
 */
using InGame.corvane2018;
using QuenteralMusicalScore;

namespace Tests.Theory;

public sealed class PitchTest
{
    // German, English, Italian, then Japanese written sharp, flat and natural.
    [TestCase(Pitch.C4, "C", "C", "Do", "し#", "ど", "ど")]
    [TestCase(Pitch.Cis4, "Cis", "C sharp", "Do diesis", "ど#", "れ♭", "れ♭")]
    [TestCase(Pitch.D4, "D", "D", "Re", "れ", "れ", "れ")]
    [TestCase(Pitch.Dis4, "Dis", "D sharp", "Re diesis", "れ#", "み♭", "み♭")]
    [TestCase(Pitch.E4, "E", "E", "Mi", "み", "ふぁ♭", "み")]
    [TestCase(Pitch.F4, "F", "F", "Fa", "み#", "ふぁ", "ふぁ")]
    [TestCase(Pitch.Fis4, "Fis", "F sharp", "Fa diesis", "ふぁ#", "そ♭", "そ♭")]
    [TestCase(Pitch.G4, "G", "G", "So", "そ", "そ", "そ")]
    [TestCase(Pitch.Gis4, "Gis", "G sharp", "So diesis", "そ#", "ら♭", "ら♭")]
    [TestCase(Pitch.A4, "A", "A", "La", "ら", "ら", "ら")]
    [TestCase(Pitch.Ais4, "Ais", "A sharp", "La diesis", "ら#", "し♭", "し♭")]
    [TestCase(Pitch.H4, "H", "B", "Si", "し", "ど♭", "し")]
    public void EveryNoteHasItsNameInFourLanguages(
        Pitch pitch, string german, string english, string italian, string sharp, string flat, string natural)
    {
        // GetOctaves includes the key itself here, so each row is checked in all seven octaves.
        foreach (var octave in pitch.GetOctaves())
        {
            Assert.That(octave.ToGerman(), Is.EqualTo(german));
            Assert.That(octave.ToEnglish(), Is.EqualTo(english));
            Assert.That(octave.ToItalic(), Is.EqualTo(italian));
            // The sign asked for picks the letter: C written sharp becomes B sharp (し#), while D,
            // which is no single sharp of another white key, stays れ.
            Assert.That(octave.ToJapanese(Accidental.Sharp), Is.EqualTo(sharp));
            Assert.That(octave.ToJapanese(Accidental.Flat), Is.EqualTo(flat));
            Assert.That(octave.ToJapanese(), Is.EqualTo(natural));
            Assert.That(octave.HasAccidental(), Is.EqualTo(english.Contains("sharp")));
        }
    }

    // Octaves of written notes turn between B and C, whatever sounds.
    [TestCase(Pitch.C4, Accidental.Sharp, -1, "B#", TestName = "B sharp stands below middle C")]
    [TestCase(Pitch.H4, Accidental.Flat, 7, "Cb", TestName = "C flat stands in the next octave")]
    [TestCase(Pitch.E4, Accidental.Flat, 3, "Fb", TestName = "F flat stands on F")]
    [TestCase(Pitch.F4, Accidental.Sharp, 2, "E#", TestName = "E sharp stands on E")]
    [TestCase(Pitch.Cis4, Accidental.Flat, 1, "Db", TestName = "D flat stands on D")]
    [TestCase(Pitch.Cis4, Accidental.Sharp, 0, "C#", TestName = "C sharp stands on C")]
    [TestCase(Pitch.D4, Accidental.DoubleSharp, 0, "Cx", TestName = "C double sharp stands on C")]
    [TestCase(Pitch.G4, Accidental.DoubleSharp, 3, "Fx", TestName = "F double sharp stands on F")]
    [TestCase(Pitch.H3, Accidental.Natural, -1, "B", TestName = "B stands below middle C")]
    public void WrittenNotesStandOnTheirLetter(Pitch pitch, Accidental accidental, int height, string name)
    {
        var note = new PitchWithAccidental(pitch, accidental);
        // Heights count letters from C4 = 0, seven to an octave, and ignore how far the sign moves
        // the sound.
        Assert.That(note.HeightOnSheet(), Is.EqualTo(height));
        Assert.That(Spelling.Of(note), Is.EqualTo(name));
        // For C flat the letter gives -1 and height 7 adds one octave, so -1 + 12 = 11, the key
        // H4. Floor is needed below middle C: B sharp at height -1 has to fall into octave -1,
        // where integer division would give 0.
        Assert.That((int)pitch, Is.EqualTo(Spelling.Semitones(name) + 12 * (int)Math.Floor(height / 7.0)), "what sounds is letter and sign");
    }

    // Who draws a whole answer in one sign hands over such notes too.
    [Test]
    public void AWhiteKeyThatIsNoSharpStandsOnItsOwnLetter([Values(Pitch.D4, Pitch.E4, Pitch.G4, Pitch.A4, Pitch.H4)] Pitch pitch) =>
        Assert.That(pitch.HeightOnSheet(Clef.G, Accidental.Sharp), Is.EqualTo(pitch.HeightOnSheet(Clef.G)));

    /// <summary>
    /// With a clef the height counts from the middle line of the staff, no longer from C4.
    /// </summary>
    [TestCase(Clef.G, Pitch.H4)]
    [TestCase(Clef.F, Pitch.D3)]
    [TestCase(Clef.C, Pitch.A3)]
    [TestCase(Clef.CenterC, Pitch.C4)]
    public void EachClefHasItsMiddleLine(Clef clef, Pitch middle) => Assert.That(middle.HeightOnSheet(clef), Is.Zero);

    [Test]
    public void WrittenNotesAreNamedInLettersAndKatakana()
    {
        var bSharp = new PitchWithAccidental(Pitch.C5, Accidental.Sharp);
        // On a signed note ToItalic gives katakana, whereas on a bare Pitch it gives Latin
        // syllables such as Do. The sharp is the plain # but the flat is the music sign ♭, unlike
        // the b that Spelling writes.
        Assert.That((bSharp.ToString(), bSharp.ToItalic(), bSharp.ToJapanese()), Is.EqualTo(("B#", "シ#", "し#")));
        var gFlat = new PitchWithAccidental(Pitch.Fis3, Accidental.Flat);
        Assert.That((gFlat.ToString(), gFlat.ToItalic()), Is.EqualTo(("G♭", "ソ♭")));
        Assert.That(new PitchWithAccidental(Pitch.F4).ToItalic(), Is.EqualTo("ファ"));
    }

    /// <summary>
    /// The number counts keys from C1 = 01, so E4 is 3 * 12 + 5 = 41. A black key takes the
    /// syllable of the white key below it and a final s.
    /// </summary>
    [TestCase(Pitch.C1, "01do1")]
    [TestCase(Pitch.E4, "41mi4")]
    [TestCase(Pitch.Cis4, "38do4s")]
    [TestCase(Pitch.Ais4, "47la4s")]
    [TestCase(Pitch.H7, "84si7")]
    public void SamplesAreNamedByKeySyllableAndOctave(Pitch pitch, string name) => Assert.That(pitch.ToAudioClipName(), Is.EqualTo(name));

    [Test]
    public void NeighboursAndOctaves()
    {
        Assert.That(Pitch.C4.GetOctaves(contaisSelf: false), Is.EqualTo(new[] { Pitch.C1, Pitch.C2, Pitch.C3, Pitch.C5, Pitch.C6, Pitch.C7 }));
        Assert.That(Pitch.H4.GetOctaves(), Has.Count.EqualTo(7).And.No.Member(Pitch.Invalid));
        // 42 equals six octaves of seven white keys; the true in the next call lets the black keys
        // in as well, hence twelve from C4 to H4.
        Assert.That(PitchExtension.GetPitches(), Has.Count.EqualTo(42));
        Assert.That(PitchExtension.GetPitches(Pitch.C4, Pitch.H4, true), Has.Count.EqualTo(12));
        Assert.That(PitchExtension.GetPitches(Pitch.D4, Pitch.C4), Is.Empty);
        // Get steps over white keys, not semitones: two up from C4 is E4 and two down is A3.
        Assert.That((Pitch.C4.Get(2), Pitch.C4.Get(-2)), Is.EqualTo((Pitch.E4, Pitch.A3)));
        Assert.That(() => Pitch.H6.Get(1), Throws.InstanceOf<ArgumentOutOfRangeException>());
        // GetAnyOn picks at random, so the test draws 50 times and asks only that no octave
        // outside the three turns up.
        Assert.That(Enumerable.Range(0, 50).Select(_ => new PitchWithAccidental(Pitch.C1).GetAnyOn(Clef.G).Pitch).Distinct(), Is.SubsetOf(new[] { Pitch.C4, Pitch.C5, Pitch.C6 }));
    }

    [Test]
    public void OnlyAWhiteKeyTakesASign()
    {
        // Adding a sign moves the sound along with it: E4 with a sharp is the key F4, written as E
        // sharp.
        Assert.That(Pitch.E4.Add(Accidental.Sharp), Is.EqualTo(new PitchWithAccidental(Pitch.F4, Accidental.Sharp)));
        Assert.That(() => Pitch.Fis4.Add(Accidental.Flat), Throws.ArgumentException.With.Message.EqualTo("白鍵のみ臨時記号が付与できる 引数:Fis4"));
        var note = new PitchWithAccidental(Pitch.D4, Accidental.Sharp);
        // A note that already bears a sign ignores another one, so the first sign must still be
        // there afterwards.
        note.Add(Accidental.Flat);
        Assert.That(note, Is.EqualTo(new PitchWithAccidental(Pitch.D4, Accidental.Sharp)));
    }

    [TestCase(MusicScale.C, AccidentalType.flat, MusicOctave.middle, Pitch.H3, Accidental.Flat)]
    [TestCase(MusicScale.B, AccidentalType.sharp, MusicOctave.middle, Pitch.C5, Accidental.Sharp)]
    [TestCase(MusicScale.F, AccidentalType.doubleSharp, MusicOctave.up1, Pitch.G5, Accidental.DoubleSharp)]
    [TestCase(MusicScale.G, AccidentalType.none, MusicOctave.down2, Pitch.G2, Accidental.Natural)]
    public void ScoreNotesKeepSoundAndSign(MusicScale scale, AccidentalType type, MusicOctave octave, Pitch pitch, Accidental accidental)
    {
        var written = new ScorePitch(new(scale, type), octave);
        Assert.That(written.GetPitch(), Is.EqualTo(new PitchWithAccidental(pitch, accidental)));
        // ScorePitch numbers its keys with middle C at 60 and Pitch with C4 at 0. C flat in the
        // middle octave is therefore 59 here and -1, or H3, there.
        Assert.That(written.pitch, Is.EqualTo((int)pitch + 60));
    }

    [Test]
    public void ANoteBeyondTheKeyboardIsNoPitch() =>
        Assert.That(() => new ScorePitch(new(MusicScale.C, AccidentalType.none), MusicOctave.up4).GetPitch(), Throws.InvalidOperationException);
}
