using Engine;
using SkiaSharp;

namespace Tavik.Renewal;

/// <summary>Comes out of the button that could not do its work, says why for two seconds, and leaves.</summary>
public sealed class ErrorBubble : Node
{
    private const float Seconds = 0.5f, Stays = 2, Radius = 28, Tail = 24, TailHeight = 38, LeastHeight = 76;

    private readonly Label _label = new() { Name = "text", Style = Look.Small with { Weight = TextWeight.Bold, Align = TextAnchor.MiddleLeft } };
    private readonly bool _pointsLeft;
    private Vec2 _rest;

    /// <summary>A longer text takes more lines.</summary>
    public float Widest { get; init; } = 432;

    /// <param name="pointsLeft">The button is at the bubble's left; else at its right. The bubble grows away from it and upwards.</param>
    public ErrorBubble(bool pointsLeft)
        : base("error")
    {
        _pointsLeft = pointsLeft;
        Pivot = (pointsLeft ? 0 : 1, 0);
        Active = false;
        Add(_label);
    }

    protected override bool HasLook => true;

    protected override Rim Overhang => new(Tail, 4, Tail, 12);

    /// <summary>Nothing happens while the last words are still there.</summary>
    public void Say(string text, Node button)
    {
        if (Active)
            return;
        _label.Text = text;
        _label.Size = (Math.Min(_label.PreferredWidth + 1, Widest - (2 * Radius)), 0);
        Size = (_label.Size.X + (2 * Radius), Math.Max(LeastHeight, _label.PreferredHeight + 30));
        _rest = At;
        Active = true;
        At = button.At;
        Scale = Vec2.Zero;
        _ = new Chain(new Together(this.MoveTo(_rest, Seconds, Ease.OutBack), this.ScaleTo(1, Seconds, Ease.OutBack)), new Pause(Stays), new Call(() => Active = false));
    }

    protected override void OnDisable() => At = _rest;

    protected override void OnDraw(SKCanvas canvas)
    {
        if (!_pointsLeft)
        {
            canvas.Translate(Size.X, 0);
            canvas.Scale(-1, 1);
        }

        using var paper = Shape();
        canvas.Translate(0, 8);
        Brush.Path(canvas, paper, Palette.PaperEdge);
        canvas.Translate(0, -8);
        Brush.Path(canvas, paper, Palette.Paper);
        Brush.Outline(canvas, paper, 4, Palette.PaperRim);
    }

    /// <summary>With its tail at the left, towards the middle of a button that stands on the same line.</summary>
    private SKPath Shape()
    {
        var tail = Size.Y - TailHeight;
        using var path = new SKPathBuilder();
        path.MoveTo(0, tail - 13);
        path.ArcTo(new SKRect(0, 0, 2 * Radius, 2 * Radius), 180, 90, false);
        path.ArcTo(new SKRect(Size.X - (2 * Radius), 0, Size.X, 2 * Radius), 270, 90, false);
        path.ArcTo(new SKRect(Size.X - (2 * Radius), Size.Y - (2 * Radius), Size.X, Size.Y), 0, 90, false);
        path.ArcTo(new SKRect(0, Size.Y - (2 * Radius), 2 * Radius, Size.Y), 90, 90, false);
        path.LineTo(0, tail + 13);
        path.LineTo(-Tail, tail + 15);
        path.Close();
        return path.Detach();
    }
}
