using SDL;
using SkiaSharp;

namespace Engine;

/// <summary>Brings a picture into the window: through OpenGL or through the window's own memory.</summary>
internal abstract unsafe class Presenter(SDL_Window* window) : IDisposable
{
    public SDL_Window* Window { get; } = window;

    /// <summary>For the log.</summary>
    public abstract string Name { get; }

    /// <summary>What to draw on, as large as the window is now.</summary>
    public abstract SKSurface Surface(int width, int height);

    public abstract void Show();

    /// <summary>The window changed its size: what was drawn on is void.</summary>
    public abstract void Forget();

    public abstract void Dispose();
}
