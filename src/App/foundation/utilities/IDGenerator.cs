using System.Security.Cryptography;

/// <summary>
/// Codes that people read aloud and type again, so without letters and digits that look alike.
/// Some of them open an account: they come from the cryptographic generator, never from the app's chance.
/// </summary>
public static class IDGenerator
{
    private const string _candidates = "abcdefhjkmnprstwxyzABCDEFGHJKLMNPQRSTUVWXYZ2345678";

    public static string Generate(int digit) => digit > 0 ? RandomNumberGenerator.GetString(_candidates, digit) : "";
}
