using SkiaSharp;

public sealed class RadarOutlineParam
{
    /// <summary>A share of the chart's size.</summary>
    public float lineBold = 0.02f;

    public SKColor lineColor;
}
