using System.Numerics;
using System.Runtime.InteropServices;
using System.Security.Cryptography;

/// <summary>The two sums by which a bundle is known. The short one tells old from new in a moment, the long one is the publisher's.</summary>
public static class BundleSum
{
    /// <summary>CRC-32C of the file.</summary>
    public static uint Crc(ReadOnlySpan<byte> file)
    {
        var crc = uint.MaxValue;
        var words = MemoryMarshal.Cast<byte, ulong>(file);
        foreach (var word in words)
            crc = BitOperations.Crc32C(crc, word);
        foreach (var rest in file[(words.Length * sizeof(ulong))..])
            crc = BitOperations.Crc32C(crc, rest);
        return ~crc;
    }

    /// <summary>The first half of its SHA-256.</summary>
    public static string Hash(ReadOnlySpan<byte> file) => Convert.ToHexStringLower(SHA256.HashData(file)[..16]);

    public static AssetBundleJsonEntity Of(string name, ReadOnlySpan<byte> file) => new() { name = name, hash = Hash(file), crc = Crc(file), size = file.Length };
}
