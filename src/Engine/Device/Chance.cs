namespace Engine;

/// <summary>The one source of chance of the whole app. Tests and tools seed it and get the same draws again.</summary>
public static class Chance
{
    public static Random Source { get; set; } = Random.Shared;

    public static void Seed(int seed) => Source = new Random(seed);

    /// <summary>0 up to, not including, <paramref name="count"/>.</summary>
    public static int Below(int count) => Source.Next(count);

    /// <summary>The upper end is left out; an empty range gives its lower end.</summary>
    public static int Range(int from, int to) => to <= from ? from : Source.Next(from, to);

    public static float Range(float from, float to) => from + (to - from) * Source.NextSingle();

    /// <summary>0 up to, not including, 1.</summary>
    public static double Fraction() => Source.NextDouble();

    /// <summary>Draws again until something fits, but not for ever: after so many tries the last draw serves.</summary>
    public static T Draw<T>(Func<T> draw, Func<T, bool> fits, int tries = 100)
    {
        var drawn = draw();
        while (!fits(drawn) && --tries > 0)
            drawn = draw();
        return drawn;
    }

    /// <summary>Every order is equally likely.</summary>
    public static void Shuffle<T>(Span<T> items) => Source.Shuffle(items);
}
