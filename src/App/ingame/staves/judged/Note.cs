/*
 * Shows a judged answer on the note that was asked. DisplayResult clears the former result, then
 * either reddens the asked head or puts a second head beside it, with a mark beyond the staff in
 * both cases. HideResult takes colour, head and mark back; Set and Hide both go through it, so a
 * new note does not inherit them.
 */
using Engine;
using QuenteralMusicalScore;
using SkiaSharp;

namespace InGame.corvane2018.FirstLooking;

/// <summary>A note that shows what the child has answered: it turns red itself, or the wrong one stands beside it.</summary>
public class Note : Common.Note
{
    protected readonly ResultNote _resultNote;

    /// <summary>
    /// The colour to give back when the red goes; null while the asked head is not reddened, so
    /// hiding twice changes nothing.
    /// </summary>
    private SKColor? _colorBefore;

    public Note(MusicNoteType value = MusicNoteType.fourMinutesNote)
        : base(new DefaultNote(value) { NameText = new Label { Style = Look.Number } })
    {
        _resultNote = new ResultNote(value);
        Add(_resultNote);
    }

    /// <summary>The note that was asked, however it is changed since.</summary>
    protected PitchWithAccidental _pitchForHint { get; private set; } = new(Pitch.Invalid);

    public override void Hide()
    {
        base.Hide();
        HideResult();
    }

    public override void HideResult()
    {
        HideResultNote();
        _resultNote.Hide();
    }

    public override void HideResultNote()
    {
        _resultNote.HideNote();
        if (_colorBefore is { } color)
            SetColor(color, setBarColor: false, setAccidentalColor: true);
        _colorBefore = null;
    }

    public override void Set(PitchWithAccidental pitch, Clef clef, bool displaysSign)
    {
        HideResult();
        base.Set(pitch, clef, displaysSign);
        _pitchForHint = Written;
    }

    /// <summary>Only the sound counts: the key between A and B is right for both its names.</summary>
    public override bool DisplayResult(Pitch result, Accidental accidental) => DisplayResult(result, accidental, result == Pitch);

    public override bool DisplayResult(Pitch result, Accidental accidental, bool isCorrect)
    {
        // Gives the old colour back first; otherwise a second right answer would save red as the
        // colour to return to.
        HideResult();
        _defaultNote.NameText?.Active = false;
        // Being called correct is not enough: if C was asked and E is passed as correct, E still
        // stands beside it, in red.
        if (isCorrect && result == Pitch)
        {
            _colorBefore = _defaultNote.Color;
            SetColor(Palette.Red, setBarColor: false, setAccidentalColor: true);
            _resultNote.DisplayMark(isCorrect);
        }
        else
        {
            _resultNote.Display(result, Clef, isCorrect, accidental);
            if (Above<MusicSheet>()?.NeedsSign(this, new(result, accidental), isBeside: true) == true)
                _resultNote.DisplayAccidental(accidental);
            else
                _resultNote.HideAccidental();
        }

        // Comes after the sign is settled, since the distance depends on it: 2.5 gaps with a sign,
        // 1.5 without.
        _resultNote.StandBeside(_defaultNote);
        return isCorrect;
    }

    public override void SetResultsAccidental(Accidental accidental) => _resultNote.DisplayAccidental(accidental);

    public override void SetResultsAccidentalColor(SKColor color) => _resultNote.SetAccidentalColor(color);
}
