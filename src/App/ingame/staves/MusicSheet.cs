using Engine;
using InGame.corvane2018.FirstLooking;
using SkiaSharp;
using Note = InGame.corvane2018.Common.Note;

namespace InGame.corvane2018;

/// <summary>
/// One staff with a row of notes, which stand at even distances behind clef and key signature. The node's box is the room
/// they have: the staff lies in its middle, and moves or shrinks only when notes or what belongs to them would stand outside.
/// </summary>
public class MusicSheet : Node
{
    private const float Gap = DefaultNote.Gap, Step = DefaultNote.Step;

    /// <summary>Further apart, notes no longer read as a row.</summary>
    private const float MostDistance = 7.6f * Gap;

    /// <summary>What a head and the air about it need, from its middle up or down, in gaps.</summary>
    private const float Head = 0.9f;

    protected readonly List<Note> _notes;

    /// <summary>The notes behind which a bar ends, by their numbers. Nothing here means that all are one bar.</summary>
    protected List<int> _notesPerMeasures = [];

    protected List<PitchWithAccidental> _pitches = [];
    protected Key _key;

    private readonly float _gap;
    private readonly Node _page;
    private readonly Staff _staff = new(0);
    private readonly Node _barLines = new("bars");
    private readonly Box _here = new(Palette.Marker) { Name = "here", Radius = 0.7f * Gap, Active = false };

    /// <param name="size">The room for the staff and all its notes.</param>
    /// <param name="notes">As many as the longest row needs.</param>
    /// <param name="gap">From line to line.</param>
    public MusicSheet(Vec2 size, IEnumerable<Note> notes, float gap = 25)
    {
        Name = "sheet";
        Size = size;
        _gap = gap;
        _notes = [.. notes];
        foreach (var (i, note) in _notes.Index())
            note.Name = $"note{i + 1}";
        Add(_page = new Node("page") { Children = [Ground, _staff, _barLines, .. _notes] });
        Ground.Add(_here);
        LayOut(_notes.Count);
    }

    public Clef Clef
    {
        get => _staff.Clef;
        set => _staff.Clef = value;
    }

    public Key Key => _key;

    /// <summary>The kind of sign behind the clef; sharp where there is none.</summary>
    public Accidental KeySignatureAccidental => _key.GetAccidental() is var sign and not Accidental.Natural ? sign : Accidental.Sharp;

    public IReadOnlyList<Note> Notes => _notes;

    /// <summary>For what lies under the lines. It is measured as the notes are, from the middle line's middle.</summary>
    public Node Ground { get; } = new("ground");

    /// <summary>How much of the room under the staff is taken, from the middle line down, in gaps.</summary>
    protected virtual float RoomBelow => 0;

    public virtual void SetKeySignatures(Key key)
    {
        _key = key;
        _staff.Key = key.ToKeySignature();
    }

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

    /// <summary>Puts the mark of "now" under a note, or takes it away.</summary>
    public void PointAt(int? index)
    {
        _here.Active = index is { } at && at < _notes.Count && _notes[at].IsDisplaying;
        if (!_here.Active)
            return;
        var note = _notes[index!.Value];
        var (left, right) = (note.At.X - ((note.DefaultNote.HasSign ? 2.85f : 1.35f) * Gap), note.At.X + (1.35f * Gap));
        var (low, high) = (Math.Min(-4.1f * Gap, note.DefaultNote.ImageHeight - (Head * Gap)), Math.Max(4.1f * Gap, note.DefaultNote.ImageHeight + (Head * Gap)));
        _here.Size = (right - left, high - low);
        _here.At = ((left + right) / 2, (low + high) / 2);
    }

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

    private void LayOut(int count)
    {
        FitHeight();
        var from = _staff.Signature.To + (1.6f * Gap) - (_staff.Size.X / 2);
        var room = (_staff.Size.X / 2) - from;
        var distance = Math.Min(room / Math.Max(count, 1), MostDistance);
        var first = from + ((room - (distance * (count - 1))) / 2);
        for (var i = 0; i < _notes.Count; i++)
            _notes[i].At = (first + (distance * i), 0);
        _barLines.DestroyChildren();
        foreach (var last in _notesPerMeasures.Where(last => last < count - 1))
            _barLines.Add(new Box(Engraver.LineColour) { Size = (0.12f * Gap, 4.09f * Gap), At = (first + (distance * (last + 0.5f)), 0) });
        PointAt(null);
    }

    /// <summary>The clef reaches 3.4 gaps up and down; beside each note there is room for a mark on the other side of the middle line.</summary>
    private void FitHeight()
    {
        const float Clef = 3.4f, Mark = 4.5f;
        float above = Clef, below = Math.Max(Clef, RoomBelow);
        foreach (var height in _notes.Where(note => note.IsDisplaying).Select(note => note.DefaultNote.ImageHeight / Gap))
        {
            above = Math.Max(above, height < 0 ? Mark : height + Head);
            below = Math.Max(below, height < 0 ? Head - height : Mark);
        }

        var scale = Math.Min(_gap, Size.Y / (above + below)) / Gap;
        var half = Size.Y / scale / 2;
        _page.Scale = (scale, scale);
        _page.At = (0, scale * Math.Max((below * Gap) - half, Math.Min(0, half - (above * Gap))));
        _staff.Size = (Size.X / scale, 4 * Gap);
    }
}
