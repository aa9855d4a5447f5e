using System.Runtime.ExceptionServices;
using Engine;
using SQLite;

/// <summary>An open database. Its tables and columns are named like the classes and members of its rows.</summary>
public class SQLiteDataService : IDataService
{
    protected readonly SQLiteConnection _connection;

    private readonly DatabaseFile _file;
    private bool _isClosed;

    /// <param name="SavePath">The folder below <see cref="GetSecureDataPath"/>, or a whole path. What the family shares lies at the top, whatever is said here.</param>
    /// <param name="DatabaseName">The name of the file and of its template.</param>
    /// <param name="isCreate">The file is always the template's copy and keeps nothing.</param>
    public SQLiteDataService(string SavePath, string DatabaseName, bool isCreate = false)
    {
        if (DatabaseName is Defines.ACCOUNT_DB or Defines.PURCHASE_DB)
            SavePath = "";
        var filePath = Path.Combine(GetSecureDataPath(), SavePath, DatabaseName);
        Log.Line("SQLiteDataService filePath:" + filePath);
        _file = new DatabaseFile(filePath);
        _connection = _file.Open(isCreate);
    }

    public static string GetSecureDataPath() => Folders.Databases;

    public List<T> GetList<T>()
        where T : new() => _connection.Query<T>($"SELECT * FROM \"{typeof(T).Name}\"");

    public int Insert<T>(T row)
        where T : notnull => _connection.Insert(row);

    public int Delete<T>(string tableName, string column, T value) => _connection.Execute($"DELETE FROM \"{tableName}\" WHERE \"{column}\" = ?", value);

    public void Clear<T>() => _connection.Execute($"DELETE FROM \"{typeof(T).Name}\"");

    /// <summary>Runs one statement of the app's own, without values.</summary>
    public void Execute(string query) => _connection.Execute(query);

    /// <summary>On a full disk SQLite goes back by itself. What is told is why, not that there was no way back left.</summary>
    public void AllOrNothing(Action steps)
    {
        ExceptionDispatchInfo? cause = null;
        try
        {
            _connection.RunInTransaction(() =>
            {
                try
                {
                    steps();
                }
                catch (Exception failure)
                {
                    cause = ExceptionDispatchInfo.Capture(failure);
                    throw;
                }
            });
        }
        catch (SQLiteException)
        {
            cause?.Throw();
            throw;
        }
    }

    public void Dispose()
    {
        if (!_isClosed)
            _file.Close(_connection);
        _isClosed = true;
        GC.SuppressFinalize(this);
    }
}
