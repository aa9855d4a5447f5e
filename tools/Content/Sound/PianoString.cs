using Engine;

namespace Workshop;

/// <summary>One recorded key of the grand piano: cut to its sound, and measured, so that its neighbours can be made from it.</summary>
public sealed class PianoString
{
    private const double Longest = 9;

    /// <summary>Below this key the ear takes the pitch from the overtones, and the lowest tone itself is unsteady.</summary>
    private const int LowestSteadyKey = 57;

    private PianoString(int key, float[] stereo, int rate)
    {
        (Key, Stereo, Rate) = (key, stereo, rate);
        Cents = MeasureCents();
        Loudness = Workshop.Loudness.Loudest(stereo, rate, 0.2);
    }

    /// <summary>MIDI number.</summary>
    public int Key { get; }

    public float[] Stereo { get; }

    public int Rate { get; }

    public double Seconds => (double)Stereo.Length / 2 / Rate;

    /// <summary>How much higher it was tuned than its key should be.</summary>
    public double Cents { get; }

    public double Loudness { get; }

    public static PianoString Read(int key, byte[] bytes)
    {
        using var file = SoundFile.Open(bytes);
        var stereo = new float[file.Frames * 2];
        file.Read(stereo);

        // from a millisecond before the hammer is heard, to the place where nothing is left
        var peak = stereo.Max(Math.Abs);
        var start = Math.Max(0, Array.FindIndex(stereo, value => Math.Abs(value) > peak * 0.02) / 2 - file.Rate / 1000);
        var end = Math.Min(Array.FindLastIndex(stereo, value => Math.Abs(value) > peak * 0.002) / 2, start + (int)(Longest * file.Rate));
        var cut = stereo[(start * 2)..(end * 2)];
        for (var i = 0; i < file.Rate / 1000 * 2; i++)
            cut[i] *= i / (file.Rate / 1000 * 2f);
        return new PianoString(key, cut, file.Rate);
    }

    private double MeasureCents()
    {
        var length = 1 << 16;
        while (length > Stereo.Length / 2 - Rate / 20)
            length /= 2;
        var mono = new float[length];
        for (var i = 0; i < length; i++)
            mono[i] = (Stereo[Rate / 20 * 2 + 2 * i] + Stereo[Rate / 20 * 2 + 2 * i + 1]) / 2;
        var spectrum = new Spectrum(mono, Rate);
        var tone = 440 * Math.Pow(2, (Key - 69) / 12.0);

        // stiff strings sharpen their overtones with the square of their number: the line through them, at the first
        double weights = 0, x = 0, y = 0, xx = 0, xy = 0;
        for (var number = 1; number <= (Key < LowestSteadyKey ? 6 : 1); number++)
        {
            var (frequency, power) = spectrum.Peak(tone * number * 0.97, tone * number * 1.03);
            var (cents, weight, square) = (1200 * Math.Log2(frequency / tone / number), Math.Sqrt(power), number * number);
            weights += weight;
            x += weight * square;
            y += weight * cents;
            xx += weight * square * square;
            xy += weight * square * cents;
        }

        if (Key >= LowestSteadyKey)
            return y / weights;
        var slope = (weights * xy - x * y) / (weights * xx - x * x);
        return (y - slope * (x - weights)) / weights;
    }
}
