/*
 * Draws a raised golden plate with round ends behind a row of nodes, and grows to full size in 0.3
 * seconds whenever it is enabled.
 */
using Engine;
using SkiaSharp;

/// <summary>A golden plate with good news. It jumps out when it becomes active.</summary>
public sealed class Badge : Node
{
    private static readonly PaperKind Gold = new(Palette.Gold, Palette.GoldDark, Palette.Ink);

    public Badge(string name, params Node[] news)
        : base(name) => Children = [new Node("news") { Fill = Rim.None, Behaviours = [new Row { Spacing = 8 }], Children = [.. news] }];

    protected override bool HasLook => true;

    protected override Rim Overhang => RaisedPaper.Reach;

    protected override void OnEnable()
    {
        // Set back at each enabling, or a second showing would not jump; OutBack overshoots before
        // it settles.
        Scale = (0.4f, 0.4f);
        this.ScaleTo(1, 0.3f, Ease.OutBack);
    }

    protected override void OnDraw(SKCanvas canvas) => RaisedPaper.Draw(canvas, new SKRect(0, 0, Size.X, Size.Y), Size.Y / 2, Gold);
}
