using System.Diagnostics;

namespace Engine;

/// <summary>
/// The two clocks of the outside world. Plays are judged by <see cref="Seconds"/>, which never jumps and stands still
/// while the app is paused; days are counted by <see cref="Calendar"/>. Tests and previews put their own in.
/// </summary>
public static class Clock
{
    private static readonly Stopwatch Watch = Stopwatch.StartNew();
    private static double? _heldAt;
    private static double _lost;

    /// <summary>Local date and time.</summary>
    public static Func<DateTime> Calendar { get; set; } = () => DateTime.Now;

    /// <summary>Where the seconds come from; the game holds it while it is paused.</summary>
    public static Func<double> Source { get; set; } = () => Watch.Elapsed.TotalSeconds;

    public static double Seconds => _heldAt ?? (Source() - _lost);

    internal static void Hold() => _heldAt ??= Seconds;

    internal static void GoOn()
    {
        if (_heldAt is not { } held)
            return;
        _lost = Source() - held;
        _heldAt = null;
    }

    internal static void Forget() => (_heldAt, _lost) = (null, 0);
}
