using Engine;

namespace InGame.corvane2018.FirstLooking;

/// <summary>
/// A row that the child plays from left to right, one key for each note. A wrong key uses up its note as well, so a row of
/// five notes ends after five keys.
/// </summary>
public class FirstLookingMusicSheet : MusicSheet
{
    private readonly List<Label> _fingerNumbers = [];

    protected int _current;
    protected int _pitchesCount;

    public FirstLookingMusicSheet(Vec2 size, int notes = 8, float gap = 25)
        : this(size, Enumerable.Range(0, notes).Select(_ => new Note()), gap) { }

    public FirstLookingMusicSheet(Vec2 size, IEnumerable<Common.Note> notes, float gap = 25)
        : base(size, notes, gap)
    {
        foreach (var note in _notes)
        {
            var number = new Label { Name = "finger", Style = Look.Heading with { Size = 26 }, Active = false };
            _fingerNumbers.Add(number);
            note.Add(number);
        }
    }

    /// <summary>Under the staff there is a line for finger numbers.</summary>
    public bool HasFingerNumbers { get; init; }

    /// <summary>The first note is named, as a start.</summary>
    public bool NamesFirstNote { get; init; }

    /// <summary>The number of the note that is asked now.</summary>
    public int Current => _current;

    /// <summary>Notes of this row that were answered right.</summary>
    public int CorrectCount { get; set; }

    public bool IsAllCorrect => CorrectCount == _pitchesCount;

    public bool HasFinished => _current == _pitchesCount;

    protected override float RoomBelow => HasFingerNumbers ? FingerDepth + 1 : 0;

    /// <summary>From the middle line down, in gaps: under the staff, and under its lowest note.</summary>
    private float FingerDepth => Math.Max(5, 1.7f - (_notes.Where(note => note.IsDisplaying).Min(note => (float?)note.DefaultNote.ImageHeight / Gap) ?? 0));

    public override void Set(List<Pitch> pitches)
    {
        base.Set(pitches);
        Begin(pitches.Count);
    }

    public override void Set(List<PitchWithAccidental> pitches)
    {
        base.Set(pitches);
        Begin(pitches.Count);
    }

    /// <summary>One for each note from the first on; an empty text and a missing one show nothing.</summary>
    public void SetFingerNumbers(IReadOnlyList<string> numbers)
    {
        for (var i = 0; i < _fingerNumbers.Count; i++)
        {
            _fingerNumbers[i].Text = i < numbers.Count ? numbers[i] : "";
            _fingerNumbers[i].Active = _fingerNumbers[i].Text.Length > 0;
            _fingerNumbers[i].At = (0, -FingerDepth * Gap);
        }
    }

    /// <summary>Takes a key for the next note of the row; the row may not have finished.</summary>
    /// <param name="accidental">How the key is written. A black one without a sign counts as sharp.</param>
    public virtual bool Judge(Pitch pitch, Accidental accidental)
    {
        var sign = accidental == Accidental.Natural && pitch.HasAccidental() ? Accidental.Sharp : accidental;
        var isRight = _notes[_current].DisplayResult(pitch, sign);
        GoOn(isRight);
        return isRight;
    }

    protected void GoOn(bool isRight)
    {
        CorrectCount += isRight ? 1 : 0;
        _current++;
        PointAt(_current);
    }

    private void Begin(int count)
    {
        (CorrectCount, _current, _pitchesCount) = (0, 0, count);
        if (NamesFirstNote && count > 0)
        {
            _notes[0].DefaultNote.NameText?.At = (0, PlaceBeyondStaff(_notes[0].DefaultNote.ImageHeight));
            _notes[0].DisplayText();
        }

        PointAt(0);
    }
}
