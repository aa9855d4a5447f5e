using Engine;
using SkiaSharp;

namespace InGame.corvane2018.FirstLooking;

/// <summary>
/// A chord that the child plays key by key, in any order. Each right key turns its note red; a wrong one is shown in blue
/// until the next right one, and takes nothing away.
/// </summary>
public class FirstLookingNotes : Notes
{
    private readonly DefaultNote _inputDisplay = new() { HasStem = false };

    private List<Pitch> _answer = [];
    private List<Pitch> _inputs = [];
    private Clef _clef;

    public FirstLookingNotes(int count = 3)
        : base(count) => Add(_inputDisplay);

    public bool IsFinished => _inputs.Count == _answer.Count;

    /// <summary>Right keys so far.</summary>
    public int Correct => _inputs.Count(_answer.Contains);

    public bool IsAllCorrect => Correct == _answer.Count;

    /// <summary>The keys to be played, from the lowest one.</summary>
    public IReadOnlyList<Pitch> Answer => _answer;

    public bool HasInput(Pitch pitch) => _inputs.Contains(pitch);

    public override void Set(List<Pitch> pitches, Clef clef, SKColor color)
    {
        base.Set(pitches, clef, color);
        Begin(pitches, clef);
    }

    /// <param name="notes">From the lowest one up.</param>
    /// <param name="places">What the staff says of each, where other chords stand before them.</param>
    public void Set(List<PitchWithAccidental> notes, ReadOnlySpan<StaffPlace> places, Clef clef, SKColor color)
    {
        Display(notes, places, clef, color);
        Begin(notes.ConvertAll(note => note.Pitch), clef);
    }

    public override void Hide()
    {
        base.Hide();
        _inputDisplay.Hide();
        (_answer, _inputs) = ([], []);
    }

    public void AddInput(Pitch pitch)
    {
        if (_inputs.Contains(pitch))
            return;
        if (!_answer.Contains(pitch))
        {
            _inputDisplay.Display(pitch, _clef, pitch.HasAccidental() ? Accidental.Sharp : Accidental.Natural, accidentalIsShifted: false, exceptText: true);
            _inputDisplay.SetColor(Palette.Blue, setBarColor: false, setAccidentalColor: true);
            _inputDisplay.At = ((pitch.HasAccidental() ? 3 : 2.2f) * Gap, 0);
            return;
        }

        _inputDisplay.Hide();
        _inputs.Add(pitch);
        foreach (var note in _notes.Where(note => note.IsDisplaying))
            note.SetColor(_inputs.Contains(note.Pitch) ? Palette.Red : Engraver.Ink, setBarColor: false, setAccidentalColor: true);
        Repaint();
    }

    private void Begin(List<Pitch> answer, Clef clef)
    {
        (_answer, _inputs, _clef) = (answer, [], clef);
        _inputDisplay.Hide();
    }
}
