using Engine;
using InGame.corvane2018.FirstLooking;
using Timer = InGame.corvane2019.Timer;

namespace InGame.corvane2018.PlaceNoteSheet;

/// <summary>
/// Where a finger takes hold of a note: its whole column, since a head is smaller than a fingertip. The head goes up and down
/// from step to step and sounds on each; past the last one it lets go.
/// </summary>
public class DraggableNote : Node, ITouched, IDragged
{
    private const float Gap = DefaultNote.Gap, Step = DefaultNote.Step;

    /// <summary>Nearer to the head than this, the finger takes it as it is; further off, the head comes to the finger.</summary>
    private const float Grasp = 1.5f * Gap;

    private readonly AccidentalButtons? _accidentalButtons;
    private Note _note = null!;
    private DefaultNote _defaultNote = null!;
    private PitchWithAccidental _prev = new(Pitch.Invalid);
    private float _grip;
    private bool _isHeld;

    static DraggableNote() => Game.Ended += () => (IsEnabled, Candidates) = (false, null);

    /// <param name="accidentalButtons">They say with which sign the note is written.</param>
    public DraggableNote(AccidentalButtons? accidentalButtons = null)
    {
        Name = "handle";
        _accidentalButtons = accidentalButtons;
        Size = (3.8f * Gap, 13 * Gap);
    }

    /// <summary>All notes can be dragged, or none.</summary>
    public static bool IsEnabled { get; set; }

    /// <summary>White keys that can be answered. None: all notes of the staff's key.</summary>
    public static List<Pitch>? Candidates { get; set; }

    /// <summary>What the head showed last.</summary>
    public Pitch PrevPitch => _prev.Pitch;

    private Accidental Selected => _accidentalButtons?.Selected ?? Accidental.Natural;

    /// <summary>The step of a height above the middle line. The next one begins a little before the middle between two.</summary>
    public static int StepAt(float y) => Math.Sign(y) * (int)((MathF.Abs(y) + 5.5f) / Step);

    public virtual void OnPress(Touch touch)
    {
        if (!IsEnabled || !_defaultNote.IsDisplaying)
            return;
        _isHeld = true;
        _prev = _note.Written;
        _defaultNote.Head.ScaleTo(1.12f, 0.08f);
        _grip = _defaultNote.ImageHeight - touch.In(_defaultNote).Y;
        if (MathF.Abs(_grip) > Grasp)
            _grip = 0;
        Follow(touch);
    }

    public virtual void OnDragStart(Touch touch) { }

    public virtual void OnDrag(Touch touch)
    {
        if (_isHeld && IsEnabled)
            Follow(touch);
    }

    public virtual void OnDragEnd(Touch touch) { }

    public virtual void OnRelease(Touch touch) => LetGo();

    protected override void OnCreate() => (_note, _defaultNote) = (Above<Note>()!, Above<DefaultNote>()!);

    protected override void OnStart() => Scenes.Find<Timer>()?.OnFinish.Add(() =>
    {
        LetGo();
        Enabled = false;
    });

    protected virtual float GetMaxHeight() =>
        Candidates is { Count: > 0 } candidates ? Math.Min(_defaultNote.MaxHeight, candidates.Max().HeightOnSheet(_note.Clef) * Step) : _defaultNote.MaxHeight;

    protected virtual float GetMinHeight() =>
        Candidates is { Count: > 0 } candidates ? Math.Max(_defaultNote.MinHeight, candidates.Min().HeightOnSheet(_note.Clef) * Step) : _defaultNote.MinHeight;

    protected virtual void OnPitchChanged(Pitch pitch)
    {
        Log.Line($"{pitch}");
        pitch.Play();
    }

    private void Follow(Touch touch)
    {
        var height = StepAt(touch.In(_defaultNote).Y + _grip) * Step;
        var reached = Math.Clamp(height, GetMinHeight(), GetMaxHeight());
        _defaultNote.Head.At = (_defaultNote.Head.At.X, reached);
        _defaultNote.DisplayLines();
        var candidates = Candidates?.ConvertAll(pitch => new PitchWithAccidental(pitch));
        if (_note.GetNearestPitch(reached, Selected, candidates) is { } note && !note.Equals(_prev))
        {
            if (note.Pitch != PrevPitch)
                OnPitchChanged(note.Pitch);
            _prev = note;
            _note.UpdateAccidental(note);
        }

        if (reached != height)
            LetGo();
    }

    private void LetGo()
    {
        if (!_isHeld)
            return;
        _isHeld = false;
        _defaultNote.Head.ScaleTo(1, 0.14f);
        _note.OnEndDrag(this, _prev.Accidental, _prev.Pitch);
    }
}
