using System.Security.Cryptography;
using System.Text;

namespace FamilyServer;

/// <summary>What is kept in place of a secret.</summary>
internal static class Hashes
{
    /// <summary>A parent code has 67 random bits, so a quick hash is enough, and the same code always gives the same one: accounts are found by it.</summary>
    public static string OfParentCode(string code, string salt) =>
        Convert.ToHexString(HMACSHA256.HashData(Convert.FromHexString(salt), Encoding.UTF8.GetBytes(code)));

    /// <summary>A move's password has six characters: each guess has to cost something.</summary>
    public static string OfPassword(string password, string salt) =>
        Convert.ToHexString(Rfc2898DeriveBytes.Pbkdf2(password, Convert.FromHexString(salt), 200_000, HashAlgorithmName.SHA256, 32));

    public static string NewSalt() => RandomNumberGenerator.GetHexString(32);
}
