/*
 * Sets up a sight-reading sheet in a given key, lets it judge answers or show its hint, and reads
 * the outcome from its notes and named nodes. Row builds the sheet for each test and sets key and
 * bar ends before the notes.
 */
using Engine;
using InGame.corvane2018;
using InGame.corvane2019.FirstLooking;
using Tests.Engine;
using Tests.Theory;
using Key = InGame.corvane2018.Key;

namespace Tests.Games;

public sealed class KeySignatureSheetTest : GameTest
{
    [Test]
    public void ARightNoteOnlyTurnsRed()
    {
        var sheet = Row(Key.FMajor, "Bb4 C5 Db5");
        // The sheet moves on after a wrong answer too, so the three calls meet B flat, C and D
        // flat in turn.
        Assert.That(sheet.Judge(Pitch.Ais4, Accidental.Flat), Is.True);
        Assert.That(sheet.Judge(Pitch.Cis5, Accidental.Flat), Is.False);
        Assert.That(sheet.Judge(Pitch.Cis5, Accidental.Sharp), Is.True, "the key between C and D is right for both its names");
        Assert.That((sheet.HasFinished, sheet.CorrectCount), Is.EqualTo((true, 2)));
        Assert.That(sheet.Notes.Take(3).Select(note => note.DefaultNote.Color), Is.EqualTo(new[] { Palette.Red, Engraver.Ink, Palette.Red }));
        Assert.That(sheet.AllBelow<Image>().Where(mark => mark.IsLive).Select(mark => mark.Name), Is.EqualTo(new[] { "wrong" }));
    }

    [Test]
    public void ABarLineEndsTheSignsBeforeIt()
    {
        // Index 0 ends the first measure, so the second F sharp stands in a new one and shows its
        // sign again.
        var sheet = Row(Key.CMajor, "F#4 F#4", 0);
        Assert.That(sheet.Notes.Take(2).Select(note => note.IsDisplayingAccidental(Accidental.Sharp)), Is.EqualTo(new[] { true, true }));
        Assert.That(sheet.Find("page/bars")!.Children.Count, Is.EqualTo(1), "and it can be seen");
    }

    /// <summary>
    /// C major has no signs, so its hint has no signature to show.
    /// </summary>
    [TestCase(Key.CMajor, false)]
    [TestCase(Key.DMajor, true)]
    public void TheHintPointsAtTheSignature(Key key, bool isSeen)
    {
        var sheet = Row(key, "D4");
        sheet.OnClickHintButton();
        Assert.That(sheet.Find("page/ground/signature")!.Active, Is.EqualTo(isSeen));
        sheet.ResetHints();
        Assert.That(sheet.Find("page/ground/signature")!.Active, Is.False);
    }

    private static FirstLookingKeySignatureMusicSheet Row(Key key, string notes, params List<int> barEnds)
    {
        var sheet = new FirstLookingKeySignatureMusicSheet((900, 220));
        Stage.Canvas.Add(sheet);
        sheet.SetKeySignatures(key);
        sheet.SetLastNoteIndexInMeasure(barEnds);
        sheet.Set([.. notes.Split(' ').Select(Spelling.Note)]);
        return sheet;
    }
}
