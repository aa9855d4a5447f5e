using SDL;
using SkiaSharp;
using static SDL.SDL3;

namespace Engine;

/// <summary>Draws straight into the memory that the system shows in the window.</summary>
internal sealed unsafe class MemoryPresenter : Presenter
{
    private SKSurface? _surface;

    public MemoryPresenter(SDL_Window* window)
        : base(window)
    {
        // else SDL hides an OpenGL texture behind the "memory", which costs 8 ms a frame; two systems have nothing else
        if (SDL_GetCurrentVideoDriver() is not ("wayland" or "cocoa"))
            SDL_SetHint(SDL_HINT_FRAMEBUFFER_ACCELERATION, "0");
    }

    public override string Name => "memory";

    public override SKSurface Surface(int width, int height)
    {
        if (_surface != null)
            return _surface;
        var memory = SDL_GetWindowSurface(Window);
        if (memory == null)
            throw new InvalidOperationException("the window has no memory to draw in: " + SDL_GetError());
        return _surface = SKSurface.Create(new SKImageInfo(memory->w, memory->h, SKColorType.Bgra8888, SKAlphaType.Premul), memory->pixels, memory->pitch);
    }

    public override void Show() => SDL_UpdateWindowSurface(Window);

    public override void Forget()
    {
        _surface?.Dispose();
        _surface = null;
    }

    public override void Dispose() => Forget();
}
