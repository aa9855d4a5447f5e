using System.Numerics;

namespace Workshop;

/// <summary>Which frequencies sound in a stretch of a recording.</summary>
public sealed class Spectrum
{
    private readonly double[] _power;
    private readonly double _width;

    /// <summary>The number of values must be a power of two.</summary>
    public Spectrum(ReadOnlySpan<float> mono, int rate)
    {
        var values = new Complex[mono.Length];
        for (var i = 0; i < values.Length; i++)
            values[i] = mono[i] * (0.5 - 0.5 * Math.Cos(2 * Math.PI * i / values.Length));
        Transform(values);
        _width = (double)rate / values.Length;
        _power = [.. values.Take(values.Length / 2).Select(value => value.Magnitude * value.Magnitude)];
    }

    /// <summary>
    /// The strongest frequency between two, and its power. Strings that are struck together and lie a hair apart
    /// count as one, in the middle, as the ear takes them.
    /// </summary>
    public (double Frequency, double Power) Peak(double from, double to)
    {
        var best = Math.Max(1, (int)(from / _width));
        for (var bin = best; bin <= to / _width && bin < _power.Length; bin++)
        {
            if (_power[bin] > _power[best])
                best = bin;
        }

        var reach = Math.Max(3, (int)(best * 0.005));
        var (sum, moment) = (0.0, 0.0);
        for (var bin = Math.Max(1, best - reach); bin <= best + reach && bin < _power.Length; bin++)
        {
            sum += _power[bin];
            moment += _power[bin] * bin;
        }

        return (moment / sum * _width, sum);
    }

    private static void Transform(Complex[] values)
    {
        for (int i = 1, mirror = 0; i < values.Length; i++)
        {
            var bit = values.Length >> 1;
            for (; (mirror & bit) != 0; bit >>= 1)
                mirror ^= bit;
            mirror ^= bit;
            if (i < mirror)
                (values[i], values[mirror]) = (values[mirror], values[i]);
        }

        for (var length = 2; length <= values.Length; length <<= 1)
        {
            for (var k = 0; k < length / 2; k++)
            {
                var turn = Complex.FromPolarCoordinates(1, -2 * Math.PI * k / length);
                for (var i = k; i < values.Length; i += length)
                {
                    var (even, odd) = (values[i], values[i + length / 2] * turn);
                    (values[i], values[i + length / 2]) = (even + odd, even - odd);
                }
            }
        }
    }
}
