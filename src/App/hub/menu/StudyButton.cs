using System.Collections;
using Corvane2018.BGM;
using Engine;
using SkiaSharp;

namespace Corvane2018.MainMenu;

/// <summary>The door of a study course: its animal, the stage that comes next, and its name. After the day's play it rests, with a flower on it.</summary>
public sealed class StudyButton : Button
{
    private const float Width = 264, Height = 296, Upper = 204;
    private const string Grades = "ABCDE";

    private readonly Label _buttonText, _lvText;
    private readonly Poster _poster;
    private readonly Node _animal, _flower;

    /// <param name="picture">The course's animal, among the pictures in "course".</param>
    /// <param name="ground">The pale colour behind it.</param>
    public StudyButton(string picture, PaperKind kind, SKColor ground)
        : base(picture)
    {
        Size = (Width, Height);
        Kind = kind;
        Radius = 32;
        Clicked.Add(() => ButtonSounds.Play(ButtonSeType.OK));
        On =
        [
            new Poster(ground) { Size = (Width, Upper), At = (0, (Height - Upper) / 2) }.As(out _poster),
            new Image("course/" + picture) { Size = (212, 177), Pivot = (0.5f, 0), At = (0, -39.5f) }.As(out _animal),
            new Image("stamp/flower") { Name = "done", Size = (92, 92), At = (78, 94), Turn = -10, Active = false }.As(out _flower),
            new Box(Palette.Paper) { Size = (200, 40), Radius = 20, At = (0, -58) },
            new Label { Name = "stage", Size = (184, 40), At = (0, -58), Style = Look.Small with { Weight = TextWeight.Black }, Wraps = false, LeastSize = 18 }.As(out _lvText),
            new Label { Name = "course", Size = (240, 72), At = (0, -112), Style = Look.Heading with { Color = SKColors.White }, Wraps = false, LeastSize = 24 }.As(out _buttonText),
        ];
    }

    /// <summary>The grade of the stage that comes next; 0 when there is none.</summary>
    public int Grade { get; private set; }

    /// <summary>The stage that comes next; 0 is the grade's placement.</summary>
    public int Stage { get; private set; }

    public StageInfo? StageInfo { get; private set; }

    /// <summary>The game behind the door.</summary>
    public InGameCategoryInfo InGameCategoryInfo { get; private set; } = new();

    /// <summary>The course has nothing after this stage.</summary>
    public bool IsStageComplete => StageInfo?.ACountForNextStage == int.MaxValue;

    public void Set(InGameCategoryInfo code, string name, StageInfo? stage)
    {
        (InGameCategoryInfo, StageInfo, _buttonText.Text) = (code, stage, name);
        if (stage == null)
        {
            _lvText.Text = LocalizationText.Get(Defines.TXT_NOTFOUND_LEVEL);
            return;
        }

        (Grade, Stage) = (stage.Grade, stage.Stage);
        _lvText.Text = LocalizationText.Get(Stage != 0 ? Defines.TXT_LEVEL : Defines.TXT_GRADING_STAGE, Grades[Grade - 1], Stage);
    }

    /// <summary>A door that rests shows why.</summary>
    public override void OnPress(Touch touch)
    {
        base.OnPress(touch);
        if (!Interactable)
            _ = new Chain(_flower.ScaleTo(1.25f, 0.12f), _flower.ScaleTo(1, 0.2f, Ease.OutBack));
    }

    protected override void OnStart() => StartRoutine(Beckon());

    /// <summary>Every now and then the animals of the open doors stretch, from the left to the right: there is something to do for who cannot read yet.</summary>
    private IEnumerator Beckon()
    {
        var late = 0.6f * (At.X + (Canvas.Width / 2)) / Canvas.Width;
        while (true)
        {
            yield return Wait.Seconds(6 + late);
            if (Interactable)
                _ = new Chain(_animal.ScaleTo((0.98f, 1.06f), 0.14f), _animal.ScaleTo(1, 0.22f, Ease.OutBack));
            yield return Wait.Seconds(1 - late);
        }
    }

    protected override void OnStateChanged(WidgetState state, bool instant)
    {
        base.OnStateChanged(state, instant);
        var rests = state == WidgetState.Disabled;
        _poster.Rests = _flower.Active = rests;
        _animal.Opacity = rests ? 0.55f : 1;
        _buttonText.Style = _buttonText.Style with { Color = rests ? Palette.IdleText : SKColors.White };
        _lvText.Style = _lvText.Style with { Color = rests ? Palette.IdleText : Palette.Ink };
    }

    /// <summary>The upper part of the door, round only above.</summary>
    private sealed class Poster(SKColor ground) : Node
    {
        private const float Rim = 8;

        public bool Rests
        {
            get;
            set
            {
                field = value;
                Repaint();
            }
        }

        protected override bool HasLook => true;

        protected override void OnDraw(SKCanvas canvas)
        {
            canvas.Save();
            canvas.ClipRect(new SKRect(0, 0, Size.X, Size.Y));
            Brush.Rect(canvas, new SKRect(0, 0, Size.X, Size.Y + 32), 30.5f, Palette.Paper);
            Brush.Rect(canvas, new SKRect(Rim, Rim, Size.X - Rim, Size.Y + 32), 24, Rests ? Palette.Mix(ground, Palette.Idle, 0.75f) : ground);
            canvas.Restore();
        }
    }
}
