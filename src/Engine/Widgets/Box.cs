using SkiaSharp;

namespace Engine;

/// <summary>A flat box of one colour, its <see cref="Node.Tint"/>, with round corners and a line if wanted.</summary>
public class Box : Node
{
    public Box() { }

    public Box(SKColor colour) => Tint = colour;

    public float Radius { get; set => Redraw(ref field, value); }

    public float LineWidth { get; set => Redraw(ref field, value); }

    public SKColor LineColour { get; set => Redraw(ref field, value); }

    protected internal override bool HasLook => true;

    protected internal override void OnDraw(SKCanvas canvas)
    {
        var box = new SKRect(0, 0, Size.X, Size.Y);
        Brush.Rect(canvas, box, Radius, Tint);
        Brush.Frame(canvas, box, Radius, LineWidth, LineColour);
    }
}
