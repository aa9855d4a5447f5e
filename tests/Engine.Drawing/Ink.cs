using Engine;
using SkiaSharp;

namespace Tests.Engine.Drawing;

/// <summary>A look with curves, soft edges and a clip of its own, that counts how often it is drawn.</summary>
public sealed class Ink : Node
{
    public Ink() => Size = (90, 60);

    public int Drawn { get; private set; }

    protected override bool HasLook => true;

    protected override Rim Overhang => 6;

    protected override void OnDraw(SKCanvas canvas)
    {
        Drawn++;
        Brush.Rect(canvas, new SKRect(-4, -4, Size.X + 4, Size.Y + 4), 17, Palette.Tinted(SKColors.DarkSlateBlue, Tint));
        canvas.Save();
        canvas.ClipRect(new SKRect(5, 5, Size.X - 5, Size.Y * 0.8f));
        Brush.Circle(canvas, Size.X / 2, Size.Y / 2, Size.X / 3, Palette.Tinted(SKColors.Orange, Tint));
        canvas.Restore();
        Brush.Line(canvas, 3, 3, Size.X, Size.Y - 8, 2.5f, Tint);
    }
}
