using Engine;
using InGame.corvane2018.FirstLooking;
using QuenteralMusicalScore;
using SkiaSharp;

namespace InGame.corvane2018;

/// <summary>
/// Notes that sound together, in one column on one stem. Where two of them would hide each other, the upper one stands
/// on the other side of the stem.
/// </summary>
public class Notes : Node
{
    protected const float Gap = DefaultNote.Gap;

    /// <summary>Signs nearer than this many steps stand beside each other.</summary>
    private const int HeightOfSign = 6;

    /// <summary>From one column of signs to the next.</summary>
    private const float WidthOfSign = 1.05f * Gap;

    protected readonly List<DefaultNote> _notes = [];
    private readonly MusicNoteType _value;
    private bool _hasTwoSides;

    public Notes(int count, MusicNoteType value = MusicNoteType.fourMinutesNote)
    {
        _value = value;
        Size = (4 * Gap, 10 * Gap);
        for (var i = 0; i < count; i++)
        {
            _notes.Add(new DefaultNote(value) { HasStem = false });
            Add(_notes[i]);
        }
    }

    protected override bool HasLook => _value != MusicNoteType.oneMinutesNote;

    protected override Rim Overhang => new(Gap, 4 * Gap, Gap, 4 * Gap);

    /// <summary>All as natural notes. Sorts the given list.</summary>
    public virtual void Set(List<Pitch> pitches, Clef clef, SKColor color)
    {
        pitches.Sort();
        Display([.. pitches.Select(pitch => new PitchWithAccidental(pitch))], clef, Key.CMajor, color);
    }

    /// <summary>Black keys are all written as sharps, or all as flats.</summary>
    public void SetWithAccidental(List<Pitch> question, Clef clef, SKColor color, Accidental accidental) => Display(
        [.. question.Order().Select(pitch => new PitchWithAccidental(pitch, pitch.HasAccidental() ? accidental : Accidental.Natural))], clef, Key.CMajor, color);

    /// <summary>With the signs that a staff with this key's signature needs.</summary>
    public void SetWithAccidental(List<PitchWithAccidental> question, Clef clef, Key key, SKColor color) =>
        Display([.. question.OrderBy(note => note.Pitch)], clef, key, color);

    /// <summary>Only the lowest note, as a hint. Sorts the given list.</summary>
    public void SetChord(List<PitchWithAccidental> pitches, Clef clef, Key key, SKColor color)
    {
        pitches.Sort((a, b) => a.Pitch.CompareTo(b.Pitch));
        Display(pitches[..1], clef, key, color);
    }

    /// <summary>Heads, stem and signs; ledger lines belong to the staff.</summary>
    public void SetColor(SKColor color)
    {
        foreach (var note in _notes)
            note.SetColor(color, setBarColor: false, setAccidentalColor: true);
        Repaint();
    }

    public virtual void Hide()
    {
        foreach (var note in _notes)
            note.Hide();
        Repaint();
    }

    protected override void OnDraw(SKCanvas canvas)
    {
        var shown = _notes.FindAll(note => note.IsDisplaying);
        if (shown.Count == 0)
            return;
        var (low, high) = (shown.Min(note => note.ImageHeight), shown.Max(note => note.ImageHeight));
        var isUp = low + high < 0;
        var (x, middle) = (Size.X / 2, Size.Y / 2);
        if (!_hasTwoSides)
            x += (isUp ? Engraver.StemAside : -Engraver.StemAside) * Gap;
        var end = isUp ? Math.Max(high + (Engraver.StemLength * Gap), 0) : Math.Min(low - (Engraver.StemLength * Gap), 0);
        var colour = shown.TrueForAll(note => note.Color == shown[0].Color) ? shown[0].Color : Engraver.Ink;
        Engraver.Stem(canvas, _value, x, middle - (isUp ? low : high), middle - end, Gap, colour);
    }

    private void Display(List<PitchWithAccidental> notes, Clef clef, Key key, SKColor color) => Display(notes, StaffWriting.Write(key, clef, notes), clef, color);

    /// <param name="notes">From the lowest one up.</param>
    /// <param name="places">What the staff says of each, where other notes stand before them.</param>
    protected void Display(List<PitchWithAccidental> notes, ReadOnlySpan<StaffPlace> places, Clef clef, SKColor color)
    {
        for (var i = 0; i < _notes.Count; i++)
        {
            if (i >= notes.Count)
            {
                _notes[i].Hide();
                continue;
            }

            _notes[i].Display(notes[i].Pitch, clef, notes[i].Accidental, accidentalIsShifted: false, exceptText: false);
            if (places[i].HasSign)
                _notes[i].DisplayAccidental(notes[i].Accidental);
            else
                _notes[i].HideAccidental();
            _notes[i].SetColor(color, setBarColor: false, setAccidentalColor: true);
        }

        var shown = _notes[..Math.Min(notes.Count, _notes.Count)];
        PlaceHeads(shown);
        PlaceSigns(shown);
        Repaint();
    }

    /// <summary>Notes on one step or on neighbouring ones take turns on the two sides of the stem.</summary>
    private void PlaceHeads(List<DefaultNote> notes)
    {
        bool Touches(int i) => notes[i].ImageHeight - notes[i - 1].ImageHeight <= DefaultNote.Step;
        _hasTwoSides = Enumerable.Range(1, Math.Max(notes.Count - 1, 0)).Any(Touches);
        var aside = _hasTwoSides ? Engraver.StemAside * Gap : 0;
        for (var i = 0; i < notes.Count; i++)
            notes[i].At = (i > 0 && Touches(i) && notes[i - 1].At.X < 0 ? aside : -aside, 0);
    }

    /// <summary>From the top, each sign stands as near as the ones above it allow.</summary>
    private static void PlaceSigns(List<DefaultNote> notes)
    {
        List<float> lowest = [];
        var left = notes.Count > 0 ? notes.Min(note => note.At.X) : 0;
        foreach (var note in notes.AsEnumerable().Reverse().Where(note => note.HasSign))
        {
            var column = lowest.FindIndex(height => height - note.ImageHeight >= HeightOfSign * DefaultNote.Step);
            if (column < 0)
            {
                column = lowest.Count;
                lowest.Add(0);
            }

            lowest[column] = note.ImageHeight;
            note.SignShift = note.At.X - left + (column * WidthOfSign);
        }
    }
}
