/*
 * Compares both key models of the app, Key and KeySignatureType, with one table of 30 keys, so
 * that neither can drift from the other or from music theory. Each row of Book drives one run of
 * EveryKeyIsSpelledAsInTheBook, which derives signature and natural scale from the row and checks
 * scales, signs and names against them. The remaining tests cover where signs are drawn, how a key
 * is found from its signs, steps along a scale and random choice. Tests that seed Chance share its
 * source with all other code.
 */
using Engine;
using InGame.corvane2018;
using QuenteralMusicalScore;
using Key = InGame.corvane2018.Key;

namespace Tests.Theory;

/// <summary>The 30 keys as a theory book lists them, in both of the app's key models.</summary>
public sealed class KeyTest
{
    // Scales in the harmonic minor; x is a double sharp. Signature: sharps, or flats below 0.
    private static readonly object[][] Book =
    [
        [Key.CMajor, KeySignatureType.CDur, 0, "C D E F G A B C", "ハ長調", "C dur", "つぇー"],
        [Key.GMajor, KeySignatureType.GDur, 1, "G A B C D E F# G", "ト長調", "G dur", "げー"],
        [Key.DMajor, KeySignatureType.DDur, 2, "D E F# G A B C# D", "ニ長調", "D dur", "でー"],
        [Key.AMajor, KeySignatureType.ADur, 3, "A B C# D E F# G# A", "イ長調", "A dur", "あー"],
        [Key.EMajor, KeySignatureType.EDur, 4, "E F# G# A B C# D# E", "ホ長調", "E dur", "えー"],
        [Key.BMajor, KeySignatureType.BDur, 5, "B C# D# E F# G# A# B", "ロ長調", "H dur", "はー"],
        [Key.FSharpMajor, KeySignatureType.FsDur, 6, "F# G# A# B C# D# E# F#", "嬰ヘ長調", "Fis dur", "ふぃす"],
        [Key.CSharpMajor, KeySignatureType.CsDur, 7, "C# D# E# F# G# A# B# C#", "嬰ハ長調", "Cis dur", "つぃす"],
        [Key.FMajor, KeySignatureType.FDur, -1, "F G A Bb C D E F", "ヘ長調", "F dur", "えふ"],
        [Key.BFlatMajor, KeySignatureType.BfDur, -2, "Bb C D Eb F G A Bb", "変ロ長調", "B dur", "べー"],
        [Key.EFlatMajor, KeySignatureType.EfDur, -3, "Eb F G Ab Bb C D Eb", "変ホ長調", "Es dur", "えす"],
        [Key.AFlatMajor, KeySignatureType.AfDur, -4, "Ab Bb C Db Eb F G Ab", "変イ長調", "As dur", "あす"],
        [Key.DFlatMajor, KeySignatureType.DfDur, -5, "Db Eb F Gb Ab Bb C Db", "変ニ長調", "Des dur", "です"],
        [Key.GFlatMajor, KeySignatureType.GfDur, -6, "Gb Ab Bb Cb Db Eb F Gb", "変ト長調", "Ges dur", "げす"],
        [Key.CFlatMajor, KeySignatureType.CfDur, -7, "Cb Db Eb Fb Gb Ab Bb Cb", "変ハ長調", "Ces dur", "つぇす"],
        [Key.AMinor, KeySignatureType.aMoll, 0, "A B C D E F G# A", "イ短調", "a moll", "あー"],
        [Key.EMinor, KeySignatureType.eMoll, 1, "E F# G A B C D# E", "ホ短調", "e moll", "えー"],
        [Key.BMinor, KeySignatureType.bMoll, 2, "B C# D E F# G A# B", "ロ短調", "h moll", "はー"],
        [Key.FSharpMinor, KeySignatureType.fsMoll, 3, "F# G# A B C# D E# F#", "嬰ヘ短調", "fis moll", "ふぃす"],
        [Key.CSharpMinor, KeySignatureType.csMoll, 4, "C# D# E F# G# A B# C#", "嬰ハ短調", "cis moll", "つぃす"],
        [Key.GSharpMinor, KeySignatureType.gsMoll, 5, "G# A# B C# D# E Fx G#", "嬰ト短調", "gis moll", "ぎす"],
        [Key.DSharpMinor, KeySignatureType.dsMoll, 6, "D# E# F# G# A# B Cx D#", "嬰ニ短調", "dis moll", "でぃす"],
        [Key.ASharpMinor, KeySignatureType.asMoll, 7, "A# B# C# D# E# F# Gx A#", "嬰イ短調", "ais moll", "あいす"],
        [Key.DMinor, KeySignatureType.dMoll, -1, "D E F G A Bb C# D", "ニ短調", "d moll", "でー"],
        [Key.GMinor, KeySignatureType.gMoll, -2, "G A Bb C D Eb F# G", "ト短調", "g moll", "げー"],
        [Key.CMinor, KeySignatureType.cMoll, -3, "C D Eb F G Ab B C", "ハ短調", "c moll", "つぇー"],
        [Key.FMinor, KeySignatureType.fMoll, -4, "F G Ab Bb C Db E F", "ヘ短調", "f moll", "えふ"],
        [Key.BFlatMinor, KeySignatureType.bfMoll, -5, "Bb C Db Eb F Gb A Bb", "変ロ短調", "b moll", "べー"],
        [Key.EFlatMinor, KeySignatureType.efMoll, -6, "Eb F Gb Ab Bb Cb D Eb", "変ホ短調", "es moll", "えす"],
        [Key.AFlatMinor, KeySignatureType.afMoll, -7, "Ab Bb Cb Db Eb Fb G Ab", "変イ短調", "as moll", "あす"],
    ];

    /// <summary>
    /// The order in which sharps are added. Read from the end it is the order of the flats, so this
    /// one array serves both.
    /// </summary>
    private static readonly string[] SharpOrder = ["F", "C", "G", "D", "A", "E", "B"];

    [TestCaseSource(nameof(Book))]
    public void EveryKeyIsSpelledAsInTheBook(Key key, KeySignatureType type, int signs, string scale, string japanese, string german, string reading)
    {
        var notes = scale.Split(' ');
        Assert.That(key.GetScale().Select(Spelling.Of), Is.EqualTo(notes));
        // Spelling and sound are checked separately, because names such as Fx and G differ while
        // the sound is the same.
        Assert.That(key.GetScale().Select(note => (int)note.Pitch), Is.EqualTo(Spelling.Upwards(notes, 4)), "what sounds");
        // Two octaves are 24 semitones, which also shows that a call without an argument means
        // octave 4.
        Assert.That(key.GetScale(6)[0].Pitch - key.GetScale()[0].Pitch, Is.EqualTo(24));
        Assert.That(Spelling.Of(key.GetTonic()), Is.EqualTo(notes[0]));
        // The tonic stays between C4 and H4 by its sound. The C flat of C flat major therefore has
        // to be H4, not the H below C4.
        Assert.That(key.GetTonic().Pitch, Is.InRange(Pitch.C4, Pitch.H4));

        // Without the raised seventh the scale is the signature's.
        var signature = signs > 0 ? SharpOrder[..signs] : SharpOrder[(7 + signs)..];
        // Each note is cut to its letter and takes a sign only if the signature has one there. In
        // G minor the signature is E and B, so the raised F# becomes F again. In D sharp minor Cx
        // becomes C#. For signs = 0 the slice above starts at 7 and is empty.
        var natural = notes[..7].Select(note => note[..1] + (signature.Contains(note[..1]) ? signs > 0 ? "#" : "b" : "")).ToArray();
        // The scale ends with the tonic an octave higher, so only the first seven notes are
        // compared.
        Assert.That(key.GetScale(4, MinorScale.Natural).Take(7).Select(Spelling.Of), Is.EqualTo(natural));
        Assert.That(KeySignatureInformation.getScoreScales(type).Select(Spelling.Of), Is.EqualTo(natural));
        // ScorePitch counts in MIDI numbers, 60 above the numbers of Pitch, hence the subtraction.
        Assert.That(ScorePitchInformation.getScale(type, MusicOctave.middle).Select(note => note.pitch - 60), Is.EqualTo(Spelling.Upwards(natural, 4, letterFrom: true)));

        // The slice for flats is in sharp order and has to be turned round: -2 gives E, B, while
        // the signs are written B, E.
        Assert.That(key.GetKeySignatures().Select(Spelling.Of),
            Is.EqualTo(signs > 0 ? signature.Select(letter => letter + "#") : signature.Reverse().Select(letter => letter + "b")));
        Assert.That(KeySignatureInformation.accidentalCount(type), Is.EqualTo(Math.Abs(signs)));
        // This ties the two models together: a Key must lead to the KeySignatureType of its own
        // row.
        Assert.That(key.ToKeySignature(), Is.EqualTo(type));

        Assert.That(key.ToJapanese(), Is.EqualTo(japanese));
        Assert.That(string.Join(' ', key.ToGerman()), Is.EqualTo(german));
        Assert.That(KeySignatureInformation.toGermany(type), Is.EqualTo(german));
        var words = german.Split(' ');
        // The rich form puts the reading into brackets behind each word, so "C dur" becomes
        // [C:つぇー] and [dur:どぅあー]. Only the first word's reading differs from row to row.
        Assert.That(key.ToGerman(isRich: true), Is.EqualTo(new[] { $"[{words[0]}:{reading}]", words[1] == "dur" ? "[dur:どぅあー]" : "[moll:もーる]" }));
    }

    [Test]
    public void TheBookHasEveryKey()
    {
        // EquivalentTo ignores order but counts duplicates, so a key added to either enum without
        // a row here fails, and so does a row entered twice.
        Assert.That(Book.Select(row => row[0]), Is.EquivalentTo(Enum.GetValues<Key>()));
        Assert.That(Book.Select(row => row[1]), Is.EquivalentTo(Enum.GetValues<KeySignatureType>()));
    }

    // Steps from the bottom line, read off printed music.
    [TestCase(KeySignatureType.CsDur, ClefType.GClef, "8 5 9 6 3 7 4")]
    [TestCase(KeySignatureType.CfDur, ClefType.GClef, "4 7 3 6 2 5 1")]
    [TestCase(KeySignatureType.CsDur, ClefType.FClef, "6 3 7 4 1 5 2")]
    [TestCase(KeySignatureType.CfDur, ClefType.FClef, "2 5 1 4 0 3 -1")]
    public void SignsStandWhereTheyArePrinted(KeySignatureType type, ClefType clef, string steps)
    {
        // Step 0 is the bottom line and 8 the top line. In the G clef the bottom line is E, so the
        // first sharp at 8 is an F. In the F clef the bottom line is G, so the last flat at -1 is
        // the F just below the staff.
        var signs = KeySignatureInformation.accidentals(type, clef);
        Assert.That(string.Join(' ', signs.Select(sign => sign.location)), Is.EqualTo(steps));
        // Turns each place back into a letter through the clef. This catches a wrong entry in the
        // list of steps above as well as one in the app.
        var letters = signs.Select(sign => ClefInformation.getOctaveAndScale(clef, sign.location).scale.ToString());
        // Key types with sharps have positive numbers and those with flats negative ones, so the
        // sign tells which order to expect.
        Assert.That(letters, Is.EqualTo(type > 0 ? SharpOrder : SharpOrder.Reverse()), "each on its own letter");
    }

    /// <summary>
    /// B flat major has two flats, but the list keeps seven places. Code that reads it must skip
    /// the five default entries behind them.
    /// </summary>
    [Test]
    public void PlacesBehindTheSignatureStayEmpty() =>
        Assert.That(KeySignatureInformation.accidentals(KeySignatureType.BfDur, ClefType.GClef).Select(sign => sign.accidental), Is.EqualTo(
            new[] { AccidentalType.flat, AccidentalType.flat, default, default, default, default, default }));

    [Test]
    public void OnlyTheSignsOwnSoundsAndPlacesCount()
    {
        // A bare Pitch is asked by its sound, in any octave: F sharp counts in G major and F does
        // not. A PitchWithAccidental is asked by its place on the staff, so there the results are
        // the other way round: a written F counts, while E sharp, which sounds the same as F, does
        // not.
        Assert.That(Key.GMajor.HasAccidentalOn(Pitch.Fis2));
        Assert.That(Key.GMajor.HasAccidentalOn(Pitch.F4), Is.False);
        Assert.That(Key.GMajor.HasAccidentalOn(new PitchWithAccidental(Pitch.F4)), "an F stands where the sharp does");
        Assert.That(Key.GMajor.HasAccidentalOn(new PitchWithAccidental(Pitch.F4, Accidental.Sharp)), Is.False, "E sharp does not");
        Assert.That(Key.CFlatMajor.HasAccidentalOn(new PitchWithAccidental(Pitch.C1)));
        Assert.That(Key.CMajor.HasAccidentalOn(Pitch.Fis4), Is.False);
    }

    [TestCase(Accidental.Sharp, 2, Key.DMajor)]
    [TestCase(Accidental.Flat, 7, Key.CFlatMajor)]
    public void AKeyIsFoundByItsSigns(Accidental accidental, int count, Key key) => Assert.That(KeyExtension.GetKey(accidental, count), Is.EqualTo(key));

    /// <summary>
    /// A count of 0 is refused like 8, although C major has no signs, so callers must treat that
    /// key themselves. The message names both arguments.
    /// </summary>
    [TestCase(Accidental.Flat, 8)]
    [TestCase(Accidental.Sharp, 0)]
    public void NoKeyHasSuchSigns(Accidental accidental, int count) => Assert.That(
        () => KeyExtension.GetKey(accidental, count),
        Throws.ArgumentException.With.Message.EqualTo($"指定した調号を持つ調は存在しない {accidental} {count}個"));

    /// <summary>
    /// The start first moves to the key's own note on the same letter, so 0 steps from C4 in D
    /// major already gives Cis4. Then the steps count scale notes: E4 plus 6 in A minor is D5.
    /// Minor means the harmonic form, so one step above F4 is Gis4.
    /// </summary>
    [TestCase(Pitch.C4, 2, Key.CMajor, Pitch.E4)]
    [TestCase(Pitch.C4, 0, Key.DMajor, Pitch.Cis4)]
    [TestCase(Pitch.E4, 6, Key.AMinor, Pitch.D5)]
    [TestCase(Pitch.F4, 1, Key.AMinor, Pitch.Gis4)]
    public void StepsFollowTheScale(Pitch from, int steps, Key key, Pitch expected) => Assert.That(from.Get(steps, key), Is.EqualTo(expected));

    [Test]
    public void StepsEndWithTheKeyboard()
    {
        // Two steps above A7 would be C8, past the end of the keyboard. Steps downwards are not
        // supported and fail in the same way.
        Assert.That(() => Pitch.A7.Get(2, Key.CMajor), Throws.InvalidOperationException);
        Assert.That(() => Pitch.A4.Get(-1, Key.CMajor), Throws.InvalidOperationException);
        // Here the exception is of another type, so catching InvalidOperationException alone does
        // not cover every failure at the upper end.
        Assert.That(() => Pitch.H7.Get(0, Key.EFlatMajor), Throws.InstanceOf<ArgumentOutOfRangeException>());
    }

    /// <summary>
    /// downOver says how many steps below the bottom line the tonic may stand. In the G clef, D4
    /// lies one step below: with 0 it is lifted to D5 (74), with 2 it may stay at 62. E4 and E flat
    /// 4 share the bottom line's place and need no allowance.
    /// </summary>
    [TestCase(KeySignatureType.DDur, ClefType.GClef, 0, 74)]
    [TestCase(KeySignatureType.EDur, ClefType.GClef, 0, 64)]
    [TestCase(KeySignatureType.DDur, ClefType.GClef, 2, 62)]
    [TestCase(KeySignatureType.EfDur, ClefType.GClef, 0, 63)]
    [TestCase(KeySignatureType.GDur, ClefType.FClef, 0, 43)]
    [TestCase(KeySignatureType.FDur, ClefType.FClef, 1, 41)]
    public void TheTonicStandsLowOnTheStaff(KeySignatureType type, ClefType clef, int downOver, int midi) =>
        Assert.That(KeySignatureInformation.getTonicSp(type, clef, downOver)!.pitch, Is.EqualTo(midi));

    [Test]
    public void DrawnKeysKeepTheirBounds()
    {
        Chance.Seed(3);
        for (var i = 0; i < 200; i++)
        {
            var drawn = KeySignatureInformation.getRandom(major: false, 2, 3);
            // The pair is compared as a whole, so a major key with two or three signs would fail
            // too.
            Assert.That((KeySignatureInformation.isMajor(drawn), KeySignatureInformation.accidentalCount(drawn)), Is.AnyOf((false, 2), (false, 3)));
            Assert.That(KeySignatureInformation.accidentalCount(KeySignatureInformation.getRandom(true, 8, 9)), Is.EqualTo(7), "no key has eight signs: the nearest");
        }

        var easy = Enumerable.Range(0, 4000).Select(_ => KeySignatureInformation.getRandomUnder6thKeySignature(KeySignatureType.CDur)).ToList();
        // Two modes with 13 signatures each, from six flats to six sharps, make 26. The key passed
        // in is left out, and 4000 draws are enough to meet all the others.
        Assert.That(easy.Distinct().Count(), Is.EqualTo(25), "26 keys up to six signs, without the one before");
        // Keys with many signs come up less often: F sharp major has to appear clearly more rarely
        // than G major, but not vanish.
        Assert.That(easy.Count(type => type == KeySignatureType.FsDur) / (double)easy.Count(type => type == KeySignatureType.GDur), Is.InRange(0.3, 0.75));
        Chance.Source = Random.Shared;
    }

    /// <summary>
    /// The list starts without signs, climbs through the sharps, and then goes from the most flats
    /// back to the fewest. Here 10 and 20 are one and two sharps, -20 and -10 two and one flats.
    /// </summary>
    [Test]
    public void KeysAreListedFromFewSharpsRoundToFewFlats() => Assert.That(
        KeySignatureInformation.getAccidentalCountKeySignatures(true, 0, 2).Select(type => (int)type), Is.EqualTo(new[] { 0, 10, 20, -20, -10 }));
}
