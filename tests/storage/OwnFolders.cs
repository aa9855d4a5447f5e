using Engine;
using Workshop;

namespace Tests.Storage;

/// <summary>Data folders of a test's own, with fresh database templates and the log's lines in a list.</summary>
public abstract class OwnFolders
{
    private static readonly Dictionary<string, byte[]> Templates = Directory
        .GetFiles(Path.Combine(Checkout.Find()!, "content", "databases"), "*.sql")
        .ToDictionary(file => Path.GetFileNameWithoutExtension(file) + ".sqlite3", file => Databases.FromSql(File.ReadAllText(file)));

    private readonly (string Data, string Databases, string Cache, string Content, Action<string> Sink) _before =
        (Folders.Data, Folders.Databases, Folders.Cache, Folders.Content, Log.Sink);

    /// <summary>Resources stay those of the folder where they were first looked for.</summary>
    static OwnFolders() => Resources.Load<TextAsset>("");

    protected string Root { get; private set; } = "";

    protected List<string> Logged { get; } = [];

    [SetUp]
    public void MakeFolders()
    {
        // In memory where there is such a place: every save waits for the disk.
        Root = Path.Combine(Directory.Exists("/dev/shm") ? "/dev/shm" : Path.GetTempPath(), "storage-" + Guid.NewGuid());
        Folders.Under(Root);
        Folders.Content = Path.Combine(Root, "content");
        foreach (var (name, bytes) in Templates)
            SafeFile.Write(Path.Combine(Folders.Content, "databases", name), bytes);
        Logged.Clear();
        Log.Sink = line =>
        {
            lock (Logged)
                Logged.Add(line);
        };
    }

    [TearDown]
    public void RemoveFolders()
    {
        FileQueue.Finish();
        (Folders.Data, Folders.Databases, Folders.Cache, Folders.Content, Log.Sink) = _before;
        Directory.Delete(Root, recursive: true);
    }
}
