using SDL;
using SkiaSharp;
using static SDL.SDL3;

namespace Engine;

/// <summary>
/// Draws straight into the memory that the system shows in the window. For a window much larger than the canvas that would take
/// too long: there the picture is drawn at the size of the canvas, and enlarged.
/// </summary>
internal sealed unsafe class MemoryPresenter : Presenter
{
    private const float MostPixels = 1.25f * Engine.Canvas.Width * Engine.Canvas.Height;

    private SKSurface? _memory;
    private Sheet? _small;
    private SKRectI _all;

    public MemoryPresenter(SDL_Window* window)
        : base(window)
    {
        // else SDL hides an OpenGL texture behind the "memory", which costs 8 ms a frame; two systems have nothing else
        if (SDL_GetCurrentVideoDriver() is not ("wayland" or "cocoa"))
            SDL_SetHint(SDL_HINT_FRAMEBUFFER_ACCELERATION, "0");
    }

    public override string Name => "memory";

    public override bool OnGpu => false;

    public override SKCanvas Canvas => _small?.Canvas ?? _memory!.Canvas;

    public override void Resize(int width, int height)
    {
        Dispose();
        var memory = SDL_GetWindowSurface(Window);
        if (memory == null)
            throw new InvalidOperationException("the window has no memory to draw in: " + SDL_GetError());
        _memory = SKSurface.Create(new SKImageInfo(memory->w, memory->h, SKColorType.Bgra8888, SKAlphaType.Opaque), memory->pixels, memory->pitch);
        _all = new SKRectI(0, 0, memory->w, memory->h);
        (Width, Height) = (memory->w, memory->h);
        if ((float)Width * Height <= MostPixels)
            return;
        var scale = View.Scale(Width, Height);
        (Width, Height) = ((int)MathF.Round(Width / scale), (int)MathF.Round(Height / scale));
        _small = new Sheet(Width, Height, isOpaque: true);
    }

    public override void Show(SKRectI changed)
    {
        if (_small != null)
            changed = Enlarge(_small, changed);
        var area = new SDL_Rect { x = changed.Left, y = changed.Top, w = changed.Width, h = changed.Height };
        SDL_UpdateWindowSurfaceRects(Window, &area, 1);
    }

    public override void Dispose()
    {
        _memory?.Dispose();
        _small?.Dispose();
        (_memory, _small) = (null, null);
    }

    private SKRectI Enlarge(Sheet small, SKRectI changed)
    {
        var (x, y) = (_all.Width / (float)Width, _all.Height / (float)Height);
        // each pixel also colours those beside it
        var into = Pixels.Common(_all, Pixels.Around(new(x, 0, 0, y, 0, 0), changed, (int)Math.Ceiling(x)));
        var canvas = _memory!.Canvas;
        canvas.Save();
        canvas.ClipRect(into);
        canvas.Scale(x, y);
        canvas.DrawImage(small.Image, 0, 0, new SKSamplingOptions(SKFilterMode.Linear));
        canvas.Restore();
        return into;
    }
}
