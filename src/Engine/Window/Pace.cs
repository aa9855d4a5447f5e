namespace Engine;

/// <summary>Says when the next frame is due, and how much time each counts for.</summary>
public sealed class Pace(double period)
{
    private double? _lastCounted;

    public double Due { get; private set; }

    /// <summary>
    /// A frame begins now. Frames that come within a few milliseconds of their time count for exactly one period:
    /// the screen shows them evenly, so motion has to be reckoned evenly. What is rounded off is not lost.
    /// </summary>
    public double Begin(double now)
    {
        var passed = now - (_lastCounted ?? (now - period));
        if (Math.Abs(passed - period) < period / 4)
            passed = period;
        _lastCounted = (_lastCounted ?? (now - period)) + passed;
        Due = Math.Max(Due, now - period) + period;
        return passed;
    }

    /// <summary>The time until now does not count: the game was paused.</summary>
    public void Skip() => _lastCounted = null;
}
