using System.Security.Cryptography;
using System.Text;

namespace VessaLib;

/// <summary>The one record of its type in an encrypted file of its own; plain in a debug run.</summary>
public abstract class LocalRecordStore<T> : PlumeLib.DesignPattern.Singleton<T>
    where T : LocalRecordStore<T>, new()
{
    /// <summary>Files already stored can only be read with the same two.</summary>
    private const string _password = "PebbleHarbors", _salt = "MintyCloudFern";

    private readonly SaveFile _file;

    protected LocalRecordStore()
    {
        _file = new(typeof(T), secret => Encoding.UTF8.GetString(Decrypt(secret)), json => Encrypt(Encoding.UTF8.GetBytes(json)));
        Load();
    }

    public void Load() => _file.Load(this);

    public void Save() => _file.Save(Instance);

    protected static byte[] Encrypt(byte[] data) => Cipher((aes, start) => aes.EncryptCbc(data, start));

    protected static byte[] Decrypt(byte[] data) => Cipher((aes, start) => aes.DecryptCbc(data, start));

    private static byte[] Cipher(Func<Aes, byte[], byte[]> work)
    {
        var secret = Rfc2898DeriveBytes.Pbkdf2(_password, Encoding.UTF8.GetBytes(_salt), 1000, HashAlgorithmName.SHA1, 32);
        using var aes = Aes.Create();
        aes.Key = secret[..16];
        return work(aes, secret[16..]);
    }
}
