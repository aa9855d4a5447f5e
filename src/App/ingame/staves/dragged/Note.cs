using System.Collections;
using Engine;
using InGame.corvane2018.FirstLooking;
using QuenteralMusicalScore;

namespace InGame.corvane2018.PlaceNoteSheet;

/// <summary>A note whose head the child drags to its place.</summary>
public class Note : FirstLooking.Note
{
    protected const float HintTime = 1.5f;

    private const float Gap = DefaultNote.Gap;

    /// <summary>The other one of two notes that sound together.</summary>
    protected readonly DefaultNote? _baseNote;

    private readonly Box _hint = new(Palette.Orange.WithAlpha(0))
    {
        Name = "hint",
        Size = (2.9f * Gap, 1.7f * Gap),
        Radius = 0.85f * Gap,
        LineWidth = 4,
        LineColour = Palette.Orange,
        Active = false,
    };

    /// <param name="handle">Where the child takes hold; without one the note stays where it is.</param>
    public Note(DraggableNote? handle = null, DefaultNote? baseNote = null)
        : base(MusicNoteType.oneMinutesNote)
    {
        _baseNote = baseNote;
        if (baseNote != null)
            Insert(0, baseNote);
        Add(_hint);
        if (handle != null)
            _defaultNote.Add(handle);
    }

    public override void HideResultAccidental() => _resultNote.HideAccidental();

    public override void DisplayHint()
    {
        if (IsDisplaying)
            StartRoutine(ShowHint());
    }

    public override void HideHint() => _hint.Active = false;

    /// <summary>The note as it was left is right.</summary>
    public bool DisplayResult(Accidental accidental) => Show(Pitch, accidental, isCorrect: true);

    /// <summary>The note as it was left is wrong: shows and sounds the one that it should be.</summary>
    public bool DisplayCorrect(Pitch result, Accidental accidental) => Show(result, accidental, isCorrect: false);

    /// <summary>
    /// The candidate whose letter stands at a height. A sharp or flat is put before the letter; without one the note is what
    /// the candidate says, as a note without a sign is what the signature says.
    /// </summary>
    /// <param name="candidates">None: the notes of the staff's key, with the leading tone of a minor one.</param>
    public PitchWithAccidental? GetNearestPitch(float y, Accidental accidental, List<PitchWithAccidental>? candidates = null)
    {
        var step = DraggableNote.StepAt(y);
        var note = (candidates ?? NotesOfKey()).Find(note => note.HeightOnSheet(Clef) == step);
        if (note == null || accidental == Accidental.Natural)
            return note;
        return accidental == Accidental.DoubleSharp ? null : note.GetPitchWithoutAccidental().Add(accidental);
    }

    /// <summary>The head has been let go.</summary>
    /// <param name="nearest">What it sounds; none: the nearest note to where the head is.</param>
    public virtual void OnEndDrag(DraggableNote note, Accidental accidental, Pitch? nearest = null)
    {
        var written = nearest is { } pitch ? new(pitch, accidental) : GetNearestPitch(_defaultNote.ImageHeight, accidental);
        if (written == null)
            return;
        UpdatePitch(written, _defaultNote.Color, exceptText: true);
        Above<MusicSheet>()?.UpdateSigns();
        StandAside();
    }

    private List<PitchWithAccidental> NotesOfKey() => [.. (Above<MusicSheet>()?.Key ?? Key.CMajor).GetScale().SelectMany(note => note.GetOctaves())];

    /// <summary>Two heads a second apart stand side by side, the lower one on the left.</summary>
    private void StandAside()
    {
        if (_baseNote is not { IsDisplaying: true })
            return;
        var steps = (_defaultNote.ImageHeight - _baseNote.ImageHeight) / DefaultNote.Step;
        var aside = MathF.Abs(steps) == 1 ? steps * 0.86f * Gap : 0;
        (_defaultNote.At, _baseNote.At) = ((aside, 0), (-aside, 0));
    }

    private bool Show(Pitch result, Accidental accidental, bool isCorrect)
    {
        result.Play();
        return DisplayResult(result, accidental, isCorrect);
    }

    private IEnumerator ShowHint()
    {
        _hint.At = (0, _pitchForHint.HeightOnSheet(Clef) * DefaultNote.Step);
        _hint.Active = true;
        yield return Wait.Seconds(HintTime);
        HideHint();
    }
}
