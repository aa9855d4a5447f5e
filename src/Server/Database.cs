/*
 * Runs work against one SQLite connection, which the first Run opens and later ones share. The
 * gate lets one transaction through at a time and also covers opening and closing. Opening checks
 * the file, replaces a damaged one with the copy of an earlier start or with an empty database,
 * and then renews that copy.
 */
using SQLite;

namespace FamilyServer;

/// <summary>The server's one file. It opens at the first request; each request is one transaction, one after the other.</summary>
internal sealed class Database(string file, Action<string> log) : IDisposable
{
    private readonly Lock _gate = new();
    private SQLiteConnection? _connection;

    private string LastGood => file + ".good";

    public T Run<T>(Func<SQLiteConnection, T> work)
    {
        lock (_gate)
        {
            var connection = _connection ??= Open();
            var result = default(T)!;
            // An exception from the work rolls the transaction back and goes on to the caller, so
            // a Refusal thrown midway leaves no rows behind.
            connection.RunInTransaction(() => result = work(connection));
            return result;
        }
    }

    public void Dispose()
    {
        lock (_gate)
        {
            _connection?.Dispose();
            _connection = null;
        }
    }

    /// <summary>A damaged file is set aside, and the copy made at the last good start takes its place.</summary>
    private SQLiteConnection Open()
    {
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        var connection = TryOpen();
        if (connection == null)
        {
            // File.Copy does not overwrite, so the damaged file has to be out of the way first.
            SetAside();
            if (File.Exists(LastGood))
                File.Copy(LastGood, file);
            connection = TryOpen();
            log(connection == null || !File.Exists(LastGood)
                ? "the server's database was damaged and starts empty"
                : "the server's database was damaged; the copy of the last start takes its place");
            if (connection == null)
            {
                SetAside();
                connection = TryOpen() ?? throw new IOException("the server's database cannot be made");
            }
        }

        // Reached only with a connection that passed the check, so a damaged database does not
        // overwrite the good copy.
        KeepCopy(connection);
        return connection;
    }

    private SQLiteConnection? TryOpen()
    {
        SQLiteConnection? connection = null;
        try
        {
            // The app and a server of its own may share the file.
            connection = new SQLiteConnection(file) { BusyTimeout = TimeSpan.FromSeconds(5) };
            if (connection.ExecuteScalar<string>("PRAGMA quick_check(1)") != "ok")
                throw new InvalidDataException();
            connection.ExecuteScalar<string>("PRAGMA journal_mode = WAL");
            connection.Execute("PRAGMA synchronous = FULL");
            connection.CreateTables(CreateFlags.None,
                typeof(Setting), typeof(Parent), typeof(Child), typeof(Questionnaire), typeof(Score), typeof(Correction), typeof(ReadNotice), typeof(Move));
            return connection;
        }
        catch (Exception damaged) when (damaged is SQLiteException { Result: SQLite3.Result.Corrupt or SQLite3.Result.NonDBFile } or InvalidDataException)
        {
            connection?.Dispose();
            return null;
        }
        catch
        {
            // Other failures, such as a locked file, go to the caller: returning null would make
            // Open set aside a database that is not damaged.
            connection?.Dispose();
            throw;
        }
    }

    private void SetAside()
    {
        File.Move(file, file + ".damaged", overwrite: true);
        // These two belong to the database just moved away; a leftover write-ahead log must not
        // meet the file that takes its place.
        File.Delete(file + "-wal");
        File.Delete(file + "-shm");
    }

    private void KeepCopy(SQLiteConnection connection)
    {
        try
        {
            // VACUUM INTO refuses a target that already has content, such as one left by an
            // interrupted start. Writing beside the old copy and moving at the end keeps the old
            // one whole until the new one is complete.
            File.Delete(LastGood + ".new");
            connection.Execute("VACUUM INTO ?", LastGood + ".new");
            File.Move(LastGood + ".new", LastGood, overwrite: true);
        }
        catch (Exception failure) when (failure is SQLiteException or IOException)
        {
            log("no copy of the server's database could be made: " + failure.Message);
        }
    }
}
