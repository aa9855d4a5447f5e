using System.Collections;

/// <summary>Tables in memory that only answer: what is written to them goes nowhere.</summary>
public abstract class MockDataService(params IList[] tables) : IDataService
{
    public List<T> GetList<T>()
        where T : new() => tables.OfType<List<T>>().FirstOrDefault() ?? [];

    public int Insert<T>(T row)
        where T : notnull => 0;

    public int Delete<T>(string tableName, string column, T value) => 0;

    public void Clear<T>()
    {
    }

    public void AllOrNothing(Action steps) => steps();

    public virtual void Dispose() => GC.SuppressFinalize(this);
}
