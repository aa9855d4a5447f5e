using System.Numerics;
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
    private const float MostPixels = 1.25f * Canvas.Width * Canvas.Height;

    private readonly Action<SKCanvas> _enlarge;
    private Bands? _window, _small;
    private Sheet? _picture;
    private SKRectI _enlarged;

    public MemoryPresenter(SDL_Window* window)
        : base(window)
    {
        _enlarge = Enlarge;
        // else SDL hides an OpenGL texture behind the "memory", which costs 8 ms a frame; two systems have nothing else
        if (SDL_GetCurrentVideoDriver() is not ("wayland" or "cocoa"))
            SDL_SetHint(SDL_HINT_FRAMEBUFFER_ACCELERATION, "0");
    }

    public override string Name => "memory";

    public override void Resize(int width, int height)
    {
        Dispose();
        var memory = SDL_GetWindowSurface(Window);
        if (memory == null)
            throw new InvalidOperationException("the window has no memory to draw in: " + SDL_GetError());
        _window = new Bands(new SKImageInfo(memory->w, memory->h, SKColorType.Bgra8888, SKAlphaType.Opaque), memory->pixels, memory->pitch);
        if ((float)memory->w * memory->h <= MostPixels)
            return;
        var scale = View.Scale(memory->w, memory->h);
        _picture = new Sheet((int)MathF.Round(memory->w / scale), (int)MathF.Round(memory->h / scale), isOpaque: true);
        _small = _picture.ToBands();
    }

    public override void Show(Screen screen)
    {
        if (!screen.Refresh(_small ?? _window!))
            return;
        var changed = screen.Changed.Bounds;
        if (_small != null)
        {
            // each pixel also colours those beside it
            changed = new SKRectI(changed.Left - 1, changed.Top - 1, changed.Right + 1, changed.Bottom + 1);
            changed = Pixels.Common(Pixels.Around(ToWindow, changed, 0), new SKRectI(0, 0, _window!.Width, _window.Height));
            _enlarged = changed;
            _window.Draw(_enlarge, changed);
        }

        var area = new SDL_Rect { x = changed.Left, y = changed.Top, w = changed.Width, h = changed.Height };
        SDL_UpdateWindowSurfaceRects(Window, &area, 1);
    }

    public override void Dispose()
    {
        _small?.Dispose();
        _picture?.Dispose();
        _window?.Dispose();
        (_small, _picture, _window) = (null, null, null);
    }

    private Matrix3x2 ToWindow => Matrix3x2.CreateScale(_window!.Width / (float)_picture!.Width, _window.Height / (float)_picture.Height);

    private void Enlarge(SKCanvas window)
    {
        window.Save();
        window.ClipRect(_enlarged);
        window.Concat(Pixels.ToSkia(ToWindow));
        window.DrawImage(_picture!.Image, 0, 0, new SKSamplingOptions(SKFilterMode.Linear));
        window.Restore();
    }
}
