using SkiaSharp;

namespace Engine;

/// <summary>How a text looks, in the units of whoever draws it.</summary>
public sealed record TextStyle
{
    public static readonly TextStyle Default = new();

    public float Size { get; init; } = 26;

    public TextWeight Weight { get; init; } = TextWeight.Bold;

    public SKColor Color { get; init; } = SKColors.Black;

    public TextOutline? Outline { get; init; }

    /// <summary>From base line to base line in sizes. Unset it is 1.4, and 1.8 where the text has readings.</summary>
    public float? LineDistance { get; init; }

    /// <summary>Where the text stands in its box; its column also lines up the lines among themselves.</summary>
    public TextAnchor Align { get; init; } = TextAnchor.MiddleCenter;

    /// <summary>Links are written in this colour, above a dotted line in the other one. Unset they look like all the rest.</summary>
    public (SKColor Text, SKColor Dots)? Link { get; init; }
}
