/*
 * Draws each frame on an off-screen GPU surface that keeps its pixels, copies it whole to the
 * window and swaps. Prepare comes before the window is made, TryMake then builds the OpenGL
 * context with Skia on top of it, and Resize must run before the first Show because it creates
 * both surfaces. The surfaces depend on the Skia context and that on the OpenGL context, so
 * Dispose takes them down in this order.
 */
using System.Runtime.InteropServices;
using SDL;
using SkiaSharp;
using static SDL.SDL3;

namespace Engine;

/// <summary>Draws with the GPU.</summary>
internal sealed unsafe class OpenGlPresenter : Presenter
{
    private const uint Renderer = 0x1F01, Rgba8 = 0x8058;
    /// <summary>
    /// Parts of the names of renderers that work on the CPU. HasGpu looks for them anywhere in
    /// Name, whatever the case.
    /// </summary>
    private static readonly string[] WithoutGpu = ["llvmpipe", "softpipe", "SwiftShader", "GDI Generic", "Basic Render", "Software"];

    private static readonly string[] Devices = ["/dev/nvidiactl", "/dev/dxg", "/dev/mali0", "/dev/kgsl-3d0"];

    private readonly SDL_GLContextState* _context;
    private readonly GRContext _drawing;
    private SKSurface? _picture, _window;
    private int _width, _height;

    private OpenGlPresenter(SDL_Window* window, SDL_GLContextState* context, GRContext drawing, string name)
        : base(window)
    {
        _context = context;
        _drawing = drawing;
        // unless told, it keeps four times as much of what was drawn once
        _drawing.SetResourceCacheLimit(64 << 20);
        Name = name;
    }

    public override string Name { get; }

    /// <summary>False where looking for a GPU would only cost time: Linux shows each as a device.</summary>
    public static bool MayHaveGpu => !OperatingSystem.IsLinux() || Devices.Any(File.Exists) || Directory.Exists("/dev/dri");

    public bool HasGpu => !WithoutGpu.Any(name => Name.Contains(name, StringComparison.OrdinalIgnoreCase));

    /// <summary>To be said before the window is made.</summary>
    public static void Prepare()
    {
        // SDL reads these when it makes the window and the context, so a later call would not
        // change an existing one.
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MAJOR_VERSION, 3);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MINOR_VERSION, 3);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_PROFILE_MASK, SDL_GL_CONTEXT_PROFILE_CORE);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_FLAGS, SDL_GL_CONTEXT_FORWARD_COMPATIBLE_FLAG);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_STENCIL_SIZE, 8);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_DEPTH_SIZE, 0);
    }

    /// <summary>Nothing when this machine has no OpenGL that serves.</summary>
    public static OpenGlPresenter? TryMake(SDL_Window* window)
    {
        var context = SDL_GL_CreateContext(window);
        if (context == null)
            return null;
        SDL_GL_SetSwapInterval(1);
        // SDL_GL_CreateContext has made the context current, which glGetString needs. If no name
        // comes back, Name becomes "OpenGL", which matches nothing in WithoutGpu, so HasGpu is
        // true.
        var getString = (delegate* unmanaged<uint, byte*>)SDL_GL_GetProcAddress("glGetString");
        var name = getString == null ? null : Marshal.PtrToStringUTF8((nint)getString(Renderer));
        // under X11 the names of EGL are answered with functions that must not be called
        using var functions = GRGlInterface.Create(function => function.StartsWith("egl", StringComparison.Ordinal) ? 0 : SDL_GL_GetProcAddress(function));
        if (functions != null && GRContext.CreateGl(functions) is { } drawing)
            return new OpenGlPresenter(window, context, drawing, name ?? "OpenGL");
        // Reached only when Skia could not start. On success the presenter owns the context and
        // Dispose destroys it.
        SDL_GL_DestroyContext(context);
        return null;
    }

    public override void Resize(int width, int height)
    {
        Forget();
        (_width, _height) = (width, height);
        // The driver may grant other values than Prepare asked for, and Skia has to be told those
        // the window really has.
        int stencil, samples;
        SDL_GL_GetAttribute(SDL_GLAttr.SDL_GL_STENCIL_SIZE, &stencil);
        SDL_GL_GetAttribute(SDL_GLAttr.SDL_GL_MULTISAMPLESAMPLES, &samples);
        // Framebuffer 0 is the window's own. OpenGL counts its rows from the bottom, hence
        // BottomLeft below; otherwise the picture would stand on its head.
        using var target = new GRBackendRenderTarget(width, height, samples, stencil, new GRGlFramebufferInfo(0, Rgba8));
        _window = SKSurface.Create(_drawing, target, GRSurfaceOrigin.BottomLeft, SKColorType.Rgba8888);
        // False keeps this surface out of the cache budget set in the constructor.
        _picture = SKSurface.Create(_drawing, false, new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Premul));
        if (_window == null || _picture == null)
            throw new InvalidOperationException("OpenGL gives nothing to draw on");
    }

    public override void Show(Screen screen)
    {
        // When nothing was redrawn there is no swap either, and the window goes on showing the
        // last frame.
        if (!screen.Refresh(_picture!.Canvas, _width, _height))
            return;
        // the window itself forgets its pixels with every picture
        _picture!.Draw(_window!.Canvas, 0, 0, null);
        // Skia only collects commands until it is flushed, so this must precede the swap.
        _drawing.Flush();
        SDL_GL_SwapWindow(Window);
    }

    public override void Dispose()
    {
        Forget();
        _drawing.Dispose();
        SDL_GL_DestroyContext(_context);
    }

    private void Forget()
    {
        // Both are null before the first Resize, and are set to null again so that no disposed
        // surface is used or disposed twice.
        _picture?.Dispose();
        _window?.Dispose();
        (_picture, _window) = (null, null);
    }
}
