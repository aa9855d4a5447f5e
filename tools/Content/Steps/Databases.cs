using SQLite;
using SQLitePCL;

namespace Workshop;

/// <summary>The empty databases that a new device and a new child begin with.</summary>
public sealed class Databases : Step
{
    private const string Folder = "content/databases";

    public override string Name => "databases";

    public override string[] Inputs => [Folder];

    public static byte[] FromSql(string sql) => Make(database =>
    {
        if (raw.sqlite3_exec(database.Handle, sql) != raw.SQLITE_OK)
            throw new InvalidDataException(raw.sqlite3_errmsg(database.Handle).utf8_to_string());
    });

    /// <summary>The file of a database that is filled in memory.</summary>
    public static byte[] Make(Action<SQLiteConnection> fill)
    {
        using var database = new SQLiteConnection(":memory:");
        fill(database);
        return database.ToBytes();
    }

    public override void Make(Bench bench) =>
        bench.ForEach(Folder, ".sql", (file, name) => bench.Write($"databases/{name}.sqlite3", FromSql(File.ReadAllText(file))));
}
