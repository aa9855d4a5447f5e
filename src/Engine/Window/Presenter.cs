using SDL;
using SkiaSharp;

namespace Engine;

/// <summary>Brings the picture into the window: through OpenGL or through the window's own memory.</summary>
internal abstract unsafe class Presenter(SDL_Window* window) : IDisposable
{
    public SDL_Window* Window { get; } = window;

    /// <summary>For the log.</summary>
    public abstract string Name { get; }

    public abstract bool OnGpu { get; }

    /// <summary>What to draw on. It keeps its pixels until the window changes its size.</summary>
    public abstract SKCanvas Canvas { get; }

    public int Width { get; protected set; }

    public int Height { get; protected set; }

    /// <summary>The window has this many pixels now; what was drawn is lost.</summary>
    public abstract void Resize(int width, int height);

    /// <param name="changed">The part of the picture that is new.</param>
    public abstract void Show(SKRectI changed);

    public abstract void Dispose();
}
