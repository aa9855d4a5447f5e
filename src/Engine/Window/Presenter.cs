using SDL;
using SkiaSharp;

namespace Engine;

/// <summary>Brings the picture into the window: through OpenGL or through the window's own memory.</summary>
internal abstract unsafe class Presenter(SDL_Window* window) : IDisposable
{
    public SDL_Window* Window { get; } = window;

    /// <summary>For the log.</summary>
    public abstract string Name { get; }

    /// <summary>The window has this many pixels now; what was drawn is lost.</summary>
    public abstract void Resize(int width, int height);

    /// <summary>Draws what has changed, and shows it.</summary>
    public abstract void Show(Screen screen);

    public abstract void Dispose();
}
