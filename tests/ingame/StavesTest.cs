/*
 * Checks notes on staves: how keys are judged against them, which signs are written, and how a
 * note is dragged to another step. Row builds a line of notes for judging, while DragSheet builds
 * three draggable notes that share one set of accidental buttons. Drag plays the mouse through the
 * game's pointers, so the tests take the same way as a child's hand. DraggableNote.IsEnabled is
 * static and has to be switched on before a drag.
 */
using bresvaldiLib;
using Engine;
using InGame.corvane2018;
using InGame.corvane2018.FirstLooking;
using InGame.corvane2018.PlaceNoteSheet;
using Tests.Engine;
using Tests.Theory;
using Key = InGame.corvane2018.Key;

namespace Tests.Play;

public sealed class StavesTest : GameTest
{
    [Test]
    public void EachKeyUsesUpANoteRightOrWrong()
    {
        var sheet = Row("C4 Bb4 G4");
        // The wrong D uses up the C, so the next key is judged against B flat.
        Assert.That(sheet.Judge(Pitch.D4, Accidental.Natural), Is.False);
        Assert.That(sheet.Judge(Pitch.Ais4, Accidental.Natural), Is.True, "a key is right for both its names");
        Assert.That(sheet.HasFinished, Is.False);
        Assert.That(sheet.Judge(Pitch.G4, Accidental.Natural), Is.True);
        Assert.That((sheet.HasFinished, sheet.CorrectCount, sheet.IsAllCorrect), Is.EqualTo((true, 2, false)));
        Assert.That(sheet.Notes.Select(MarkOf), Is.EqualTo(new[] { "wrong", "right", "right" }));
        // A right note turns red itself, while a wrong one keeps its ink.
        Assert.That(sheet.Notes.Select(note => note.DefaultNote.Color), Is.EqualTo(new[] { Engraver.Ink, Palette.Red, Palette.Red }));

        // Hiding the result takes back the colour but leaves the mark.
        sheet.Notes[1].HideResultNote();
        Assert.That((MarkOf(sheet.Notes[1]), sheet.Notes[1].DefaultNote.Color), Is.EqualTo(("right", Engraver.Ink)));
        // A new set clears the marks and the progress; places beyond its single note show nothing.
        sheet.Set([Pitch.C4]);
        Assert.That((MarkOf(sheet.Notes[0]), sheet.HasFinished, sheet.Notes[1].IsDisplaying), Is.EqualTo(("", false, false)));
    }

    // The sign of the wrong key, read after the note that was asked.
    [TestCase(Key.GMajor, "F#4", Pitch.F4, Accidental.Natural, TestName = "F for F sharp needs its natural")]
    [TestCase(Key.CMajor, "F4", Pitch.Fis4, Accidental.Sharp, TestName = "F sharp for F needs its sharp")]
    [TestCase(Key.GMajor, "G4", Pitch.Fis4, null, TestName = "F sharp in G major needs nothing")]
    public void AWrongKeyIsWrittenAsMusicIs(Key key, string asked, Pitch played, Accidental? sign)
    {
        // Row always makes three places; the one note asked here fills the first.
        var sheet = Row(asked, key);
        sheet.Judge(played, Accidental.Natural);
        var result = sheet.Notes[0].Below<ResultNote>()!;
        // No sign in the case means that none may be shown. F sharp played for F in C major shows
        // a sharp, but for G in G major the signature already has it.
        Assert.That(Enum.GetValues<Accidental>().Where(result.IsDisplayingAccidental), Is.EqualTo(sign is { } one ? [one] : Array.Empty<Accidental>()));
    }

    [Test]
    public void ChordsArePlayedInAnyOrderOneAfterTheOther()
    {
        var sheet = new ChordSheet((900, 220));
        Stage.Canvas.Add(sheet);
        // F sharp is named first in its chord, yet the expected counts run from the lowest note
        // up: C has 0 signs, F sharp 1. The second F sharp needs none, and the F of the third
        // chord needs a natural.
        sheet.Set([Chord("F#4 C4"), Chord("F#4 A4"), Chord("F4 A4")]);
        Assert.That(sheet.AllBelow<DefaultNote>().Where(note => note.IsDisplaying).Select(note => Enum.GetValues<Accidental>().Where(note.IsDisplayingAccidental).Count()),
            Is.EqualTo(new[] { 0, 1, 0, 0, 1, 0 }), "F sharp holds, F takes it back");
        // G is in no chord asked and the second F sharp repeats a key already found, so neither
        // counts. F sharp and C finish the first chord, A and F sharp the second, and F begins the
        // third: five right keys, with A still open.
        foreach (var key in new[] { Pitch.G4, Pitch.Fis4, Pitch.Fis4, Pitch.C4, Pitch.A4, Pitch.Fis4, Pitch.F4 })
            sheet.AddInput(key);
        Assert.That((sheet.CorrectCount, sheet.Current?.Answer), Is.EqualTo((5, new[] { Pitch.F4, Pitch.A4 })));
        sheet.AddInput(Pitch.A4);
        // The wrong G has not spoilt the result: a chord waits until its keys are found, unlike
        // the single notes of a row.
        Assert.That((sheet.Current, sheet.IsAllCorrect), Is.EqualTo(((FirstLookingNotes?)null, true)));

        static List<PitchWithAccidental> Chord(string notes) => [.. notes.Split(' ').Select(Spelling.Note)];
    }

    [Test]
    public void AllThatIsShownStaysInItsRoom([Values(Clef.G, Clef.F)] Clef clef, [Values] bool hasFingers)
    {
        var sheet = new FirstLookingMusicSheet((900, 220)) { Clef = clef, HasFingerNumbers = hasFingers };
        Stage.Canvas.Add(sheet);
        // Only pitches that the clef can show are used; the loop then moves a window of eight
        // notes over them one by one, so that low and high ends both come up.
        var keys = PitchExtension.GetPitches().FindAll(pitch => !new PitchWithAccidental(pitch).IsOutOfRange(clef));
        for (var from = 0; from + 8 <= keys.Count; from++)
        {
            sheet.Set(keys.GetRange(from, 8));
            // There is one finger number more than there are notes, so the surplus one must do no
            // harm either.
            sheet.SetFingerNumbers(["1", "2", "3", "4", "5", "1", "2", "3"]);
            // Judging the first note brings its mark, which has to fit into the sheet as well.
            sheet.Judge(keys[from], Accidental.Natural);
            // Labels are measured only when finger numbers are on.
            foreach (var node in sheet.AllBelow<Node>().Where(node => node is NoteHead or Image or Staff || (node is Label && hasFingers)))
            {
                // The corners (0, 0) and (1, 1) go through world space into the sheet's own space,
                // whose origin is its middle. A sheet of 900 by 220 thus reaches from -450 to 450
                // and from -110 to 110, with 0.1 allowed for rounding.
                var (low, high) = (sheet.PointFromWorld(node.PointToWorld(node.PointOf((0, 0)))), sheet.PointFromWorld(node.PointToWorld(node.PointOf((1, 1)))));
                Assert.That((low.X, low.Y, high.X, high.Y) is ( >= -450.1f, >= -110.1f, <= 450.1f, <= 110.1f), $"{node.Path} from {keys[from]}: {low} {high}");
            }
        }
    }

    /// <summary>
    /// The first border lies at 4.5 and the next one 10 higher, at 14.5. A height right on a border
    /// belongs to the step farther from the start, downwards too: -4.5 gives -1.
    /// </summary>
    [TestCase(4.4f, 0)]
    [TestCase(4.5f, 1)]
    [TestCase(14.4f, 1)]
    [TestCase(14.5f, 2)]
    [TestCase(-4.4f, 0)]
    [TestCase(-4.5f, -1)]
    public void AHeightBelongsToAStep(float height, int step) => Assert.That(DraggableNote.StepAt(height), Is.EqualTo(step));

    // The child drags the second note, an E, that many steps up.
    [TestCase(Key.CMajor, 1, Accidental.Natural, "F4", false)]
    [TestCase(Key.CMajor, 1, Accidental.Sharp, "F#4", true)]
    [TestCase(Key.CMajor, 4, Accidental.Flat, "Bb4", true)]
    [TestCase(Key.DMajor, 1, Accidental.Natural, "F#4", false, TestName = "Without a sign a note is what the signature says")]
    [TestCase(Key.DMajor, 1, Accidental.Sharp, "F#4", false, TestName = "A sharp that the signature has is no second one")]
    [TestCase(Key.AMinor, 2, Accidental.Natural, "G#4", true, TestName = "The leading tone shows its sharp")]
    [TestCase(Key.FMajor, -7, Accidental.Natural, "E3", false)]
    public void ADraggedNoteIsWrittenByItsLetter(Key key, int steps, Accidental sign, string written, bool hasSign)
    {
        var (sheet, buttons) = DragSheet(key);
        // The sign is chosen before the drag because the note takes it from the buttons while it
        // is moved. Four steps up from E lead over F, G and A to B, and the flat makes it B flat;
        // seven steps down are an octave, E3.
        buttons.OnClick((int)sign);
        Drag(sheet.Notes[1], steps);
        Assert.That(sheet.Notes[1].Pitch, Is.EqualTo(Spelling.Note(written).Pitch));
        Assert.That(sheet.Notes[1].Accidental, Is.EqualTo(Spelling.Note(written).Accidental));
        // Pitch and sign on paper are separate matters: in D major an F sharp is written without
        // its sharp.
        Assert.That(sheet.Notes[1].IsDisplayingAccidental(sheet.Notes[1].Accidental), Is.EqualTo(hasSign));
    }

    [Test]
    public void AnEarlierSignChangesLaterOnes()
    {
        // The third note is moved to F first and needs no sign. Once the second becomes F sharp,
        // the third must show a natural although nobody touched it, so a drag has to renew the
        // signs of later notes too.
        var (sheet, buttons) = DragSheet(Key.CMajor);
        Drag(sheet.Notes[2], 1);
        Assert.That(sheet.Notes[2].IsDisplayingAccidental(Accidental.Natural), Is.False);
        buttons.OnClick((int)Accidental.Sharp);
        Drag(sheet.Notes[1], 1);
        Assert.That(sheet.Notes[2].IsDisplayingAccidental(Accidental.Natural), Is.True, "F after F sharp");
    }

    [Test]
    public void PastItsLimitADragEndsOnce()
    {
        (DraggableNote.IsEnabled, DraggableNote.Candidates) = (true, [Pitch.C4, Pitch.D4, Pitch.E4, Pitch.F4, Pitch.G4]);
        var ends = 0;
        var note = new CountingNote(() => ends++);
        var sheet = new MusicSheet((900, 220), [note]);
        Stage.Canvas.Add(sheet);
        sheet.Set([new PitchWithAccidental(Pitch.E4)]);
        // Five steps above E is C5, past the last candidate G4. The drag ends there with G4, and
        // the moves to steps 3 and 1 and the release must neither move the note nor end the drag
        // again.
        Drag(note, 5, 3, 1);
        Assert.That((note.Pitch, ends), Is.EqualTo((Pitch.G4, 1)));
    }

    // The dragged note begins on E, the other one stands on G.
    [TestCase(1, -1)]
    [TestCase(3, 1)]
    [TestCase(0, 0)]
    public void NeighboursStandSideBySideTheLowerOneLeft(int steps, int side)
    {
        DraggableNote.IsEnabled = true;
        var other = new DefaultNote(QuenteralMusicalScore.MusicNoteType.oneMinutesNote);
        var note = new InGame.corvane2018.PlaceNoteSheet.Note(new DraggableNote(), other);
        var sheet = new MusicSheet((900, 220), [note]);
        Stage.Canvas.Add(sheet);
        sheet.Set([new PitchWithAccidental(Pitch.E4)]);
        other.Display(Pitch.G4, Clef.G, Accidental.Natural, false, true);
        Drag(note, steps);
        // Only the side counts, not the distance. One step up, F stands left of G; three steps up,
        // A stands right of it; E and G are a third apart, so both stay in the middle.
        Assert.That((Math.Sign(note.DefaultNote.At.X), Math.Sign(other.At.X)), Is.EqualTo((side, -side)));
    }

    [Test]
    public void WhenTheTimeIsUpANoteStaysWhereItIs()
    {
        var timer = new InGame.corvane2019.Timer();
        Stage.Canvas.Add(timer);
        var (sheet, _) = DragSheet(Key.CMajor);
        Frames(1);
        // DragSheet has switched dragging on before this, so it is the time running out that holds
        // the note on E.
        timer.Set(0);
        Frames(1);
        Drag(sheet.Notes[1], 2);
        Assert.That(sheet.Notes[1].Pitch, Is.EqualTo(Pitch.E4));
    }

    /// <summary>
    /// Takes the name of the first live image below the note; a note without a mark gives an empty
    /// string.
    /// </summary>
    private static string MarkOf(InGame.corvane2018.Common.Note note) => note.AllBelow<Image>().Find(image => image.IsLive)?.Name ?? "";

    private static FirstLookingMusicSheet Row(string notes, Key key = Key.CMajor)
    {
        var sheet = new FirstLookingMusicSheet((900, 220), notes: 3);
        Stage.Canvas.Add(sheet);
        sheet.SetKeySignatures(key);
        sheet.Set([.. notes.Split(' ').Select(Spelling.Note)]);
        return sheet;
    }

    private static (MusicSheet Sheet, AccidentalButtons Buttons) DragSheet(Key key)
    {
        DraggableNote.IsEnabled = true;
        var buttons = new AccidentalButtons { At = (0, -300) };
        // The notes share the same buttons, so a sign chosen once holds for whichever note is
        // dragged next.
        var sheet = new MusicSheet((900, 220), [.. Enumerable.Range(0, 3).Select(_ => new InGame.corvane2018.PlaceNoteSheet.Note(new DraggableNote(buttons)))]);
        Stage.Canvas.Add(sheet, buttons);
        sheet.SetKeySignatures(key);
        sheet.Set([new PitchWithAccidental(Pitch.E4), new(Pitch.E4), new(Pitch.E4)]);
        return (sheet, buttons);
    }

    /// <summary>Takes the head and goes to these steps from its first place, one after the other.</summary>
    private static void Drag(InGame.corvane2018.Common.Note note, params int[] steps)
    {
        // The starting height is read once, before anything moves. Steps are therefore counted
        // from the first place: 5, 3, 1 goes to those three heights and does not add up to 9.
        var (head, from) = (note.DefaultNote.Head, note.DefaultNote.ImageHeight);
        Vec2 At(int step) => note.DefaultNote.PointToWorld((0, from + (step * DefaultNote.Step)));
        Frames(1);
        Game.Pointers.Press(Touch.Mouse, At(0), 0);
        foreach (var step in steps)
            Game.Pointers.Move(Touch.Mouse, At(step), 0);
        // The release happens at the last step, so at least one step must be given; a single 0
        // takes the head and lets it go in place.
        Game.Pointers.Release(Touch.Mouse, At(steps[^1]), 0);
    }

    /// <summary>
    /// Counts how often a drag ends, after the base class has done its own work.
    /// </summary>
    private sealed class CountingNote(Action ended) : InGame.corvane2018.PlaceNoteSheet.Note(new DraggableNote())
    {
        public override void OnEndDrag(DraggableNote note, Accidental accidental, Pitch? nearest = null)
        {
            base.OnEndDrag(note, accidental, nearest);
            ended();
        }
    }
}
