/*
 * Draws a rounded track with a fill on top whose width follows Share, which is held between 0 and
 * 1.
 */
using SkiaSharp;

namespace Engine;

/// <summary>A line that fills from the left.</summary>
public sealed class ProgressBar : Node
{
    public ProgressBar() => Size = (480, 20);

    public float Share { get; set => Redraw(ref field, Math.Clamp(value, 0, 1)); }

    public SKColor Colour { get; init; } = Palette.Orange;

    protected internal override bool HasLook => true;

    protected internal override void OnDraw(SKCanvas canvas)
    {
        Brush.Rect(canvas, new SKRect(0, 0, Size.X, Size.Y), Size.Y / 2, new SKColor(0xffecd3a4));
        if (Share <= 0)
            return;
        canvas.Save();
        // The fill is at least Size.Y wide to keep its round ends; the clip cuts it to the true
        // width, so 0.02 of 480 shows 9.6 units.
        canvas.ClipRect(new SKRect(0, 0, Size.X * Share, Size.Y));
        Brush.Rect(canvas, new SKRect(0, 0, Math.Max(Size.Y, Size.X * Share), Size.Y), Size.Y / 2, Colour);
        canvas.Restore();
    }
}
