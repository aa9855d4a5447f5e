/*
 * Opens an SDL window, picks how to draw into it and runs the main loop until a quit event. Run
 * sets SDL up, builds the window, calls the start action and enters Play, which alternates between
 * HandleEvents, sleeping until the next frame is due, and PlayFrame, which advances the game and
 * draws if needed. Event handlers mostly set flags that the loop reads: _isClosed ends it,
 * _isHidden stops the frames, _isVoid forces a full redraw. LiveResize plays frames from inside
 * SDL's event handling, and Endings turns system signals into quit events.
 */
using System.Diagnostics;
using System.Runtime;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using SDL;
using SkiaSharp;
using static SDL.SDL3;

namespace Engine;

/// <summary>The window: it feeds the game what comes from outside, lets it play its frames, and shows what has changed.</summary>
public sealed unsafe class GameWindow : IDisposable
{
    private const int LeastWidth = 1024, LeastHeight = 576;

    private readonly SDL_Window* _window;
    private readonly Presenter _presenter;
    private readonly WindowInput _input;
    private readonly Screen _screen;
    private readonly Pace _pace;
    /// <summary>
    /// _isVoid means that what the window shows no longer counts; it begins true so that the first
    /// Draw gives the presenter its size. _isPlaying keeps PlayFrame from running inside itself.
    /// </summary>
    private bool _isClosed, _isHidden, _isPlaying, _isVoid = true;
    private string _lastFailure = "";

    private GameWindow(WindowSettings settings)
    {
        // The presenter comes first because it brings the window with it, and both FramesPerSecond
        // and the input need that window.
        _presenter = Open(settings);
        _window = _presenter.Window;
        _screen = new Screen(_presenter is OpenGlPresenter);
        _pace = new Pace(1 / FramesPerSecond());
        _input = new WindowInput(_window);
    }

    /// <summary>Opens the window and plays until it is closed. Gives the exit code of the app.</summary>
    /// <param name="start">Registers the scenes and loads the first one.</param>
    public static int Run(WindowSettings settings, Action start)
    {
        // Must run before SDL_Init, which already reads some of these hints, such as the one about
        // signal handlers.
        Prepare(settings);
        if (!SDL_Init(SDL_InitFlags.SDL_INIT_VIDEO))
        {
            Log.Error($"there is no display to play on ({SDL_GetError()}). ./preview --help tells how to see any screen without one.");
            return 1;
        }

        Game.Begin();
        try
        {
            // These are disposed in reverse order, the window last, and only then does the finally
            // block end the game and SDL, even when start throws.
            using var window = new GameWindow(settings);
            using var endings = new Endings();
            using var others = new SecondStart();
            start();
            window.Play(settings);
        }
        finally
        {
            Game.End();
            SDL_Quit();
        }

        return 0;
    }

    public void Dispose()
    {
        // The window goes last, since the presenter still belongs to it.
        _screen.Dispose();
        _presenter.Dispose();
        SDL_DestroyWindow(_window);
    }

    private static void Prepare(WindowSettings settings)
    {
        // what the task bar and the volume control call it
        SDL_SetAppMetadata(settings.Title, null, Folders.AppName);
        // each finger, pen and mouse once
        SDL_SetHint(SDL_HINT_TOUCH_MOUSE_EVENTS, "0");
        SDL_SetHint(SDL_HINT_MOUSE_TOUCH_EVENTS, "0");
        SDL_SetHint(SDL_HINT_PEN_TOUCH_EVENTS, "0");
        // text fields show what is being composed, the system its candidates
        SDL_SetHint(SDL_HINT_IME_IMPLEMENTED_UI, "composition");
        // Leaves SIGINT and SIGTERM to Endings.
        SDL_SetHint(SDL_HINT_NO_SIGNAL_HANDLERS, "1");
    }

    private static Presenter Open(WindowSettings settings)
    {
        if (settings.Drawing == DrawingBy.OpenGl || (settings.Drawing == DrawingBy.WhatIsThere && OpenGlPresenter.MayHaveGpu))
        {
            OpenGlPresenter.Prepare();
            var window = Create(settings, SDL_WindowFlags.SDL_WINDOW_OPENGL);
            if (window != null)
            {
                var drawing = OpenGlPresenter.TryMake(window);
                // Without a GPU, OpenGL is kept only if the settings ask for it by name; otherwise
                // this window is given up and a plain one is made below.
                if (drawing != null && (drawing.HasGpu || settings.Drawing == DrawingBy.OpenGl))
                    return drawing;
                drawing?.Dispose();
                SDL_DestroyWindow(window);
            }
        }

        var plain = Create(settings, 0);
        if (plain == null)
            throw new InvalidOperationException("no window could be opened: " + SDL_GetError());
        return new MemoryPresenter(plain);
    }

    private static SDL_Window* Create(WindowSettings settings, SDL_WindowFlags flags)
    {
        var screen = SDL_GetPrimaryDisplay();
        // SDL gives 0 when it does not know the scale, hence at least 1.
        var scale = Math.Max(1, SDL_GetDisplayContentScale(screen));
        var (width, height) = ((int)(Canvas.Width * scale), (int)(Canvas.Height * scale));
        SDL_Rect free;
        if (SDL_GetDisplayUsableBounds(screen, &free) && (free.w < width || free.h < height))
            flags |= SDL_WindowFlags.SDL_WINDOW_MAXIMIZED;
        if (settings.FullScreen)
            flags |= SDL_WindowFlags.SDL_WINDOW_FULLSCREEN;
        var window = SDL_CreateWindow(settings.Title, width, height, flags | SDL_WindowFlags.SDL_WINDOW_RESIZABLE | SDL_WindowFlags.SDL_WINDOW_HIGH_PIXEL_DENSITY);
        // The least size grows with the scale too: at 1.5 it is 1536 by 864.
        if (window != null)
            SDL_SetWindowMinimumSize(window, (int)(LeastWidth * scale), (int)(LeastHeight * scale));
        return window;
    }

    /// <summary>About 60, and an even part of what the screen shows.</summary>
    private double FramesPerSecond()
    {
        var mode = SDL_GetCurrentDisplayMode(SDL_GetDisplayForWindow(_window));
        // An unknown rate, or one below 30, counts as 60.
        var shown = mode == null || mode->refresh_rate < 30 ? 60 : mode->refresh_rate;
        // Divides by a whole number so that each frame stays for equally many refreshes: 144 gives
        // 72, 165 gives 82.5. The 0.1 lets 119.88 count as twice 60, giving 59.94; Max keeps a 30
        // Hz screen from a division by zero.
        return shown / Math.Max(1, Math.Floor((shown / 60) + 0.1));
    }

    private void Play(WindowSettings settings)
    {
        // a long collection would be heard and seen
        GCSettings.LatencyMode = GCLatencyMode.SustainedLowLatency;
        // first the picture, then what takes a while and is not missed so soon
        PlayFrame();
        using (var process = Process.GetCurrentProcess())
            Log.Line($"window: {SDL_GetCurrentVideoDriver()}, drawing by {_presenter.Name}, first picture after {(DateTime.Now - process.StartTime).TotalSeconds:0.00} s");
        using var speaker = new Speaker(Mixer.Main);
        using var resizing = new LiveResize(this);
        if (settings.Icon.Length > 0)
            ShowIcon(settings.Icon);
        while (!_isClosed)
        {
            HandleEvents();
            // While hidden, HandleEvents comes back only when the window is closed or waiting
            // fails, and neither calls for a frame.
            if (_isHidden)
                continue;
            PlayFrame();
            speaker.Update();
        }
    }

    private void PlayFrame()
    {
        // LiveResize may call in while a frame is running; that inner call does nothing.
        if (_isPlaying)
            return;
        _isPlaying = true;
        try
        {
            // The game moves first, then the input follows the text field, and drawing comes last
            // so that it shows the result of both.
            Game.Frame(_pace.Begin(Clock.Source()));
            _input.FollowField();
            if (Game.NeedsDrawing || _isVoid)
                Draw();
        }
        catch (Exception failure)
        {
            // what the child has made stays on the screen; one line says so, not sixty a second
            if (failure.Message != _lastFailure)
                Log.Error("a frame broke off", failure);
            // Kept after good frames too, so the same message is logged again only once a
            // different one has come between.
            _lastFailure = failure.Message;
        }

        _isPlaying = false;
    }

    private void Draw()
    {
        if (_isVoid)
        {
            int width, height;
            SDL_GetWindowSizeInPixels(_window, &width, &height);
            _presenter.Resize(width, height);
            _screen.Forget();
            // Cleared only after resizing has worked; if that throws, the next frame tries again.
            _isVoid = false;
        }

        _presenter.Show(_screen);
    }

    /// <summary>Asleep until the next frame is due, but for what comes from outside: that is handled at once.</summary>
    private void HandleEvents()
    {
        while (!_isClosed)
        {
            // Whole milliseconds, cut off: 16.6 ms waits 16, and less than 1 ms counts as due.
            // Hidden, -1 waits without end, so the app uses no time until an event comes.
            var wait = _isHidden ? -1 : (int)((_pace.Due - Clock.Source()) * 1000);
            SDL_Event e;
            // Each event handled leads to another round with a new wait. Once the frame is due,
            // events are only polled, and the method returns when the queue is empty.
            if (wait > 0 || _isHidden ? SDL_WaitEventTimeout(&e, wait) : SDL_PollEvent(&e))
                Handle(e);
            else if (wait <= 0)
                return;
        }
    }

    private void Handle(in SDL_Event e)
    {
        switch (e.Type)
        {
            case SDL_EventType.SDL_EVENT_QUIT:
                _isClosed = true;
                break;
            // The next frame then draws even if the game itself has nothing new to show.
            case SDL_EventType.SDL_EVENT_WINDOW_PIXEL_SIZE_CHANGED or SDL_EventType.SDL_EVENT_WINDOW_EXPOSED:
                _isVoid = true;
                break;
            // One change can bring several of these events, so the window's flags decide, not the
            // event.
            case SDL_EventType.SDL_EVENT_WINDOW_HIDDEN or SDL_EventType.SDL_EVENT_WINDOW_SHOWN or SDL_EventType.SDL_EVENT_WINDOW_MINIMIZED
                or SDL_EventType.SDL_EVENT_WINDOW_RESTORED or SDL_EventType.SDL_EVENT_WINDOW_MAXIMIZED:
                Hide((SDL_GetWindowFlags(_window) & (SDL_WindowFlags.SDL_WINDOW_HIDDEN | SDL_WindowFlags.SDL_WINDOW_MINIMIZED)) != 0);
                break;
            case SecondStart.Asked:
                if (_isHidden)
                    SDL_RestoreWindow(_window);
                SDL_RaiseWindow(_window);
                break;
            // Full screen keys stop here and do not reach the game.
            case SDL_EventType.SDL_EVENT_KEY_DOWN when IsFullScreenKey(e.key):
                SDL_SetWindowFullscreen(_window, (SDL_GetWindowFlags(_window) & SDL_WindowFlags.SDL_WINDOW_FULLSCREEN) == 0);
                break;
            default:
                HandleInput(e);
                break;
        }
    }

    private void HandleInput(in SDL_Event e)
    {
        // A failure in one key or touch is logged and the loop goes on with the next event.
        try
        {
            _input.Handle(e);
        }
        catch (Exception failure)
        {
            Log.Error("a key or touch broke off", failure);
        }
    }

    private void Hide(bool hidden)
    {
        // Events that change nothing end here, so the game is paused or resumed once for each real
        // change.
        if (hidden == _isHidden)
            return;
        _isHidden = hidden;
        _isVoid = true;
        // The time spent hidden should not count as one long frame.
        _pace.Skip();
        Game.SetPaused(hidden);
    }

    /// <summary>
    /// Repeats are left out, or holding the key would switch back and forth.
    /// </summary>
    private static bool IsFullScreenKey(in SDL_KeyboardEvent key) =>
        !key.repeat && (key.key == SDL_Keycode.SDLK_F11 || (key.key == SDL_Keycode.SDLK_RETURN && (key.mod & SDL_Keymod.SDL_KMOD_ALT) != 0));

    private void ShowIcon(string path)
    {
        const int side = 256;
        if (Resources.Load<Picture>(path) is not { } picture)
            return;
        using var drawn = SKSurface.Create(new SKImageInfo(side, side));
        picture.Draw(drawn.Canvas, new SKRect(0, 0, side, side), SKColors.White);
        // SDL names ARGB8888 by the packed 32-bit number, which lies in memory as B, G, R, A on
        // little-endian machines, so Bgra8888 matches. ReadPixels also converts the premultiplied
        // drawing to the plain alpha that SDL expects.
        using var pixels = new SKBitmap(new SKImageInfo(side, side, SKColorType.Bgra8888, SKAlphaType.Unpremul));
        drawn.ReadPixels(pixels.Info, pixels.GetPixels(), pixels.RowBytes, 0, 0);
        // The surface uses the bitmap's memory without copying it, so it must be destroyed before
        // the bitmap is disposed.
        var icon = SDL_CreateSurfaceFrom(side, side, SDL_PixelFormat.SDL_PIXELFORMAT_ARGB8888, pixels.GetPixels(), pixels.RowBytes);
        SDL_SetWindowIcon(_window, icon);
        SDL_DestroySurface(icon);
    }

    /// <summary>Windows and macOS let nobody else run while the window's edge is dragged; they only say when a picture is due.</summary>
    private sealed class LiveResize : IDisposable
    {
        /// <summary>
        /// Lets the native callback find the managed window through a pointer, and keeps the window
        /// alive meanwhile.
        /// </summary>
        private readonly GCHandle _window;

        public LiveResize(GameWindow window)
        {
            _window = GCHandle.Alloc(window);
            SDL_AddEventWatch(&Watch, GCHandle.ToIntPtr(_window));
        }

        public void Dispose()
        {
            // The watch is removed before the handle is freed; otherwise a late event would look
            // up a dead handle.
            SDL_RemoveEventWatch(&Watch, GCHandle.ToIntPtr(_window));
            _window.Free();
        }

        /// <summary>
        /// Called from native code, which no exception may pass through; PlayFrame catches those of
        /// the frame itself.
        /// </summary>
        [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
        private static SDLBool Watch(nint window, SDL_Event* e)
        {
            if (e->Type == SDL_EventType.SDL_EVENT_WINDOW_EXPOSED && e->window.data1 != 0 && GCHandle.FromIntPtr(window).Target is GameWindow resized)
            {
                resized._isVoid = true;
                resized.PlayFrame();
            }

            return true;
        }
    }

    /// <summary>The system's wish that the app ends is heard like a click on the cross: everything is saved.</summary>
    private sealed class Endings : IDisposable
    {
        private readonly PosixSignalRegistration[] _signals;

        public Endings() =>
            _signals = [.. new[] { PosixSignal.SIGINT, PosixSignal.SIGTERM, PosixSignal.SIGHUP }.Select(signal => PosixSignalRegistration.Create(signal, Close))];

        public void Dispose() => Array.ForEach(_signals, signal => signal.Dispose());

        /// <summary>
        /// Runs on another thread than the main loop, so it touches no game state and only pushes
        /// an event, which also wakes a sleeping loop.
        /// </summary>
        private static void Close(PosixSignalContext context)
        {
            // Without this the system's usual handling would end the process before the loop could
            // finish and Run clean up.
            context.Cancel = true;
            SDL_Event quit = default;
            quit.type = (uint)SDL_EventType.SDL_EVENT_QUIT;
            SDL_PushEvent(&quit);
        }
    }
}
