using Engine;

namespace PlumeLib.Random;

/// <summary>A coin that comes up heads with a given percentage: never with 0, always with 100.</summary>
public sealed class Coin(decimal headPercent)
{
    private readonly double _headPercent = (double)headPercent;

    public bool Flip() => Chance.Fraction() * 100 < _headPercent;
}
