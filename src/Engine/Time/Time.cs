namespace Engine;

/// <summary>The time of the game: scaled, and the same for everybody within one frame.</summary>
public static class Time
{
    /// <summary>No frame counts for more than this, so that a hiccup never throws anything across the screen.</summary>
    public const float LongestFrame = 0.1f;

    private static double _stepsOwed, _frameMoment;

    /// <summary>Scaled seconds since the start of the game.</summary>
    public static double Now { get; private set; }

    /// <summary>Scaled seconds that this frame counts for.</summary>
    public static float Delta { get; private set; }

    /// <summary>The same, whatever the scale: for widgets, which go on in a held game.</summary>
    public static float RealDelta { get; private set; }

    public static double RealNow { get; private set; }

    /// <summary>0 holds seconds, tweens and fixed steps; waits for the next frame and the widgets go on.</summary>
    public static float Scale { get; set; } = 1;

    public static double FixedStep { get; set; } = 0.0125;

    /// <summary>
    /// The moment on <see cref="Clock.Seconds"/> for which the present fixed step stands. Steps are taken in bunches, once a frame;
    /// a sound that names this moment keeps its beat all the same.
    /// </summary>
    public static double StepMoment { get; private set; }

    public static long Frame { get; private set; }

    internal static void Reset()
    {
        (Now, RealNow, Delta, RealDelta, Scale, FixedStep, Frame, _stepsOwed) = (0, 0, 0, 0, 1, 0.0125, 0, 0);
    }

    internal static void Advance(double seconds)
    {
        Frame++;
        RealDelta = (float)Math.Clamp(seconds, 0, LongestFrame);
        Delta = RealDelta * Scale;
        Now += Delta;
        RealNow += RealDelta;
        _stepsOwed += Delta;
        _frameMoment = Clock.Seconds;
    }

    internal static bool TakeFixedStep()
    {
        // one step may hold the game; and a rounding error must not cost a step
        if (Scale == 0 || _stepsOwed < FixedStep - 1e-7)
            return false;
        _stepsOwed -= FixedStep;
        StepMoment = _frameMoment - _stepsOwed / Scale;
        return true;
    }
}
