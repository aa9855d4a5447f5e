using SkiaSharp;

namespace Engine;

/// <summary>
/// A picture in memory, cut into bands that several threads draw at the same time. What is drawn must be ready by then:
/// the threads only put it together.
/// </summary>
public sealed class Bands : IDisposable
{
    private const int Count = 8;

    /// <summary>Fewer pixels are drawn before another thread is awake.</summary>
    private const int WorthWaking = 40_000;

    private readonly SKSurface[] _surfaces = new SKSurface[Count];
    private readonly SKCanvas[] _canvases = new SKCanvas[Count];

    public Bands(SKImageInfo info, nint pixels, int rowBytes)
    {
        (Width, Height) = (info.Width, info.Height);
        for (var i = 0; i < Count; i++)
        {
            _surfaces[i] = SKSurface.Create(info, pixels, rowBytes);
            _canvases[i] = _surfaces[i].Canvas;
            _canvases[i].ClipRect(new SKRect(0, Height * i / Count, Width, Height * (i + 1) / Count));
        }
    }

    public int Width { get; }

    public int Height { get; }

    /// <summary>Calls the drawing once for each band that it touches.</summary>
    public void Draw(Action<SKCanvas> drawing, SKRectI touched)
    {
        var first = Math.Clamp(touched.Top * Count / Height, 0, Count - 1);
        var last = Math.Clamp(((touched.Bottom * Count) + Count - 1) / Height, first, Count - 1);
        if ((long)touched.Width * touched.Height < WorthWaking)
        {
            for (var i = first; i <= last; i++)
                drawing(_canvases[i]);
        }
        else
        {
            Crew.Draw(drawing, _canvases, first, last + 1);
        }
    }

    public void Dispose() => Array.ForEach(_surfaces, surface => surface.Dispose());
}
