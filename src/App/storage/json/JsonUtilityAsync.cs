using Engine;

/// <summary>The same as <see cref="JsonUtilitySync"/> on a worker thread.</summary>
public static class JsonUtilityAsync
{
    public static Task<T?> FromJson<T>(string? json) => Worker.Run(() => JsonUtilitySync.FromJson<T>(json));

    /// <summary>Nobody touches the record before the text has arrived.</summary>
    public static Task<string> ToJson<T>(T t) => Worker.Run(() => JsonUtilitySync.ToJson(t));

    /// <summary>Nobody touches the record before the task has ended.</summary>
    public static Task FromJsonOverwrite(string? json, object obj) => Worker.Run(() => JsonUtilitySync.FromJsonOverwrite(json, obj));
}
