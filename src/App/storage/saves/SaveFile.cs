using System.Text;
using System.Text.Json;
using Engine;

/// <summary>The file of the one record of its type, in the folder of the saves.</summary>
internal sealed class SaveFile(Type type, Func<byte[], string>? decrypt = null, Func<string, byte[]>? encrypt = null)
{
    private readonly KeptFile<string> _file = new(Path.Combine(Folders.Data, "SaveData", type.Name + ".dat"), bytes =>
    {
        // A run with the debug switch writes plain text; either kind of run reads both.
        var json = bytes[0] == '{' || decrypt == null ? Encoding.UTF8.GetString(bytes) : decrypt(bytes);
        JsonDocument.Parse(json).Dispose();
        return json;
    });

    public void Load(object record)
    {
        _file.Create();
        JsonUtilitySync.FromJsonOverwrite(_file.Read(), record);
    }

    public void Save(object record)
    {
        var json = JsonUtilitySync.ToJson(record);
        _file.Write(encrypt == null || Device.IsDebug ? Encoding.UTF8.GetBytes(json) : encrypt(json));
    }

    public void Delete() => _file.Delete();
}
