using Engine;
using SkiaSharp;

/// <summary>A flat strip of paper with round ends, on which something is shown: a name, the coins, the score.</summary>
public class Pill : Node
{
    public Pill() { }

    public Pill(string name)
        : base(name) { }

    protected override bool HasLook => true;

    protected override Rim Overhang => new(0, 0, 0, 9);

    protected override void OnDraw(SKCanvas canvas)
    {
        var box = new SKRect(0, 0, Size.X, Size.Y);
        Brush.Rect(canvas, RaisedPaper.Moved(box, 9), Size.Y / 2, Palette.Shadow);
        Brush.Rect(canvas, RaisedPaper.Moved(box, 5), Size.Y / 2, Palette.PaperEdge);
        Brush.Rect(canvas, box, Size.Y / 2, Palette.Paper);
    }
}
