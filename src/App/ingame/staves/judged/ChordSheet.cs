using Engine;

namespace InGame.corvane2018.FirstLooking;

/// <summary>A staff with a row of chords that the child plays one after the other.</summary>
public sealed class ChordSheet : StaffRow
{
    private readonly List<FirstLookingNotes> _chords;

    /// <param name="size">The room for the staff and all its notes.</param>
    /// <param name="chords">As many as the longest row has.</param>
    /// <param name="gap">From line to line.</param>
    public ChordSheet(Vec2 size, int chords = 4, float gap = 24)
        : this(size, [.. Enumerable.Range(0, chords).Select(_ => new FirstLookingNotes())], gap) { }

    private ChordSheet(Vec2 size, List<FirstLookingNotes> chords, float gap)
        : base(size, gap, chords) => _chords = chords;

    /// <summary>The chord that is asked now; none when all are played.</summary>
    public FirstLookingNotes? Current => _chords.Find(chord => !chord.IsFinished);

    /// <summary>Right keys in the whole row.</summary>
    public int CorrectCount => _chords.Sum(chord => chord.Correct);

    public bool IsAllCorrect => _chords.TrueForAll(chord => chord.IsAllCorrect);

    /// <summary>Each note gets the sign that it needs after the chords before it.</summary>
    public void Set(List<List<PitchWithAccidental>> chords)
    {
        var row = chords.ConvertAll(chord => chord.OrderBy(note => note.Pitch).ToList());
        var places = StaffWriting.Write(_key, Clef, [.. row.SelectMany(chord => chord)], _notesPerMeasures);
        var at = 0;
        for (var i = 0; i < _chords.Count; i++)
        {
            if (i >= row.Count)
            {
                _chords[i].Hide();
                continue;
            }

            _chords[i].Set(row[i], places.AsSpan(at, row[i].Count), Clef, Engraver.Ink);
            at += row[i].Count;
        }

        LayOut(row.Count);
        PointAt(0);
    }

    /// <summary>Prepares the piano for the chord that is asked now, where the keys that lie already have a dot.</summary>
    public void SetKeyboard(Keyboard keyboard, bool isLeft)
    {
        if (Current is { } asked)
        {
            List<Pitch> keys = [.. asked.Answer];
            keyboard.Set(keys, keys.Max(), isLeft);
            keyboard.HideHand();
        }

        foreach (var key in keyboard.keys)
            key.Dot = Current?.HasInput(key.Pitch) == true ? Palette.Red : null;
    }

    /// <summary>Gives a key to the chord that is asked now.</summary>
    public void AddInput(Pitch pitch)
    {
        var asked = Current;
        asked?.AddInput(pitch);
        if (asked != Current)
            PointAt(Current is { } next ? _chords.IndexOf(next) : null);
    }
}
