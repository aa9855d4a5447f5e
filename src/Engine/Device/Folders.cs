namespace Engine;

/// <summary>The folders of the running app. Each can be set before the app starts, as tests and tools do.</summary>
public static class Folders
{
    internal const string AppName = "oto-no-gekijo";

    private static string? _data, _databases, _cache, _content;
    private static FileStream? _claim;

    /// <summary>Persistent data: settings, the children's files, what was downloaded.</summary>
    public static string Data { get => _data ??= Path.Combine(UserFolder("XDG_DATA_HOME", ".local/share"), AppName, "files"); set => _data = value; }

    /// <summary>The databases' folder, beside the persistent data.</summary>
    public static string Databases { get => _databases ??= Path.Combine(Path.GetDirectoryName(Data.TrimEnd('/'))!, "databases"); set => _databases = value; }

    /// <summary>What the server that the app brings along keeps for itself.</summary>
    public static string Server => Path.Combine(Path.GetDirectoryName(Data.TrimEnd('/'))!, "server");

    /// <summary>What can be made again.</summary>
    public static string Cache { get => _cache ??= Path.Combine(UserFolder("XDG_CACHE_HOME", ".cache"), AppName); set => _cache = value; }

    /// <summary>What the app loads: pictures, sounds, tables, fonts, database templates, made by tools/Content.</summary>
    public static string Content { get => _content ??= FindContent(); set => _content = value; }

    /// <summary>All folders of one run below one root, so that two runs never meet.</summary>
    public static void Under(string root)
    {
        Data = Path.Combine(root, "files");
        Databases = Path.Combine(root, "databases");
        Cache = Path.Combine(root, "cache");
    }

    /// <summary>
    /// Takes the data for this process until it ends. False when another one has it: two apps at once, after an impatient
    /// double click, would write over each other's saves.
    /// </summary>
    public static bool Claim()
    {
        const int InUseOnLinux = 11, InUseOnMac = 35, InUseOnWindows = unchecked((int)0x80070020);
        Directory.CreateDirectory(Data);
        try
        {
            _claim ??= new FileStream(Path.Combine(Data, ".in-use"), FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None);
            return true;
        }
        catch (IOException taken) when (taken.HResult is InUseOnLinux or InUseOnMac or InUseOnWindows)
        {
            return false;
        }
    }

    private static string UserFolder(string variable, string below)
    {
        if (!OperatingSystem.IsLinux())
            return Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData);
        var set = Environment.GetEnvironmentVariable(variable);
        return !string.IsNullOrEmpty(set) ? set : Path.Combine(Environment.GetFolderPath(Environment.SpecialFolder.UserProfile), below);
    }

    /// <summary>An installed app has its content beside it; a checkout has it in "built".</summary>
    private static string FindContent()
    {
        var beside = Path.Combine(AppContext.BaseDirectory, "content");
        if (Directory.Exists(beside))
            return beside;
        for (var at = new DirectoryInfo(AppContext.BaseDirectory); at != null; at = at.Parent)
        {
            if (File.Exists(Path.Combine(at.FullName, "Gekijo.slnx")))
                return Path.Combine(at.FullName, "built");
        }

        return beside;
    }
}
