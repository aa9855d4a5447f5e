using System.Numerics;

namespace BresvaldiLib;

/// <summary>Powers of two on both sides of 0.</summary>
public static class PowerOf2
{
    public static bool isPowerOf2(int number) => BitOperations.IsPow2(Math.Abs((long)number));

    /// <summary>How often the number can be halved before 1 is reached, with its sign.</summary>
    public static int powerOf2Count(int number) => Math.Sign(number) * BitOperations.Log2((uint)Math.Abs((long)number));

    /// <summary>The largest power of two that fits into the number, with its sign.</summary>
    public static int maxPowerOf2(int number)
    {
        var count = powerOf2Count(number);
        return count < 0 ? -(1 << -count) : 1 << count;
    }
}
