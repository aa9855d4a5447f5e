/*
 * Measures how long a pushed key event takes to reach the mixer. Measure opens a window with a
 * node whose Drum plays this very object as its sound, and starts a second thread that runs
 * PressKeys. That thread pushes key events and waits, while Read, asked for samples, notes the
 * time. The two sides meet in _heard, where zero means that a press still waits for its sound. A
 * quit event follows the last press, and the sorted times are printed after the window's loop has
 * returned.
 */
using System.Diagnostics;
using Engine;
using SDL;
using static SDL.SDL3;

namespace Bench;

/// <summary>Presses a key of the computer again and again in a real window, and takes the time until the mixer asks for the first sample of its sound.</summary>
internal sealed unsafe class KeyToSound : IFeed
{
    private const int Presses = 60;

    private readonly List<double> _times = [];
    private long _pressed, _heard;

    /// <summary>Without one SDL can play to nobody.</summary>
    public static bool HasDisplay { get; } =
        !OperatingSystem.IsLinux() || Environment.GetEnvironmentVariable("DISPLAY") != null || Environment.GetEnvironmentVariable("WAYLAND_DISPLAY") != null;

    public static void Measure()
    {
        if (!HasDisplay)
            SDL_SetHint(SDL_HINT_VIDEO_DRIVER, "dummy");
        var bench = new KeyToSound();
        Thread? player = null;
        GameWindow.Run(new WindowSettings("bench") { Drawing = DrawingBy.Memory }, () =>
        {
            Scenes.Spawn(new Canvas { Children = [new Node { Size = (100, 100), Behaviours = [new KeyTouch("a"), new Drum(bench)] }] });
            player = new Thread(bench.PressKeys);
            player.Start();
        });
        player?.Join();
        if (bench._times.Count == 0)
            return;
        // The percentiles are picked by place: of 60 sorted times, number 30 and number 57,
        // counted from zero.
        bench._times.Sort();
        var most = (1000d * Mixer.Block / Mixer.Rate) + (1000 / 60d);
        Console.WriteLine($"from a key to its sample in the mix: {bench._times[Presses / 2]:0.0} ms median, {bench._times[Presses * 95 / 100]:0.0} ms at 95 % (one buffer and one frame are {most:0.0} ms)");
    }

    public void Read(Span<float> stereo)
    {
        stereo.Clear();
        if (Volatile.Read(ref _heard) == 0)
            Volatile.Write(ref _heard, Stopwatch.GetTimestamp());
    }

    private void PressKeys()
    {
        // Gives the window a second to come up, so that its start is not measured.
        Thread.Sleep(1000);
        // The pauses run through 40, 47, 54, 61, 45 and so on, between 40 and 62 ms, so the
        // presses keep no step with the frames.
        for (var i = 0; i < Presses; i++)
        {
            // at any moment between two frames and two blocks
            Thread.Sleep(40 + (i * 7 % 23));
            // Cleared before the push: the old time would end the wait below at once, and clearing
            // later could wipe out the new one.
            Volatile.Write(ref _heard, 0);
            _pressed = Stopwatch.GetTimestamp();
            Push(SDL_EventType.SDL_EVENT_KEY_DOWN);
            while (Volatile.Read(ref _heard) == 0)
                Thread.SpinWait(100);
            _times.Add(Stopwatch.GetElapsedTime(_pressed, _heard).TotalMilliseconds);
            Push(SDL_EventType.SDL_EVENT_KEY_UP);
        }

        Push(SDL_EventType.SDL_EVENT_QUIT);
    }

    private static void Push(SDL_EventType type)
    {
        SDL_Event e = default;
        e.type = (uint)type;
        e.common.timestamp = SDL_GetTicksNS();
        if (type != SDL_EventType.SDL_EVENT_QUIT)
            e.key.key = SDL_Keycode.SDLK_A;
        SDL_PushEvent(&e);
    }

    private sealed class Drum(IFeed sound) : Source, ITouched
    {
        public void OnPress(Touch touch)
        {
            Feed = sound;
            Play();
        }

        public void OnRelease(Touch touch) => Stop();
    }
}
