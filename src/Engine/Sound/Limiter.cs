namespace Engine;

/// <summary>
/// Turns down what would clip, a little before it comes, and lets go slowly. Below the ceiling every value
/// passes as it is, so a single note is untouched and ten together are as loud as they can be.
/// </summary>
public sealed class Limiter(float ceiling)
{
    /// <summary>Frames by which it delays: the time it has to turn down.</summary>
    public const int Ahead = 64;

    private const double Recovery = 1 / (0.25 * Mixer.Rate);
    private readonly float[] _waiting = new float[Ahead * 2];
    private readonly double[] _gains = [.. Enumerable.Repeat(1.0, Ahead)];
    private double _gain = 1, _sum = Ahead;
    private int _at;

    public void Run(Span<float> stereo)
    {
        for (var i = 0; i < stereo.Length; i += 2)
        {
            float left = stereo[i], right = stereo[i + 1];
            var peak = Math.Max(Math.Abs(left), Math.Abs(right));
            _gain = _gain > 0.9999 ? 1 : _gain + (1 - _gain) * Recovery;
            if (peak * _gain > ceiling)
                _gain = ceiling / peak;

            // the mean over the frames that wait: the gain is down when the peak comes out, and never jumps
            _sum += _gain - _gains[_at];
            _gains[_at] = _gain;
            var now = (float)(_sum / Ahead);
            stereo[i] = _waiting[_at * 2] * now;
            stereo[i + 1] = _waiting[_at * 2 + 1] * now;
            _waiting[_at * 2] = left;
            _waiting[_at * 2 + 1] = right;
            _at = (_at + 1) % Ahead;
        }
    }
}
