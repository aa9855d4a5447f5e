using System.Text;
using System.Text.Json;
using Engine;

/// <summary>
/// One record in one encrypted file, such as a child's settings and progress.
/// Reading, writing and the costly key happen on a worker thread, in the order of asking.
/// </summary>
public sealed class JsonOnceDataService : IOnceDataService
{
    private readonly string _filePath;
    private readonly KeptFile<string> _file;

    public JsonOnceDataService(string SavePath, string JsonName, bool isCreate = false)
    {
        _filePath = Path.Combine(Folders.Data, SavePath, JsonName);
        _file = new(_filePath, Decrypt);
        FileQueue.Do(_filePath, _file.Create);
    }

    /// <summary>Shared by all these files: those already stored can only be read with the same one.</summary>
    public static string Password { get; set; } = "wemba2837";

    public Task<T?> Get<T>()
        where T : class => FileQueue.Do(_filePath, () => JsonUtilitySync.FromJson<T>(_file.Read()));

    public Task GetOverwrite(object obj) => FileQueue.Do(_filePath, () => JsonUtilitySync.FromJsonOverwrite(_file.Read(), obj));

    public Task Set<T>(T t)
        where T : class
    {
        var json = JsonUtilitySync.ToJson(t);
        return FileQueue.Do(_filePath, () => _file.Write(Encoding.UTF8.GetBytes(SecretText.Encrypt(json, Password))));
    }

    private static string Decrypt(byte[] bytes)
    {
        var json = SecretText.Decrypt(Encoding.UTF8.GetString(bytes), Password);
        JsonDocument.Parse(json).Dispose();
        return json;
    }
}
