using Engine;
using SkiaSharp;
using Note = InGame.corvane2018.Common.Note;

namespace InGame.corvane2018;

/// <summary>A staff with a row of single notes, each with the sign that it needs after those before it.</summary>
public class MusicSheet : StaffRow
{
    protected readonly List<Note> _notes;

    protected List<PitchWithAccidental> _pitches = [];

    /// <param name="size">The room for the staff and all its notes.</param>
    /// <param name="notes">As many as the longest row needs.</param>
    /// <param name="gap">From line to line.</param>
    public MusicSheet(Vec2 size, IEnumerable<Note> notes, float gap = 25)
        : this(size, [.. notes], gap) { }

    private MusicSheet(Vec2 size, List<Note> notes, float gap)
        : base(size, gap, notes) => _notes = notes;

    /// <summary>The kind of sign behind the clef; sharp where there is none.</summary>
    public Accidental KeySignatureAccidental => _key.GetAccidental() is var sign and not Accidental.Natural ? sign : Accidental.Sharp;

    public IReadOnlyList<Note> Notes => _notes;

    /// <summary>White keys, whatever the signature says.</summary>
    public virtual void Set(List<Pitch> pitches) => Show([.. pitches.Select(pitch => new PitchWithAccidental(pitch))], (note, i) => note.Set(pitches[i], Clef));

    /// <summary>Notes with the signs that they need.</summary>
    public virtual void Set(List<PitchWithAccidental> pitches)
    {
        var places = StaffWriting.Write(_key, Clef, pitches, _notesPerMeasures);
        Show([.. pitches], (note, i) => note.Set(pitches[i], Clef, places[i].HasSign));
    }

    public virtual void DisplayResult(int index, Pitch pitch, Accidental accidental) { }

    public virtual void SetColor(int index, SKColor color, bool setBarColor) => _notes[index].SetColor(color, setBarColor, true);

    public virtual void SetResultAccidental(int index, Accidental accidental) => _notes[index].SetResultsAccidental(accidental);

    public void SetResultAccidentalColot(int index, SKColor color) => _notes[index].SetResultsAccidentalColor(color);

    public void SetNoteColor(SKColor color)
    {
        foreach (var note in _notes)
            note.SetColor(color, true, true);
    }

    /// <summary>Whether the signature alters the letter of this key, or gives this very sound: in G major both F and F sharp.</summary>
    public bool HasKeySignatureOn(Pitch pitch) =>
        _key.GetKeySignatures().Exists(sign => sign.Pitch.ToEnglish() == pitch.ToEnglish() || sign.GetPitchWithoutAccidental().ToEnglish() == pitch.ToEnglish());

    /// <summary>How this sound was last written before a place in the row.</summary>
    public Accidental GetAccidental(int index, Pitch pitch) =>
        _pitches.Take(index).LastOrDefault(note => note.Pitch == pitch)?.Accidental ?? Accidental.Natural;

    /// <summary>Whether a note needs its sign in this place, or beside the note that has it, after all those before.</summary>
    internal bool NeedsSign(Note place, PitchWithAccidental pitch, bool isBeside = false)
    {
        var before = _notes.Take(_notes.IndexOf(place) + (isBeside ? 1 : 0)).Where(note => note.IsDisplaying).Select(note => note.Written);
        return StaffWriting.Write(_key, Clef, [.. before, pitch], _notesPerMeasures)[^1].HasSign;
    }

    /// <summary>Gives all notes the signs that they need now, after one of them has changed.</summary>
    internal void UpdateSigns()
    {
        foreach (var note in _notes.Where(note => note.IsDisplaying))
            note.UpdateAccidental(note.Written);
    }

    private void Show(List<PitchWithAccidental> pitches, Action<Note, int> set)
    {
        _pitches = pitches;
        for (var i = 0; i < _notes.Count; i++)
        {
            if (i < pitches.Count)
                set(_notes[i], i);
            else
                _notes[i].Hide();
        }

        LayOut(Math.Min(pitches.Count, _notes.Count));
    }
}
