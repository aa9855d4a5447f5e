namespace Engine;

/// <summary>What routines wait for besides the next frame (<c>yield return null</c>).</summary>
public static class Wait
{
    /// <summary>Scaled seconds from now.</summary>
    public static IWait Seconds(double seconds) => new Moment(Time.Now + seconds, scaled: true);

    /// <summary>Seconds that go on while the game is held.</summary>
    public static IWait RealSeconds(double seconds) => new Moment(Time.RealNow + seconds, scaled: false);

    public static IWait Until(Func<bool> condition) => new Condition(condition);

    private sealed class Moment(double time, bool scaled) : IWait
    {
        public bool IsOver => (scaled ? Time.Now : Time.RealNow) >= time - 1e-6;
    }

    private sealed class Condition(Func<bool> condition) : IWait
    {
        public bool IsOver => condition();
    }
}
