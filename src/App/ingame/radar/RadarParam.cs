using Engine;
using SkiaSharp;

/// <summary>One axis of the value polygon.</summary>
public sealed class RadarParam
{
    private const float Least = 0.05f;

    /// <summary>How far the value reaches towards the rim, from 0 to 1.</summary>
    public float percent;

    /// <summary>Multiplies the chart's own colour at this corner.</summary>
    public SKColor color = SKColors.White;

    /// <summary>Something that shall stand at the corner.</summary>
    public Node? target;

    /// <summary>Even nothing leaves a small corner, so that the shape stays one.</summary>
    public float DrawPercent => Math.Max(percent, Least);
}
