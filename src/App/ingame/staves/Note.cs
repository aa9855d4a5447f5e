using Engine;
using InGame.corvane2018.FirstLooking;
using SkiaSharp;

namespace InGame.corvane2018.Common;

/// <summary>One place in the row of a <see cref="MusicSheet"/>, and the note that stands there. What a note can do beyond that, others add.</summary>
public class Note : Node
{
    protected readonly DefaultNote _defaultNote;

    public Note(DefaultNote? defaultNote = null)
    {
        _defaultNote = defaultNote ?? new DefaultNote();
        Add(_defaultNote);
    }

    /// <summary>It sounds on into the next one.</summary>
    public bool HasTie { get; set; }

    public Pitch Pitch { get; set; }

    public Accidental Accidental { get; set; }

    public Clef Clef { get; private set; }

    public DefaultNote DefaultNote => _defaultNote;

    public bool IsDisplaying => _defaultNote.IsDisplaying;

    public int HeightOnSheet => Pitch.HeightOnSheet(Clef, Accidental);

    internal PitchWithAccidental Written => new(Pitch, Accidental);

    public bool IsDisplayingAccidental(Accidental accidental) => _defaultNote.IsDisplayingAccidental(accidental);

    public virtual void Hide() => _defaultNote.Hide();

    /// <summary>Takes away what was shown of an answer.</summary>
    public virtual void HideResult() { }

    /// <summary>The same, but the mark stays.</summary>
    public virtual void HideResultNote() { }

    /// <summary>A white key, as it is written without any sign.</summary>
    public virtual void Set(Pitch pitch, Clef clef) => Set(new PitchWithAccidental(pitch), clef, displaysSign: false);

    /// <param name="displaysSign">Whether its sign stands before it, a natural one too.</param>
    public virtual void Set(PitchWithAccidental pitch, Clef clef, bool displaysSign)
    {
        (Pitch, Accidental, Clef) = (pitch.Pitch, pitch.Accidental, clef);
        _defaultNote.Display(Pitch, clef, Accidental, accidentalIsShifted: false, exceptText: false);
        ShowSign(displaysSign, Accidental);
    }

    public virtual void HideResultAccidental() { }

    /// <summary>Shows what was answered, and says whether it is this note.</summary>
    public virtual bool DisplayResult(Pitch result, Accidental accidental) => false;

    public virtual bool DisplayResult(Pitch result, Accidental accidental, bool isCorrect) => false;

    public virtual void SetResultsAccidental(Accidental accidental) { }

    public virtual void SetResultsAccidentalColor(SKColor color) { }

    public virtual void DisplayHint() { }

    public virtual void HideHint() { }

    /// <summary>Another note without a sign.</summary>
    public void UpdatePitch(Pitch pitch, bool dataOnly)
    {
        Pitch = pitch;
        if (!dataOnly)
            _defaultNote.Display(pitch, Clef, Accidental.Natural, accidentalIsShifted: false, exceptText: false);
    }

    public void UpdatePitch(PitchWithAccidental pitch, SKColor color, bool exceptText)
    {
        (Pitch, Accidental) = (pitch.Pitch, pitch.Accidental);
        _defaultNote.Display(Pitch, color, Clef, Accidental, accidentalIsShifted: false, exceptText);
    }

    /// <summary>Gives it the sign, or none, that this note would have in its place.</summary>
    public void UpdateAccidental(PitchWithAccidental pitch) =>
        ShowSign(Above<MusicSheet>()?.NeedsSign(this, pitch) ?? pitch.Accidental != Accidental.Natural, pitch.Accidental);

    public void SetName(Pitch pitch, Accidental accidental) => _defaultNote.SetName(pitch, accidental);

    public void DisplayText() => _defaultNote.DisplayName();

    public void SetColor(SKColor color, bool setBarColor, bool setAccidentalColor) => _defaultNote.SetColor(color, setBarColor, setAccidentalColor);

    public void SetAccidentalColor(SKColor color) => _defaultNote.SetAccidentalColor(color);

    public void HideAccidental() => _defaultNote.HideAccidental();

    public void DisplayHighLines(float noteHeight) => _defaultNote.DisplayHighLines(noteHeight);

    private void ShowSign(bool isShown, Accidental accidental)
    {
        if (isShown)
            _defaultNote.DisplayAccidental(accidental);
        else
            _defaultNote.HideAccidental();
    }
}
