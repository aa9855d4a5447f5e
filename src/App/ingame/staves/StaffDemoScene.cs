/*
 * Puts six staves on one canvas: four judged rows from a table, a sheet of chords and a row whose
 * notes can be dragged. Judged makes a sheet for each table row and remembers it, and Play answers
 * the next note on all of them and on the chords at once. The two round buttons call it with 0 for
 * a right answer and 2 for a wrong one. Sheets and table rows are matched by position, so both
 * must keep the same order.
 */
using Engine;
using InGame.corvane2018.FirstLooking;
using InGame.corvane2018.PlaceNoteSheet;
using SkiaSharp;

namespace InGame.corvane2018;

/// <summary>Every kind of staff with a row of notes: the place to try one and to copy it from. Keys play the judged ones.</summary>
public sealed class StaffDemoScene : Scene
{
    /// <summary>
    /// The pitch names the key that sounds, and the accidental how it is written: Ais4 stands here
    /// with a flat, and in the chords below with a sharp. A row with no fingers at all has its
    /// finger numbers switched off.
    /// </summary>
    private static readonly (Key Key, Clef Clef, string[] Fingers, PitchWithAccidental[] Notes)[] Rows =
    [
        (Key.CMajor, Clef.F, ["1", "", "3", "1", "", "2", "", "5"], [new(Pitch.C3), new(Pitch.D3), new(Pitch.E3), new(Pitch.F3), new(Pitch.G3), new(Pitch.A3), new(Pitch.H3), new(Pitch.C4)]),
        (Key.DMajor, Clef.G, ["2", "", "4"], [new(Pitch.Fis4, Accidental.Sharp), new(Pitch.F4), new(Pitch.Fis4, Accidental.Sharp), new(Pitch.Ais4, Accidental.Flat)]),
        (Key.CMajor, Clef.G, ["1", "2"], [new(Pitch.E6), new(Pitch.F6), new(Pitch.H5), new(Pitch.C6)]),
        (Key.EFlatMajor, Clef.F, [], [new(Pitch.G1), new(Pitch.Ais1, Accidental.Flat), new(Pitch.H1), new(Pitch.C2)]),
    ];

    private readonly List<FirstLookingMusicSheet> _sheets = [];
    private readonly ChordSheet _chords = new((560, 204), gap: 22);

    protected override void Build()
    {
        // A static switch, set before any of the draggable notes is made.
        DraggableNote.IsEnabled = true;
        var buttons = new AccidentalButtons { At = Places.From(1144, 552), Scale = (0.7f, 0.7f) };
        // One set of buttons serves all three draggable notes. The first note is made without a
        // DraggableNote.
        var dragged = new MusicSheet((380, 204), [new PlaceNoteSheet.Note(), .. Enumerable.Range(0, 3).Select(_ => new PlaceNoteSheet.Note(new DraggableNote(buttons)))], 22);
        Canvas.Add(new Image("back/play") { Fill = Rim.None });
        foreach (var (i, row) in Rows.Index())
            Canvas.Add(Paper(i, Judged(row.Key, row.Clef, row.Fingers, row.Notes)));
        Canvas.Add(
            Paper(5, dragged),
            buttons,
            new IconButton("right") { Icon = "check", At = Places.From(1104, 648), Clicked = { () => Play(0) } },
            new IconButton("wrong") { Icon = "close", At = Places.From(1184, 648), Clicked = { () => Play(2) } });
        // Half the difference between the widths 560 and 380, so that this shorter staff begins at
        // the same left edge as the others.
        dragged.At = (-90, 0);
        Canvas.Add(Paper(4, _chords));
        _chords.SetKeySignatures(Key.DMajor);
        _chords.Set(
        [
            [new(Pitch.D4), new(Pitch.Fis4, Accidental.Sharp), new(Pitch.A4)],
            [new(Pitch.Cis4, Accidental.Sharp), new(Pitch.E4), new(Pitch.G4)],
            [new(Pitch.E4), new(Pitch.F4), new(Pitch.Ais4, Accidental.Sharp)],
            [new(Pitch.D4), new(Pitch.F4), new(Pitch.A4)],
        ]);
        // The signature comes before the notes, because Set works out from the key which of them
        // need a sign.
        dragged.SetKeySignatures(Key.AMinor);
        // The first element names its type, which makes the call pick the overload with signs and
        // not the one for plain pitches.
        dragged.Set([new PitchWithAccidental(Pitch.E4), new(Pitch.E4), new(Pitch.E4), new(Pitch.E4)]);
        dragged.SetColor(0, new SKColor(0xff8d8488), true);
    }

    /// <summary>
    /// Two columns, filled row by row, with a whole-number division for the row: place 5 gives
    /// column 1 and row 2, so it lies at 650 and 486.
    /// </summary>
    private static Panel Paper(int place, StaffRow sheet) =>
        new Panel { Children = [sheet] }.Lies(20 + (place % 2 * 630), 14 + (place / 2 * 236), 610, 216);

    private FirstLookingMusicSheet Judged(Key key, Clef clef, string[] fingers, PitchWithAccidental[] notes)
    {
        // The clef is set before the notes, as their height on the staff depends on it.
        var sheet = new FirstLookingMusicSheet((560, 204), gap: 22) { HasFingerNumbers = fingers.Length > 0, NamesFirstNote = true, Clef = clef };
        sheet.SetKeySignatures(key);
        sheet.Set([.. notes]);
        sheet.SetFingerNumbers(fingers);
        // Called once for each table row in turn, which gives the order that Play relies on.
        _sheets.Add(sheet);
        return sheet;
    }

    /// <summary>Answers the next note of each row, that many semitones too high.</summary>
    private void Play(int higher)
    {
        foreach (var (sheet, row) in _sheets.Zip(Rows))
        {
            // Current is the index of the note that is due. A finished row has none left, so it is
            // passed over while the others go on.
            if (!sheet.HasFinished)
                sheet.Judge(row.Notes[sheet.Current].Pitch + higher, Accidental.Natural);
        }

        // Without a current chord nothing is sent. Otherwise the tone at index Correct is played,
        // raised by the same number of semitones as in the rows.
        if (_chords.Current is { } chord)
            _chords.AddInput(chord.Answer[chord.Correct] + higher);
    }
}
