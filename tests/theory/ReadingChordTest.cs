/*
 * Checks the notes and names of 26 chords, each written out once as four letters with signs. That
 * one row serves for everything: Spelling turns it into sounding keys, and the test rewrites it
 * into English and katakana names. A triad is expected to be the first three notes of the seventh
 * chord of the same type.
 */
using InGame.corvane2018;
using Type = InGame.corvane2018.ReadingChord.Type;

namespace Tests.Theory;

public sealed class ReadingChordTest
{
    [TestCase(Type.CMajor, "C E G Bb")]
    [TestCase(Type.CSharpMajor, "C# E# G# B")]
    [TestCase(Type.CMinor, "C Eb G Bb")]
    [TestCase(Type.CSharpMinor, "C# E G# B")]
    [TestCase(Type.DMajor, "D F# A C")]
    [TestCase(Type.DFlatMajor, "Db F Ab Cb")]
    [TestCase(Type.DMinor, "D F A C")]
    [TestCase(Type.DFlatMinor, "Db Fb Ab Cb")]
    [TestCase(Type.EMajor, "E G# B D")]
    [TestCase(Type.EFlatMajor, "Eb G Bb Db")]
    [TestCase(Type.EMinor, "E G B D")]
    [TestCase(Type.EFlatMinor, "Eb Gb Bb Db")]
    [TestCase(Type.FMajor, "F A C Eb")]
    [TestCase(Type.FSharpMajor, "F# A# C# E")]
    [TestCase(Type.FMinor, "F Ab C Eb")]
    [TestCase(Type.FSharpMinor, "F# A C# E")]
    [TestCase(Type.GMajor, "G B D F")]
    [TestCase(Type.GMinor, "G Bb D F")]
    [TestCase(Type.AMajor, "A C# E G")]
    [TestCase(Type.AFlatMajor, "Ab C Eb Gb")]
    [TestCase(Type.AMinor, "A C E G")]
    [TestCase(Type.AFlatMinor, "Ab Cb Eb Gb")]
    [TestCase(Type.BMajor, "B D# F# A")]
    [TestCase(Type.BFlatMajor, "Bb D F Ab")]
    [TestCase(Type.BMinor, "B D F# A")]
    [TestCase(Type.BFlatMinor, "Bb Db F Ab")]
    public void ChordsAreSpelledInThirds(Type type, string notes)
    {
        var written = notes.Split(' ');
        // Each note is placed at the next key above the one before it, starting in octave 4: B D#
        // F# A becomes 11, 15, 18, 21, running on past 12 into the next octave.
        var sounds = Spelling.Upwards(written, 4);
        Assert.That(SeventhChord.GetPitches(type).Select(pitch => (int)pitch), Is.EqualTo(sounds));
        Assert.That(Triad.GetPitches(type).Select(pitch => (int)pitch), Is.EqualTo(sounds[..3]));

        var english = written.Select(note => note[..1] + (note[1..] switch { "#" => " sharp", "b" => " flat", _ => "" })).ToArray();
        Assert.That(SeventhChord.GetEnglishPitchNames(type), Is.EqualTo(english));
        Assert.That(Triad.GetEnglishPitchNames(type), Is.EqualTo(english[..3]));

        string[] syllables = ["ド", "レ", "ミ", "ファ", "ソ", "ラ", "シ"];
        // The syllables stand in the order of CDEFGAB, so a letter's index finds its name. The
        // sharp here is the music sign ♯, not the # of the names that PitchWithAccidental gives.
        var katakana = written.Select(note => syllables["CDEFGAB".IndexOf(note[0])] + (note[1..] switch { "#" => "♯", "b" => "♭", _ => "" }));
        Assert.That(SeventhChord.GetPitchNames(type), Is.EqualTo(katakana));
    }

    [Test]
    public void WhatIsNoChordHasNoNotes()
    {
        Assert.That(Triad.GetPitches(Type.Invalid), Is.Empty);
        Assert.That(Triad.GetEnglishPitchNames((Type)27), Is.Empty);
        Assert.That(SeventhChord.GetPitchNames(Type.Invalid), Is.Empty);
        // Triad answers an unknown type with an empty list, but SeventhChord throws, and does so
        // in the call itself, since nothing here enumerates a result.
        Assert.That(() => SeventhChord.GetPitches(Type.Invalid), Throws.InvalidOperationException);
    }
}
