/*
 * Holds string values in memory and mirrors them in one JSON file in the data folder. Reads go
 * through With and changes through Change; both take the lock and call Load first, which reads the
 * file on first use. A change rewrites the whole file before it returns, and numbers are stored as
 * culture-independent text.
 */
using System.Globalization;
using System.Text.Json;

namespace Engine;

/// <summary>Small values by key, on the disk as soon as they are set. Several of them, like a family's code, exist nowhere else.</summary>
public static class Preferences
{
    private static readonly Lock Gate = new();
    private static Dictionary<string, string> _values = [];
    private static KeptFile<Dictionary<string, string>>? _file;
    private static string? _path;

    private static string FilePath => Path.Combine(Folders.Data, "preferences.json");

    public static bool Has(string key) => With(values => values.ContainsKey(key));

    public static string GetString(string key, string otherwise = "") => With(values => values.GetValueOrDefault(key, otherwise));

    /// <summary>
    /// Text that is no int gives the fallback, as does 3000000000 stored through the long overload,
    /// which is out of range here.
    /// </summary>
    public static int GetInt(string key, int otherwise = 0) => int.TryParse(GetString(key), CultureInfo.InvariantCulture, out var value) ? value : otherwise;

    public static long GetLong(string key, long otherwise = 0) => long.TryParse(GetString(key), CultureInfo.InvariantCulture, out var value) ? value : otherwise;

    public static void Set(string key, string value) => Change(values => values[key] = value);

    public static void Set(string key, long value) => Set(key, value.ToString(CultureInfo.InvariantCulture));

    public static void Delete(string key) => Change(values => values.Remove(key));

    public static void DeleteAll() => Change(values => values.Clear());

    private static T With<T>(Func<Dictionary<string, string>, T> read)
    {
        lock (Gate)
        {
            Load();
            return read(_values);
        }
    }

    private static void Change(Action<Dictionary<string, string>> change)
    {
        lock (Gate)
        {
            // Load comes before the change because it may replace _values, and an earlier change
            // would be lost with the old dictionary.
            var file = Load();
            change(_values);
            try
            {
                file.Write(JsonSerializer.SerializeToUtf8Bytes(_values));
            }
            catch (Exception unwritable) when (unwritable is IOException or UnauthorizedAccessException)
            {
                // The value holds for this run, and the next change writes it again.
                Log.Error("the preferences cannot be saved", unwritable);
            }
        }
    }

    private static KeptFile<Dictionary<string, string>> Load()
    {
        // Once Folders.Data points elsewhere the paths differ, and the other folder's file is
        // read.
        if (_file != null && _path == FilePath)
            return _file;
        // JSON that says null counts as damage, so KeptFile falls back on the version before.
        var file = new KeptFile<Dictionary<string, string>>(FilePath, bytes => JsonSerializer.Deserialize<Dictionary<string, string>>(bytes) ?? throw new JsonException("it holds nothing"));
        // If Read throws, no field has changed yet and the next call tries again.
        _values = file.Read() ?? [];
        _path = FilePath;
        return _file = file;
    }
}
