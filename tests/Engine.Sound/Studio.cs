using Engine;

namespace Tests.Engine.Sound;

/// <summary>A mixer without any device, in a time of its own, and what was heard from it.</summary>
internal sealed class Studio : IDisposable
{
    private readonly Mixer _before = Mixer.Main;
    private readonly List<float> _left = [];

    public Studio() => Mixer.Main = new Mixer(() => Now);

    public double Now { get; set; }

    /// <summary>The left side of all that was heard, without the limiter's delay.</summary>
    public float[] Heard => [.. _left.Skip(Mixer.Delay)];

    public float[] Hear(double seconds)
    {
        var block = new float[(int)(seconds * Mixer.Rate) * 2];
        Mixer.Main.Render(block);
        Now += seconds;
        var left = block.Where((_, i) => i % 2 == 0).ToArray();
        _left.AddRange(left);
        return left;
    }

    public static Clip Sine(double frequency, double seconds = 1, double volume = 0.5, int rate = Mixer.Rate)
    {
        var values = Enumerable.Range(0, (int)(seconds * rate)).Select(i => (short)(32767 * volume * Math.Sin(2 * Math.PI * frequency * i / rate)));
        return Of([.. values], rate);
    }

    public static Clip Of(short[] mono, int rate = Mixer.Rate) => new("test", new Sample(mono, 1) { Rate = rate, Frames = mono.Length });

    public void Dispose() => Mixer.Main = _before;
}
