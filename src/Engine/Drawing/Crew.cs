/*
 * Shares one drawing job between the calling thread and up to three background threads. Draw puts
 * the job into static fields, wakes the helpers through Call, draws along with them and then waits
 * on Done. The fields hold a single job, so calls to Draw must not overlap.
 */
using SkiaSharp;

namespace Engine;

/// <summary>The threads that help the main thread to draw. They sleep between two pictures.</summary>
internal static class Crew
{
    /// <summary>
    /// The caller draws too: four processors give three helpers, one gives none.
    /// </summary>
    private static readonly int Helpers = Math.Clamp(Environment.ProcessorCount, 1, 4) - 1;
    private static readonly SemaphoreSlim Call = new(0), Done = new(0);

    private static Action<SKCanvas> _drawing = _ => { };
    private static SKCanvas[] _canvases = [];
    private static int _next, _end;
    private static bool _isHired;
    private static Exception? _failure;

    /// <summary>Draws on all these canvases; returns when all are done.</summary>
    public static void Draw(Action<SKCanvas> drawing, SKCanvas[] canvases, int first, int end)
    {
        Hire();
        (_drawing, _canvases, _next, _end, _failure) = (drawing, canvases, first, end, null);
        if (Helpers > 0)
            Call.Release(Helpers);
        DrawOn();
        // Each helper answers once, even if no canvas was left for it, so none still reads the
        // fields when the next job is set.
        for (var i = 0; i < Helpers; i++)
            Done.Wait();
        if (_failure != null)
            throw new InvalidOperationException("a part of the picture could not be drawn", _failure);
    }

    private static void Hire()
    {
        if (_isHired)
            return;
        _isHired = true;
        for (var i = 0; i < Helpers; i++)
            new Thread(Help) { IsBackground = true, Name = "drawing" }.Start();
    }

    private static void Help()
    {
        while (true)
        {
            Call.Wait();
            DrawOn();
            Done.Release();
        }
    }

    private static void DrawOn()
    {
        try
        {
            // Each index is claimed by one thread only: with _next at 2, the first gets 2 and the
            // second 3.
            for (int at; (at = Interlocked.Increment(ref _next) - 1) < _end;)
                _drawing(_canvases[at]);
        }
        catch (Exception failure)
        {
            // Kept for Draw to throw on the calling thread; escaping from a helper, it would end
            // the process.
            _failure = failure;
        }
    }
}
