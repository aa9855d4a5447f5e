using System.Security.Cryptography;
using System.Text;
using Org.BouncyCastle.Crypto.Engines;
using Org.BouncyCastle.Crypto.Modes;
using Org.BouncyCastle.Crypto.Paddings;
using Org.BouncyCastle.Crypto.Parameters;

/// <summary>
/// A text under a password, as Base64: salt, starting block, then the text in Rijndael with blocks and key of 256 bits.
/// The framework's AES has blocks of 128 bits only.
/// </summary>
public static class SecretText
{
    private const int Block = 32;
    private const int Rounds = 1000;

    public static string Encrypt(string text, string password)
    {
        var salt = RandomNumberGenerator.GetBytes(Block);
        var start = RandomNumberGenerator.GetBytes(Block);
        return Convert.ToBase64String([.. salt, .. start, .. Cipher(true, password, salt, start).DoFinal(Encoding.UTF8.GetBytes(text))]);
    }

    /// <summary>Throws when the text is no such Base64 or was written under another password.</summary>
    public static string Decrypt(string secret, string password)
    {
        var bytes = Convert.FromBase64String(secret);
        if (bytes.Length <= 2 * Block || bytes.Length % Block != 0)
            throw new CryptographicException("it is cut off");
        return Encoding.UTF8.GetString(Cipher(false, password, bytes[..Block], bytes[Block..(2 * Block)]).DoFinal(bytes, 2 * Block, bytes.Length - (2 * Block)));
    }

    private static PaddedBufferedBlockCipher Cipher(bool encrypts, string password, byte[] salt, byte[] start)
    {
        var key = Rfc2898DeriveBytes.Pbkdf2(password, salt, Rounds, HashAlgorithmName.SHA1, Block);
        var cipher = new PaddedBufferedBlockCipher(new CbcBlockCipher(new RijndaelEngine(8 * Block)), new Pkcs7Padding());
        cipher.Init(encrypts, new ParametersWithIV(new KeyParameter(key), start));
        return cipher;
    }
}
