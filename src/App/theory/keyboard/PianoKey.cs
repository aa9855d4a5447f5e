using Engine;
using SkiaSharp;

namespace InGame.corvane2018;

/// <summary>One key of paper. It sinks and lights up in the frame in which a finger comes down on it.</summary>
public abstract class PianoKey : Node, ITouched, IClicked
{
    private const float Sink = 6, SunkEdge = 4;

    private readonly KeyTouch _computerKey = new();
    private readonly Label? _name;
    private int _fingers;

    /// <param name="name">Stands on white keys only.</param>
    protected PianoKey(Pitch pitch, string? name)
        : base(pitch.ToString())
    {
        Pitch = pitch;
        IsBlack = pitch.HasAccidental();
        Add(_computerKey);
        if (name == null || IsBlack)
            return;
        var isDo = pitch.ToGerman() == "C";
        Add(_name = new Label
        {
            Text = name,
            Style = new() { Size = name.Length > 1 ? 24 : 28, Weight = TextWeight.Black, Color = isDo ? Palette.Red : new SKColor(0xffa08c76) },
            Anchor = (0.5f, 0),
            At = (0, 42),
        });
    }

    public Pitch Pitch { get; }

    public bool IsBlack { get; }

    /// <summary>Whether it answers. Presses and releases reach it all the same.</summary>
    public bool Interactable { get; set => Show(ref field, value); } = true;

    /// <summary>Yellow: this is the key to play.</summary>
    public bool IsLit { get; set => Show(ref field, value); }

    /// <summary>A round mark near its end, for a right or wrong answer.</summary>
    public SKColor? Dot { get; set => Show(ref field, value); }

    /// <summary>The key of the computer that plays it.</summary>
    public string ComputerKey { get => _computerKey.Key; set => _computerKey.Key = value; }

    /// <summary>Only white keys have a name, and only where the keyboard has names.</summary>
    public bool ShowsName
    {
        get => _name is { Active: true };
        set => _name?.Active = value;
    }

    protected override bool HasLook => true;

    protected override Rim Overhang => new(0, 0, 0, Sink);

    private bool IsDown => _fingers > 0 && Interactable;

    public virtual void OnPress(Touch touch)
    {
        _fingers++;
        Repaint();
    }

    public virtual void OnRelease(Touch touch)
    {
        // a key that slept meanwhile has forgotten its fingers
        _fingers = Math.Max(_fingers - 1, 0);
        Repaint();
    }

    public virtual void OnClick(Touch touch) { }

    protected override void OnDisable()
    {
        _fingers = 0;
        Repaint();
    }

    protected override void OnDraw(SKCanvas canvas)
    {
        var isYellow = IsLit || IsDown;
        var (top, edge) = IsDown ? (Sink, SunkEdge) : (0, Math.Min(12, Size.X * (IsBlack ? 0.2f : 0.14f)));
        if (IsBlack)
            DrawBlack(canvas, new(0, top, Size.X, Size.Y + top), edge, isYellow);
        else
            DrawWhite(canvas, new(2, top, Size.X - 2, Size.Y + top), edge, isYellow);
    }

    private void DrawWhite(SKCanvas canvas, SKRect box, float edge, bool isYellow)
    {
        var radius = Size.X > 60 ? 16 : 10;
        PaperKeys.Piece(canvas, box, radius, Tinted(isYellow ? PaperKeys.YellowEdge : PaperKeys.WhiteEdge));
        PaperKeys.Piece(canvas, new(box.Left, box.Top, box.Right, box.Bottom - edge), radius, Tinted(isYellow ? PaperKeys.Yellow : PaperKeys.White));
        if (Dot is { } dot)
            Brush.Circle(canvas, box.MidX, box.Bottom - 47, 15, dot);
    }

    private void DrawBlack(SKCanvas canvas, SKRect box, float edge, bool isYellow)
    {
        var radius = Size.X > 36 ? 12 : 7;
        PaperKeys.Piece(canvas, box, radius, Tinted(isYellow ? PaperKeys.GoldEdge : PaperKeys.BlackEdge));
        var face = new SKRect(box.Left, box.Top, box.Right, box.Bottom - edge);
        PaperKeys.Piece(canvas, face, radius, Tinted(isYellow ? PaperKeys.GoldLight : PaperKeys.BlackLight));
        face.Left += Math.Min(5, Size.X * 0.1f);
        PaperKeys.Piece(canvas, face, radius, Tinted(isYellow ? PaperKeys.Gold : PaperKeys.Black));
        if (Dot is { } dot)
            Brush.Circle(canvas, box.MidX, box.Bottom - 41, 13, dot);
    }

    private SKColor Tinted(SKColor colour) => Palette.Tinted(colour, Tint);

    private void Show<T>(ref T field, T value)
    {
        field = value;
        Repaint();
    }
}
