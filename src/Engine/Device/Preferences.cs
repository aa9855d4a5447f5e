using System.Text.Json;

namespace Engine;

/// <summary>Small values by key, on the disk as soon as they are set.</summary>
public static class Preferences
{
    private static readonly Lock Gate = new();
    private static Dictionary<string, string>? _values;
    private static string? _loadedFrom;

    private static string FilePath => Path.Combine(Folders.Data, "preferences.json");

    public static bool Has(string key) => With(values => values.ContainsKey(key));

    public static string GetString(string key, string otherwise = "") => With(values => values.GetValueOrDefault(key, otherwise));

    public static int GetInt(string key, int otherwise = 0) => int.TryParse(GetString(key), out var value) ? value : otherwise;

    public static long GetLong(string key, long otherwise = 0) => long.TryParse(GetString(key), out var value) ? value : otherwise;

    public static void Set(string key, string value) => Change(values => values[key] = value);

    public static void Set(string key, long value) => Set(key, value.ToString());

    public static void Delete(string key) => Change(values => values.Remove(key));

    private static T With<T>(Func<Dictionary<string, string>, T> read)
    {
        lock (Gate)
            return read(Values());
    }

    private static void Change(Action<Dictionary<string, string>> change)
    {
        lock (Gate)
        {
            change(Values());
            SafeFile.Write(FilePath, JsonSerializer.SerializeToUtf8Bytes(Values()));
        }
    }

    private static Dictionary<string, string> Values()
    {
        if (_values != null && _loadedFrom == FilePath)
            return _values;
        _loadedFrom = FilePath;
        try
        {
            return _values = File.Exists(FilePath) ? JsonSerializer.Deserialize<Dictionary<string, string>>(File.ReadAllBytes(FilePath)) ?? [] : [];
        }
        catch (Exception damaged) when (damaged is JsonException or IOException)
        {
            Log.Error("the preferences cannot be read and start empty", damaged);
            return _values = [];
        }
    }
}
