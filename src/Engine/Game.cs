using R3;

namespace Engine;

/// <summary>
/// The running game: one at a time. A window, a preview and the tests all drive it through <see cref="Begin"/>,
/// <see cref="Frame"/>, the input in <see cref="Pointers"/> and <see cref="Keys"/>, and <see cref="End"/>.
/// </summary>
public static class Game
{
    private static SynchronizationContext? _contextBefore;
    private static EngineFrames _frames = new();
    private static EngineTime _time = new();
    private static bool _isPaused;

    /// <summary>Called when the game has ended; whoever keeps something static that belongs to one run forgets it here.</summary>
    public static event Action? Ended;

    public static bool IsRunning { get; private set; }

    public static bool IsQuitting { get; private set; }

    public static Pointers Pointers { get; private set; } = new();

    public static Keys Keys { get; private set; } = new();

    public static MainThread Main { get; private set; } = new();

    /// <summary>True when the next picture would differ from the last one.</summary>
    public static bool NeedsDrawing => Looks.HasChanged;

    internal static Lives Lives { get; private set; } = new();

    internal static Routines Routines { get; private set; } = new();

    internal static Motions Motions { get; private set; } = new();

    internal static Looks Looks { get; private set; } = new();

    public static void Begin()
    {
        if (IsRunning)
            throw new InvalidOperationException("the last game has not ended");
        (Lives, Routines, Motions, Looks, Pointers, Keys, Main) = (new(), new(), new(), new(), new(), new(), new());
        (_frames, _time) = (new EngineFrames(), new EngineTime());
        ObservableSystem.DefaultFrameProvider = _frames;
        ObservableSystem.DefaultTimeProvider = _time;
        ObservableSystem.RegisterUnhandledExceptionHandler(failure => Log.Error("a stream of values failed", failure));
        TaskScheduler.UnobservedTaskException += OnForgottenFailure;
        _contextBefore = SynchronizationContext.Current;
        SynchronizationContext.SetSynchronizationContext(Main);
        Time.Reset();
        Focus.Forget();
        Camera.Forget();
        Scenes.Begin();
        (IsRunning, IsQuitting, _isPaused) = (true, false, false);
    }

    /// <summary>Everything of one frame but the drawing. The host has handed over the input that came since the last one.</summary>
    public static void Frame(double seconds)
    {
        if (_isPaused)
            return;
        Time.Advance(seconds);
        Scenes.MakeChanges();
        Main.RunWaiting();
        Lives.RunStarts();
        while (Time.TakeFixedStep())
            Lives.RunFixedSteps();
        Lives.RunUpdates();
        _time.Run();
        _frames.Run();
        Routines.Run();
        Motions.Run();
        Lives.RunLateUpdates();
        Lives.BuryDoomed();
    }

    /// <summary>The window was hidden or minimised, or is back. Until then frames, sound and the clock of the plays stand still.</summary>
    public static void SetPaused(bool paused)
    {
        if (paused == _isPaused)
            return;
        if (paused)
        {
            Pointers.CancelAll();
            Clock.Hold();
        }
        else
        {
            Clock.GoOn();
            Looks.Change();
        }

        Mixer.Main.IsHeld = paused;
        Lives.Tell(Hooks.Pause, paused);
        _isPaused = paused;
    }

    public static void End()
    {
        if (!IsRunning)
            return;
        IsQuitting = true;
        Lives.Tell(Hooks.Quit);
        Scenes.End();
        Lives.BuryDoomed();
        IsRunning = false;
        Ended?.Invoke();
        Clock.Forget();
        Mixer.Main.IsHeld = false;
        TaskScheduler.UnobservedTaskException -= OnForgottenFailure;
        SynchronizationContext.SetSynchronizationContext(_contextBefore);
    }

    private static void OnForgottenFailure(object? sender, UnobservedTaskExceptionEventArgs failure)
    {
        Log.Error("work that nobody waited for failed", failure.Exception.InnerException ?? failure.Exception);
        failure.SetObserved();
    }
}
