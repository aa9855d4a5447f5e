/*
 * Produces pseudo-random 32-bit numbers from four generators with states of 32, 64, 96 and 128
 * bits. The overloads without parameters pass the static state to those with parameters, whose
 * lambdas then step on their own captured copies. Drawing therefore never writes the static
 * fields; only the seed methods do, and they affect only streams started afterwards.
 */
using System.Collections;

/// <summary>
/// Marsaglia's xorshift generators as endless streams. A stream starts from a copy of the state:
/// two streams started without a new seed between them give the same values.
/// </summary>
public static class XorShift
{
    // The example start values of Marsaglia's paper.
    private static uint xor32_y = 2463534242;
    private static ulong xor64_x = 88172645463325252;
    private static uint xor96_x = 123456789, xor96_y = 362436069, xor96_z = 521288629;
    private static uint xor128_x = 123456789, xor128_y = 362436069, xor128_z = 521288629, xor128_w = 88675123;

    public static IEnumerator<uint> xor32() => xor32(xor32_y);

    public static IEnumerator<uint> xor64() => xor64(xor64_x);

    public static IEnumerator<uint> xor96() => xor96(xor96_x, xor96_y, xor96_z);

    public static IEnumerator<uint> xor128() => xor128(xor128_x, xor128_y, xor128_z, xor128_w);

    /// <summary>
    /// Each call captures its own y, so streams do not disturb each other. From 1 the three steps
    /// give 8193, 8193 and 270369, and the last is the first value. A state of 0 would stay 0, as
    /// shifts and xors of 0 give 0.
    /// </summary>
    public static IEnumerator<uint> xor32(uint y) => new Stream(() =>
    {
        y ^= y << 13;
        y ^= y >> 17;
        y ^= y << 5;
        return y;
    });

    public static IEnumerator<uint> xor64(ulong x) => new Stream(() =>
    {
        x ^= x << 13;
        x ^= x >> 7;
        x ^= x << 17;
        // The state keeps all 64 bits; only the lower 32 are handed out.
        return (uint)x;
    });

    public static IEnumerator<uint> xor96(uint x, uint y, uint z) => new Stream(() =>
    {
        // The new word must be computed before the words move up, because the move drops the old
        // x.
        var t = x ^ (x << 3) ^ y ^ (y >> 19) ^ z ^ (z << 6);
        (x, y, z) = (y, z, t);
        return t;
    });

    public static IEnumerator<uint> xor128(uint x, uint y, uint z, uint w) => new Stream(() =>
    {
        var t = x ^ (x << 11);
        (x, y, z) = (y, z, w);
        // By now z has taken the old w, so w can be overwritten; t still carries the old x.
        w = w ^ (w >> 19) ^ t ^ (t >> 8);
        return w;
    });

    /// <summary>
    /// Spread(0) is 0, so the added 1 turns seed 0 into state 1.
    /// </summary>
    public static void xor32_seed(uint seed) => xor32_y = Spread(seed) + 1;

    public static void xor64_seed(ulong seed)
    {
        // This product has 64 bits, the next one 32. Seed 0 gives high 1 and low 1812433254, and
        // the shift below keeps just the lower half of high.
        var high = Multiplier * (seed ^ (seed >> 30)) + 1;
        var low = Multiplier * (uint)(high ^ (high >> 30)) + 1;
        xor64_x = (high << 32) | low;
    }

    public static void xor96_seed(uint seed)
    {
        // Each word is derived from the one before, so this order matters. Seed 0 gives x = 1 and
        // y = 1812433253 + 2 = 1812433255.
        xor96_x = Spread(seed) + 1;
        xor96_y = Spread(xor96_x) + 2;
        xor96_z = Spread(xor96_y) + 3;
    }

    public static void xor128_seed(uint seed)
    {
        xor128_x = Spread(seed) + 1;
        xor128_y = Spread(xor128_x) + 2;
        xor128_z = Spread(xor128_y) + 3;
        xor128_w = Spread(xor128_z) + 4;
    }

    private const uint Multiplier = 1812433253;

    private static uint Spread(uint value) => Multiplier * (value ^ (value >> 30));

    private sealed class Stream(Func<uint> step) : IEnumerator<uint>
    {
        public uint Current { get; private set; }

        object IEnumerator.Current => Current;

        /// <summary>
        /// There is always a next value, so the caller must limit its own loop. Until the first
        /// call Current is 0.
        /// </summary>
        public bool MoveNext()
        {
            Current = step();
            return true;
        }

        public void Reset() => throw new NotSupportedException();

        public void Dispose()
        {
        }
    }
}
