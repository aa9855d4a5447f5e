using Engine;
using SQLite;

/// <summary>
/// The file of a database: made from its template, examined whenever it is opened, and with a copy kept for the day on which it is damaged.
/// </summary>
internal sealed class DatabaseFile(string path)
{
    /// <summary>The files that are open, once for each connection.</summary>
    private static readonly List<string> Held = [];

    private static readonly Lock Gate = new();

    private readonly string _template = Path.Combine(Folders.Content, "databases", Path.GetFileName(path));

    /// <summary>In a tree of its own, so that a data move does not carry everything twice.</summary>
    private readonly string _copy = path.StartsWith(Folders.Databases, StringComparison.Ordinal)
        ? Path.Combine(Folders.Databases, "kept", Path.GetRelativePath(Folders.Databases, path))
        : path + ".kept";

    /// <param name="isMaster">The file holds nothing of its own and is always what the template says.</param>
    public SQLiteConnection Open(bool isMaster)
    {
        lock (Gate)
        {
            var connection = isMaster ? OpenMaster() : OpenOwn();
            Held.Add(path);
            return connection;
        }
    }

    public void Close(SQLiteConnection connection)
    {
        connection.Dispose();
        lock (Gate)
            Held.Remove(path);
    }

    private SQLiteConnection OpenMaster()
    {
        try
        {
            if (!Held.Contains(path) && !IsLikeTemplate())
                Create();
            return new SQLiteConnection(path);
        }
        catch (Exception unwritable) when (unwritable is IOException or UnauthorizedAccessException)
        {
            Log.Error(Path.GetFileName(path) + " is read where the app brings it along", unwritable);
            return new SQLiteConnection(_template, SQLiteOpenFlags.ReadOnly);
        }
    }

    private SQLiteConnection OpenOwn()
    {
        if (!File.Exists(path))
            Create();
        var connection = new SQLiteConnection(path);
        if (Damage(connection) is { } damage)
        {
            connection.Dispose();
            connection = Mend(damage);
        }

        Keep(connection);
        return connection;
    }

    private void Create()
    {
        Log.Line("New Create Database");
        Replace(File.ReadAllBytes(_template));
        Log.Line("Database written");
    }

    /// <summary>Copies the present state, unless the copy shows it already. Only the pages are taken here; they reach the disk later.</summary>
    private void Keep(SQLiteConnection connection)
    {
        if (File.Exists(_copy) && HeadOf(path).SequenceEqual(HeadOf(_copy)))
            return;
        var time = File.GetLastWriteTimeUtc(path);
        var pages = connection.ToBytes();
        FileQueue.Do(_copy, () =>
        {
            SafeFile.Write(_copy, pages);
            File.SetLastWriteTimeUtc(_copy, time);
        });
    }

    /// <summary>It counts the changes. The file's time would not do: two changes can fall into one tick of it.</summary>
    private static byte[] HeadOf(string file)
    {
        using var stream = new FileStream(file, FileMode.Open, FileAccess.Read, FileShare.ReadWrite);
        var head = new byte[100];
        stream.ReadAtLeast(head, head.Length, throwOnEndOfStream: false);
        return head;
    }

    private bool IsLikeTemplate() => File.Exists(path) && File.ReadAllBytes(path).AsSpan().SequenceEqual(File.ReadAllBytes(_template));

    /// <summary>Nobody waits for the disk here: should the power go, template and copy are still there.</summary>
    private void Replace(byte[] bytes)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);

        // A journal of the old file would be played into the new one.
        foreach (var ending in (string[])["-journal", "-wal", "-shm"])
            File.Delete(path + ending);
        File.WriteAllBytes(path + ".new", bytes);
        File.Move(path + ".new", path, overwrite: true);
    }

    /// <summary>What is wrong with the file: its pages, or that it is another program's. One of an earlier version of the app gets what it lacks.</summary>
    private string? Damage(SQLiteConnection connection)
    {
        try
        {
            if (connection.ExecuteScalar<string>("PRAGMA quick_check(1)") is var report and not "ok")
                return report;
            connection.Execute("ATTACH ? AS template", _template);
            var isOurs = connection.ExecuteScalar<bool>("SELECT EXISTS (SELECT name FROM template.sqlite_master WHERE type = 'table' INTERSECT SELECT name FROM main.sqlite_master)");
            if (isOurs)
                Complete(connection);
            connection.Execute("DETACH template");
            return isOurs ? null : "it has none of our tables";
        }
        catch (SQLiteException damage) when (damage.Result is SQLite3.Result.Corrupt or SQLite3.Result.NonDBFile)
        {
            return damage.Message;
        }
    }

    /// <summary>Tables, columns and indexes that only the template has. A new column stands at its default, else at 0 or an empty text.</summary>
    private static void Complete(SQLiteConnection connection)
    {
        const string Tables = "SELECT sql FROM template.sqlite_master WHERE type = 'table' AND name NOT IN (SELECT name FROM main.sqlite_master)";
        const string Columns = """
            SELECT format('ALTER TABLE main."%w" ADD COLUMN "%w" %s %s DEFAULT %s', ours.name, new.name, new.type, IIF(new."notnull", 'NOT NULL', ''), IFNULL(new.dflt_value, IIF(new.type = 'TEXT', '''''', '0')))
            FROM template.sqlite_master ours, pragma_table_info(ours.name, 'template') new
            WHERE ours.type = 'table' AND new.pk = 0 AND new.name COLLATE NOCASE NOT IN (SELECT name FROM pragma_table_info(ours.name, 'main'))
            """;
        const string Indexes = "SELECT sql FROM template.sqlite_master WHERE type = 'index' AND sql IS NOT NULL AND name NOT IN (SELECT name FROM main.sqlite_master)";
        foreach (var missing in (string[])[Tables, Columns, Indexes])
        {
            foreach (var statement in connection.QueryScalars<string>(missing))
                connection.Execute(statement);
        }
    }

    private SQLiteConnection Mend(string damage)
    {
        var name = Path.GetFileName(path);
        File.Copy(path, $"{path}.damaged-{File.GetLastWriteTimeUtc(path):yyyyMMdd-HHmmss}", overwrite: true);
        if (File.Exists(_copy))
        {
            Replace(File.ReadAllBytes(_copy));
            var connection = new SQLiteConnection(path);
            if (Damage(connection) == null)
            {
                Log.Error($"{name} is damaged ({damage}); its copy of {File.GetLastWriteTime(_copy):yyyy-MM-dd HH:mm} takes its place");
                return connection;
            }

            connection.Dispose();
        }

        Log.Error($"{name} is damaged ({damage}), and there is no good copy; it starts anew");
        Replace(File.ReadAllBytes(_template));
        return new SQLiteConnection(path);
    }
}
