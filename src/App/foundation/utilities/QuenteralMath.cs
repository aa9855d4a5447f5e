using System.Numerics;

public static class QuenteralMath
{
    public static bool isPowerOfTwo(int number) => BitOperations.IsPow2(number);

    /// <summary>Never 0: nothing counts as positive.</summary>
    public static int getSigh(int number) => number < 0 ? -1 : 1;
}
