/*
 * Builds its outline once in the constructor, where the size is set, and fills and strokes it at
 * each drawing. UserSelectPresenter moves and scales it to the chosen seat.
 */
using Engine;
using SkiaSharp;

namespace Tavik.Renewal;

/// <summary>Paper behind the chosen seat, round above like the box itself.</summary>
public sealed class SeatFrame : Node
{
    private const float Line = 8;

    private readonly SKPath _paper;

    public SeatFrame()
        : base("selectedFrame")
    {
        Size = (256, 344);
        using var shape = new SKRoundRect();
        // Set in by half a line, 4, to leave room for the stroke. That makes the shape 248 wide,
        // so the upper radii of 124 meet in a half circle.
        shape.SetRectRadii(new SKRect(Line / 2, Line / 2, Size.X - (Line / 2), Size.Y - (Line / 2)), [new(124, 124), new(124, 124), new(34, 34), new(34, 34)]);
        using var path = new SKPathBuilder();
        path.AddRoundRect(shape);
        _paper = path.Detach();
    }

    protected override bool HasLook => true;

    protected override void OnDraw(SKCanvas canvas)
    {
        Brush.Path(canvas, _paper, Palette.Paper);
        Brush.Outline(canvas, _paper, Line, Palette.Orange);
    }
}
