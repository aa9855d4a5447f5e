/*
 * Drawing is left to RaisedPaper, which gets colours already multiplied by the node's tint. Only
 * Face can change later, and doing so asks for a redraw; radius, line and edge are fixed once the
 * panel is built.
 */
using SkiaSharp;

namespace Engine;

/// <summary>A sheet of thick paper that lies on the stage: panels, dialogs, cards.</summary>
public class Panel : Node
{
    public Panel() { }

    public Panel(string name)
        : base(name) { }

    public float Radius { get; init; } = 32;

    public SKColor Face { get; set => Redraw(ref field, value); } = Palette.Paper;

    public SKColor Line { get; init; } = Palette.PaperRim;

    public SKColor Edge { get; init; } = Palette.PaperEdge;

    protected internal override bool HasLook => true;

    protected internal override Rim Overhang => new(0, 0, 0, 14);

    protected internal override void OnDraw(SKCanvas canvas) =>
        RaisedPaper.DrawPanel(canvas, new SKRect(0, 0, Size.X, Size.Y), Radius, Palette.Tinted(Face, Tint), Palette.Tinted(Line, Tint), Palette.Tinted(Edge, Tint));
}
