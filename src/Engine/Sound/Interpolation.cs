using System.Runtime.InteropServices;
using System.Runtime.Intrinsics;

namespace Engine;

/// <summary>
/// Values between two frames, from the sixteen frames around them (a sinc under a Kaiser window).
/// Clean enough for a piano string that is moved by a tone or two.
/// </summary>
internal static class Interpolation
{
    public const int Taps = 16;

    /// <summary>Frames needed before the one that is asked for.</summary>
    public const int Before = Taps / 2 - 1;

    private const int Phases = 2048;

    // each weight stands twice, once for each side of a stereo frame
    private static readonly float[] Weights = MakeWeights();

    /// <summary>
    /// Fills <paramref name="into"/> with frames that lie <paramref name="step"/> apart;
    /// the first lies <paramref name="fraction"/> behind frame number <see cref="Before"/> of <paramref name="from"/>.
    /// </summary>
    public static void Run(ReadOnlySpan<float> from, double fraction, double step, Span<float> into)
    {
        var frames = MemoryMarshal.Cast<float, Vector128<float>>(Weights.AsSpan());
        for (var i = 0; i < into.Length; i += 2)
        {
            var frame = (int)fraction;
            var weights = frames.Slice((int)((fraction - frame) * Phases) * (Taps / 2), Taps / 2);
            var values = from.Slice(frame * 2, Taps * 2);
            Vector128<float> even = default, odd = default;
            for (var tap = 0; tap < weights.Length; tap += 2)
            {
                even += weights[tap] * Vector128.Create(values.Slice(tap * 4, 4));
                odd += weights[tap + 1] * Vector128.Create(values.Slice(tap * 4 + 4, 4));
            }

            var sum = even + odd;
            into[i] = sum[0] + sum[2];
            into[i + 1] = sum[1] + sum[3];
            fraction += step;
        }
    }

    private static float[] MakeWeights()
    {
        var weights = new float[Phases * Taps * 2];
        Span<double> row = stackalloc double[Taps];
        for (var phase = 0; phase < Phases; phase++)
        {
            // the middle of the phase's range, so that cutting the fraction off is no shift
            var centre = Before + (phase + 0.5) / Phases;
            var sum = 0.0;
            for (var tap = 0; tap < Taps; tap++)
                sum += row[tap] = Sinc(tap - centre) * Kaiser((tap - centre) / (Taps / 2.0));
            for (var tap = 0; tap < Taps * 2; tap++)
                weights[phase * Taps * 2 + tap] = (float)(row[tap / 2] / sum);
        }

        return weights;
    }

    private static double Sinc(double x) => Math.Abs(x) < 1e-9 ? 1 : Math.Sin(Math.PI * x) / (Math.PI * x);

    private static double Kaiser(double x) => Math.Abs(x) >= 1 ? 0 : Bessel(7 * Math.Sqrt(1 - x * x)) / Bessel(7);

    private static double Bessel(double x)
    {
        double sum = 1, term = 1;
        for (var k = 1; k < 30; k++)
            sum += term *= x * x / (4.0 * k * k);
        return sum;
    }
}
