using Engine;
using InGame.corvane2019;
using QuenteralMusicalScore;

namespace InGame.corvane2018.FirstLooking;

/// <summary>
/// What the child has played or placed, as a head without a stem beside the note that was asked: red when right, else blue.
/// Its mark beyond the staff says the same without colours.
/// </summary>
public sealed class ResultNote : DefaultNote
{
    private const float MarkSize = 1.5f * Gap;

    private readonly Node _checkImage = new("mark");
    private readonly MarkPicture _hanamaru = new(isRight: true) { Size = (MarkSize, MarkSize) }, _star = new(isRight: false) { Size = (MarkSize, MarkSize) };

    public ResultNote(MusicNoteType value = MusicNoteType.fourMinutesNote)
        : base(value)
    {
        (Name, HasStem) = ("result", false);
        _checkImage.Add(_hanamaru, _star);
        Add(_checkImage);
    }

    public void Display(Pitch pitch, Clef clef, bool isCorrect, Accidental accidental)
    {
        Display(pitch, clef, accidental, accidentalIsShifted: false, exceptText: false);
        SetColor(isCorrect ? Palette.Red : Palette.Blue, setBarColor: false, setAccidentalColor: true);
        DisplayMark(isCorrect);
    }

    public void DisplayMark(bool isCorrect) => (_hanamaru.Active, _star.Active) = (isCorrect, !isCorrect);

    public override void Hide()
    {
        HideNote();
        (_hanamaru.Active, _star.Active) = (false, false);
    }

    /// <summary>The mark stays.</summary>
    public void HideNote() => base.Hide();

    internal void StandBeside(DefaultNote asked)
    {
        var aside = (HasSign ? 2.5f : 1.5f) * Gap;
        At = (aside, 0);
        // a stem may reach that far, on one side
        _checkImage.At = ((asked.IsUp ? -0.4f * Gap : 0.4f * Gap) - aside, StaffRow.PlaceBeyondStaff(asked.ImageHeight));
    }
}
