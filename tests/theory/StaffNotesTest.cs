/*
 * Checks the drawn side of notation: note heads, stems, beams, whole chords and the buttons and
 * switch around them. Notes are built and displayed, then their positions and directions are read
 * back from the objects, without comparing images. Only tests that need the stage, for taps or for
 * the painter, depend on what hangs on the canvas.
 */
using bresvaldiLib;
using Engine;
using InGame.corvane2018;
using InGame.corvane2018.FirstLooking;
using Tests.Engine;
using Key = InGame.corvane2018.Key;

namespace Tests.Theory;

public sealed class StaffNotesTest : GameTest
{
    // L and R: the sides of the stem from the lowest note up; M: all on one side.
    [TestCase("C4 E4 G4", "MMM")]
    [TestCase("E4 F4 G4", "LRL")]
    [TestCase("C4 D4 E4 F4", "LRLR")]
    [TestCase("C4 F4 G4", "LLR")]
    [TestCase("C4 Cis4", "LR", TestName = "Two notes on one line do not hide each other")]
    public void NeighboursTakeTurnsBesideTheStem(string notes, string sides)
    {
        var column = new Notes(4);
        Stage.Canvas.Add(column);
        // The notes go in from the highest down while the sides are expected from the lowest up,
        // so the column has to put them in order itself.
        column.SetWithAccidental([.. notes.Split(' ').Reverse().Select(Enum.Parse<Pitch>)], Clef.G, Engraver.Ink, Accidental.Sharp);
        // The column has room for four notes; with fewer, the spare ones exist but are not
        // displayed.
        var shown = column.AllBelow<DefaultNote>().Where(note => note.IsDisplaying);
        Assert.That(string.Concat(shown.Select(note => note.At.X switch { < 0 => "L", > 0 => "R", _ => "M" })), Is.EqualTo(sides));
    }

    [Test]
    public void AHintShowsTheLowestNoteOfAChord()
    {
        var column = new Notes(3);
        // The lowest note is given second, so it has to be found by pitch and not by its place in
        // the list.
        column.SetChord([new(Pitch.E4), new(Pitch.C4), new(Pitch.G4)], Clef.G, Key.CMajor, Palette.Blue);
        Assert.That(column.AllBelow<DefaultNote>().Where(note => note.IsDisplaying).Select(note => note.Pitch), Is.EqualTo(new[] { Pitch.C4 }));
    }

    [TestCase(Pitch.H4, false, TestName = "On the middle line the stem points down")]
    [TestCase(Pitch.A4, true, TestName = "Below it, up")]
    public void StemsPointToTheMiddle(Pitch pitch, bool isUp)
    {
        var note = new DefaultNote();
        note.Display(pitch, Clef.G, Accidental.Natural, false, true);
        Assert.That(note.IsUp, Is.EqualTo(isUp));
    }

    [Test]
    public void ABeamGivesItsNotesOneDirection()
    {
        DefaultNote low = new() { At = (0, 0) }, high = new() { At = (60, 0) };
        // Building the beam is enough to tie the two notes together, so nothing keeps it; it has
        // to exist before they are displayed.
        _ = new Beam(low, high);
        low.Display(Pitch.D4, Clef.G, Accidental.Natural, false, true);
        high.Display(Pitch.C5, Clef.G, Accidental.Natural, false, true);
        // D4 lies five steps below the middle line and C5 one above, so the farther note wins and
        // both stems go up, although C5 alone would point down.
        Assert.That((low.IsUp, high.IsUp), Is.EqualTo((true, true)));
        low.Display(Pitch.G5, Clef.G, Accidental.Natural, false, true);
        // Only low was displayed again, yet high must turn as well: with G5 and C5 both notes now
        // lie above the middle line.
        Assert.That((low.IsUp, high.IsUp), Is.EqualTo((false, false)));
    }

    // Steps of the heads above the middle line, from the root.
    [TestCase(ReadingChord.Type.CMajor, Clef.G, 0, 4, "-6 -4 -2")]
    [TestCase(ReadingChord.Type.BMajor, Clef.G, 0, 4, "0 2 4")]
    [TestCase(ReadingChord.Type.CMajor, Clef.G, 1, 4, "-4 -2 1")]
    [TestCase(ReadingChord.Type.DMajor, Clef.G, 0, 5, "2 4 6")]
    [TestCase(ReadingChord.Type.GMajor, Clef.F, 2, 2, "0 3 5")]
    public void ChordsStandOnTheStaff(ReadingChord.Type type, Clef clef, int inversion, int octave, string steps)
    {
        var chord = new Triad();
        chord.Set(type, clef, inversion, octave);
        // Dividing by Step turns the drawn height into staff steps. The heads come from the lowest
        // up: C major in first inversion is E4, G4, C5, at -4, -2 and 1.
        var heads = chord.AllBelow<DefaultNote>().Where(note => note.IsDisplaying).Select(note => note.ImageHeight / DefaultNote.Step);
        Assert.That(string.Join(' ', heads), Is.EqualTo(steps));
    }

    // Four signs side by side, and heads far from the staff: what lies beyond a drawing's reach is cut off.
    [TestCase(ReadingChord.Type.EFlatMinor, 1, 4)]
    [TestCase(ReadingChord.Type.EFlatMinor, 3, 5)]
    [TestCase(ReadingChord.Type.DFlatMinor, 2, 3)]
    public void NoSignOfAChordIsCutOff(ReadingChord.Type type, int inversion, int octave)
    {
        var chord = new SeventhChord();
        // The painter looks at the stage, so a chord that is not on the canvas would leave nothing
        // to find.
        Stage.Canvas.Add(chord);
        chord.Set(type, Clef.G, inversion, octave, isTriad: false);
        Assert.That(new Painter().FindStrays(1280, 720), Is.Empty);
    }

    [Test]
    public void OnlySignsThatAreOfferedCanBeChosen()
    {
        var buttons = new AccidentalButtons();
        Stage.Canvas.Add(buttons);
        // Flat is chosen first and then no longer offered, so the choice has to fall back to
        // natural instead of staying on a hidden button.
        buttons.OnClick((int)Accidental.Flat);
        buttons.Display([Accidental.Natural, Accidental.Sharp]);
        Assert.That(buttons.Selected, Is.EqualTo(Accidental.Natural));
        Assert.That(buttons.AllBelow<Button>().Select(button => button.Name), Is.EqualTo(new[] { "natural", "sharp" }));
        buttons.Display([Accidental.Natural]);
        // With a single sign left there is nothing to choose, and the whole row goes inactive.
        Assert.That(buttons.Active, Is.False);
    }

    [Test]
    public void ASwitchHasAlwaysOneSideToPress()
    {
        var heard = "";
        var speed = new SwitchManager { OnClickedButton0 = { () => heard += "slow " }, OnClickedButton1 = { () => heard += "fast " } };
        Stage.Canvas.Add(speed);
        // The sides lie at x = -47 and 47. The side just pressed goes dead until the other one is
        // used, so the second tap on the right adds nothing.
        Tap((-47, 0));
        Tap((47, 0));
        Tap((47, 0));
        Tap((-47, 0));
        Assert.That(heard, Is.EqualTo("slow fast slow "));
    }
}
