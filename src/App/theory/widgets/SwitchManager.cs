using Engine;
using SkiaSharp;

namespace bresvaldiLib;

/// <summary>
/// A switch between two pictures, slow and fast unless others are given. A knob lies under the chosen one, and only the
/// other can be pressed. At its beginning it presses one side itself.
/// </summary>
public sealed class SwitchManager : Node
{
    private static readonly SKColor Ground = new(0xffecd3a4);

    private readonly Button _button0, _button1;

    public SwitchManager(string icon0 = "cue/icon-slow", string icon1 = "cue/icon-fast")
        : base("switch")
    {
        Size = (188, 88);
        Children =
        [
            _button0 = new Button("first") { Size = (94, 88), At = (-47, 0), On = [new Image(icon0) { Size = (50, 50) }], Clicked = { () => Press(true) } },
            _button1 = new Button("second") { Size = (94, 88), At = (47, 0), On = [new Image(icon1) { Size = (50, 50) }], Clicked = { () => Press(false) } },
        ];
    }

    public Signal OnClickedButton0 { get; } = new();

    public Signal OnClickedButton1 { get; } = new();

    /// <summary>Begins with the second side.</summary>
    public bool BeginsWithSecond { get; init; }

    protected override bool HasLook => true;

    protected override Rim Overhang => new(0, 0, 0, 8);

    /// <summary>Shows one side as chosen, the first one for true, and tells nobody.</summary>
    public void pushButton(bool b)
    {
        var (chosen, other) = b ? (_button0, _button1) : (_button1, _button0);
        (chosen.Interactable, other.Interactable) = (false, true);
        (chosen.Face.Opacity, other.Face.Opacity) = (1, 0.45f);
        Repaint();
    }

    protected override void OnCreate() => Press(!BeginsWithSecond);

    protected override void OnDraw(SKCanvas canvas)
    {
        var track = new SKRect(0, 0, Size.X, Size.Y);
        Brush.Rect(canvas, track, 44, Palette.PaperEdge);
        Brush.Rect(canvas, new(0, 5, Size.X, Size.Y), 44, Ground);
        var knob = SKRect.Create(_button0.Interactable ? Size.X - 88 : 6, 5, 82, 74);
        Brush.Rect(canvas, RaisedPaper.Moved(knob, 6), 37, Palette.PaperEdge);
        Brush.Rect(canvas, knob, 37, Palette.Paper);
    }

    private void Press(bool isFirst)
    {
        pushButton(isFirst);
        (isFirst ? OnClickedButton0 : OnClickedButton1).Raise();
    }
}
