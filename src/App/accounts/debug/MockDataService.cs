/*
 * Answers data service calls from the lists given to the constructor, choosing a table by its row
 * type.
 */
using System.Collections;

/// <summary>Tables in memory. What has no table goes nowhere.</summary>
public abstract class MockDataService(params IList[] tables) : IDataService
{
    /// <summary>
    /// The spread makes a new list, so changing the answer leaves the table alone.
    /// </summary>
    public List<T> GetList<T>()
        where T : new() => [.. TableOf<T>() ?? []];

    public int Insert<T>(T row)
        where T : notnull
    {
        TableOf<T>()?.Add(row);
        return 0;
    }

    public int Delete<T>(string tableName, string column, T value) => 0;

    public void Clear<T>() => TableOf<T>()?.Clear();

    /// <summary>
    /// Nothing is rolled back: if a step throws, the earlier ones stay.
    /// </summary>
    public void AllOrNothing(Action steps) => steps();

    public void Dispose() => GC.SuppressFinalize(this);

    /// <summary>
    /// Needs a list of exactly this row type; the first one wins.
    /// </summary>
    private List<T>? TableOf<T>() => tables.OfType<List<T>>().FirstOrDefault();
}
