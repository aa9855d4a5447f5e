namespace Engine;

/// <summary>
/// Where the frames of the mix lie on the clock that moments are named by. The device asks for its blocks
/// unevenly, but always late and never early: the earliest of the last second tells the true place.
/// </summary>
internal sealed class FrameClock(Func<double> now)
{
    /// <summary>
    /// Seconds from the moment at which a sound was due to the moment at which it is mixed. Always the same,
    /// and long enough for the frame that asks for it: a beat comes out even, whatever frames do.
    /// </summary>
    public const double Distance = 0.035;

    private const double Jump = 0.02, Creep = 0.0001;
    private double _origin = double.NaN, _earliest, _earlier;
    private long _turn;

    public double Now => now();

    /// <summary>On the audio thread, before each block.</summary>
    public void Note(long frame)
    {
        var origin = now() - (double)frame / Mixer.Rate;
        if (frame >= _turn)
        {
            (_earlier, _earliest) = (_earliest, origin);
            _turn = frame + Mixer.Rate / 2;
        }

        _earliest = Math.Min(_earliest, origin);
        var place = Math.Min(_earliest, _earlier);
        if (origin - place > 10 * Jump)
            place = _earliest = _earlier = origin; // the device stood still
        Volatile.Write(ref _origin, Math.Abs(place - _origin) < Jump ? _origin + Math.Clamp(place - _origin, -Creep, Creep) : place);
    }

    /// <summary>The frame for a sound that was due at a moment.</summary>
    public long FrameAt(double moment)
    {
        var origin = Volatile.Read(ref _origin);
        return double.IsNaN(origin) ? 0 : (long)((moment - origin + Distance) * Mixer.Rate);
    }
}
