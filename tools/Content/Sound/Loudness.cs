namespace Workshop;

/// <summary>How loud sound is to the ear, in the units of broadcasting (LUFS, ITU-R BS.1770).</summary>
public static class Loudness
{
    private const double Silence = -70, BelowMean = -10;

    /// <summary>Of a whole piece; rests do not count.</summary>
    public static double Of(ReadOnlySpan<float> stereo, int rate)
    {
        var blocks = Blocks(stereo, rate, 0.4).Where(power => ToUnits(power) > Silence).ToList();
        if (blocks.Count == 0)
            return Silence;
        var gate = ToUnits(blocks.Average()) + BelowMean;
        return ToUnits(blocks.Where(power => ToUnits(power) > gate).Average());
    }

    /// <summary>Of its loudest moment, for sounds that are over at once.</summary>
    public static double Loudest(ReadOnlySpan<float> stereo, int rate, double moment = 0.4) => ToUnits(Blocks(stereo, rate, moment).Max());

    private static double ToUnits(double power) => -0.691 + 10 * Math.Log10(power + 1e-12);

    private static List<double> Blocks(ReadOnlySpan<float> stereo, int rate, double seconds)
    {
        var step = (int)(rate * seconds / 4);
        var quarters = new double[Math.Max(4, (stereo.Length / 2 + step - 1) / step)];
        for (var side = 0; side < 2; side++)
        {
            var (head, rumble) = (Biquad.HighShelf(rate, 1681.97, 3.99984, 0.70718), Biquad.HighPass(rate, 38.1355, 0.50033));
            for (var i = 0; i < stereo.Length / 2; i++)
            {
                var value = rumble.Next(head.Next(stereo[2 * i + side]));
                quarters[i / step] += value * value / step / 4;
            }
        }

        return [.. Enumerable.Range(0, quarters.Length - 3).Select(i => quarters[i] + quarters[i + 1] + quarters[i + 2] + quarters[i + 3])];
    }
}
