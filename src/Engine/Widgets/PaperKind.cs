using SkiaSharp;

namespace Engine;

/// <summary>A colour of paper: its face, its darker lower edge and what is written on it.</summary>
public sealed record PaperKind(SKColor Face, SKColor Edge, SKColor Text, bool HasLine = false)
{
    /// <summary>Go on, yes.</summary>
    public static readonly PaperKind Red = new(Palette.Red, Palette.RedEdge, SKColors.White);

    /// <summary>The reading courses.</summary>
    public static readonly PaperKind Blue = new(Palette.Blue, Palette.BlueEdge, SKColors.White);

    /// <summary>The collection.</summary>
    public static readonly PaperKind Orange = new(Palette.Orange, Palette.OrangeEdge, Palette.Ink);

    public static readonly PaperKind Green = new(Palette.Green, Palette.GreenEdge, SKColors.White);

    /// <summary>Back, no, again.</summary>
    public static readonly PaperKind Plain = new(Palette.Paper, Palette.PaperEdge, Palette.Ink, HasLine: true);

    public static readonly PaperKind Idle = new(Palette.Idle, Palette.IdleEdge, Palette.IdleText);
}
