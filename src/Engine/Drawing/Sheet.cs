using System.Runtime.InteropServices;
using SkiaSharp;

namespace Engine;

/// <summary>A piece of memory to draw on that is a picture at the same time, without being copied.</summary>
internal sealed unsafe class Sheet : IDisposable
{
    private readonly void* _memory;
    private readonly SKSurface _surface;

    public Sheet(int width, int height, bool isOpaque = false)
    {
        var info = new SKImageInfo(width, height, SKColorType.Bgra8888, isOpaque ? SKAlphaType.Opaque : SKAlphaType.Premul);
        _memory = NativeMemory.AllocZeroed((nuint)info.BytesSize);
        _surface = SKSurface.Create(info, (nint)_memory, info.RowBytes);
        Image = SKImage.FromPixels(info, (nint)_memory, info.RowBytes);
    }

    public SKImage Image { get; private set; }

    public SKCanvas Canvas => _surface.Canvas;

    public int Width => Image.Width;

    public int Height => Image.Height;

    /// <summary>Makes the pixels a new picture for those who have kept a copy of the old one.</summary>
    public void RenewImage()
    {
        var info = Image.Info;
        Image.Dispose();
        Image = SKImage.FromPixels(info, (nint)_memory, info.RowBytes);
    }

    /// <summary>The same pixels, to be drawn by several threads.</summary>
    public Bands ToBands() => new(Image.Info, (nint)_memory, Image.Info.RowBytes);

    public ReadOnlySpan<uint> Pixels => new(_memory, Width * Height);

    public void Dispose()
    {
        Image.Dispose();
        _surface.Dispose();
        NativeMemory.Free(_memory);
    }
}
