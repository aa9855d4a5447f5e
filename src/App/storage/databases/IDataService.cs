/// <summary>Rows of a database, by their class.</summary>
public interface IDataService : IDisposable
{
    /// <summary>Every row of the table that is named like the class.</summary>
    List<T> GetList<T>()
        where T : new();

    int Insert<T>(T row)
        where T : notnull;

    /// <summary>Deletes the rows whose column has this value. Table and column are names in the code, never texts from outside.</summary>
    int Delete<T>(string tableName, string column, T value);

    /// <summary>Forgets every row of the class's table.</summary>
    void Clear<T>();

    /// <summary>All of these steps are stored, or none.</summary>
    void AllOrNothing(Action steps);
}
