using System.Diagnostics;

namespace Engine;

/// <summary>
/// The two clocks of the outside world. Plays are judged by <see cref="Seconds"/>, which never jumps and stands still
/// while the app is paused; days are counted by <see cref="Calendar"/>. Tests and previews put their own in.
/// </summary>
public static class Clock
{
    private static readonly Stopwatch Watch = Stopwatch.StartNew();

    /// <summary>Local date and time.</summary>
    public static Func<DateTime> Calendar { get; set; } = () => DateTime.Now;

    /// <summary>Where the seconds come from; the game holds it while it is paused.</summary>
    public static Func<double> Source { get; set; } = () => Watch.Elapsed.TotalSeconds;

    public static double Seconds => HeldAt ?? (Source() - Lost);

    private static double? HeldAt { get; set; }

    private static double Lost { get; set; }

    internal static void Hold() => HeldAt ??= Seconds;

    internal static void GoOn()
    {
        if (HeldAt is not { } held)
            return;
        Lost = Source() - held;
        HeldAt = null;
    }

    internal static void Forget() => (HeldAt, Lost) = (null, 0);
}
