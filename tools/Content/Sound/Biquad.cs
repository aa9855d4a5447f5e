/*
 * Filters samples one at a time with coefficients that the two factories compute from the sample
 * rate and a frequency, and keeps two values between calls, so each channel needs its own instance
 * and its samples in order.
 */
namespace Workshop;

/// <summary>A filter of the second order.</summary>
public sealed class Biquad(double b0, double b1, double b2, double a1, double a2)
{
    private double _first, _second;

    public static Biquad HighShelf(int rate, double frequency, double decibels, double quality)
    {
        var k = Math.Tan(Math.PI * frequency / rate);
        var high = Math.Pow(10, decibels / 20);
        var band = Math.Pow(high, 0.499666774155);
        var a0 = 1 + k / quality + k * k;
        return new((high + band * k / quality + k * k) / a0, 2 * (k * k - high) / a0, (high - band * k / quality + k * k) / a0,
            2 * (k * k - 1) / a0, (1 - k / quality + k * k) / a0);
    }

    public static Biquad HighPass(int rate, double frequency, double quality)
    {
        var k = Math.Tan(Math.PI * frequency / rate);
        var a0 = 1 + k / quality + k * k;
        // These first three add up to zero, so a constant input fades away.
        return new(1, -2, 1, 2 * (k * k - 1) / a0, (1 - k / quality + k * k) / a0);
    }

    public double Next(double value)
    {
        var result = b0 * value + _first;
        // Needs the old _second, so it comes before the line that replaces it.
        _first = b1 * value - a1 * result + _second;
        _second = b2 * value - a2 * result;
        return result;
    }
}
