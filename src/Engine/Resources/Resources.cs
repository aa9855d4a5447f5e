namespace Engine;

/// <summary>
/// What the app shows, plays and reads, by path without ending: <c>Resources.Load&lt;Picture&gt;("icon/bell")</c>.
/// Upper and lower case are one, and the same question gives the same instance. What is missing, or of another kind, is nothing.
/// </summary>
public static class Resources
{
    private static readonly Lock Gate = new();
    private static readonly Dictionary<string, Func<Template>> Templates = new(StringComparer.OrdinalIgnoreCase);
    private static ResourceSet[]? _mounted;

    /// <summary>The folder of the built content at first; what is mounted later is asked earlier.</summary>
    private static ResourceSet[] Mounted
    {
        get
        {
            lock (Gate)
                return _mounted ??= [ResourceSet.FromFolder(Path.Combine(Folders.Content, "resources"))];
        }
    }

    public static T? Load<T>(string path)
        where T : class
    {
        foreach (var set in Mounted)
        {
            if (set.Load<T>(path) is { } found)
                return found;
        }

        return null;
    }

    /// <summary>Everything of one kind that lies directly in a folder, in the order of names.</summary>
    public static IReadOnlyList<T> LoadAll<T>(string folder)
        where T : class =>
        [.. Mounted.SelectMany(set => set.Paths<T>(folder)).Distinct().Order(StringComparer.Ordinal).Select(Load<T>).OfType<T>()];

    /// <summary>A registered template, new each time and so good for one tree of its own.</summary>
    public static T? Make<T>(string path)
        where T : Template
    {
        lock (Gate)
            return Templates.GetValueOrDefault(path)?.Invoke() as T;
    }

    public static void Register(string path, Func<Template> make)
    {
        lock (Gate)
            Templates[path] = make;
    }

    /// <summary>Adds a bundle or a folder, whose resources then come before those of the same path mounted earlier.</summary>
    public static void Mount(ResourceSet set)
    {
        lock (Gate)
            _mounted = [set, .. Mounted.Where(other => other != set)];
    }

    /// <summary>What was taken from the set stays as it is for those who hold it.</summary>
    public static void Unmount(ResourceSet set)
    {
        lock (Gate)
            _mounted = [.. Mounted.Where(other => other != set)];
    }
}
