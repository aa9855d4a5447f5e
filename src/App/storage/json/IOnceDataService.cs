/// <summary>One record in a place of its own. A read sees every save that was asked for before it.</summary>
public interface IOnceDataService
{
    /// <summary>The stored record, or none.</summary>
    Task<T?> Get<T>()
        where T : class;

    /// <summary>Reads what is stored into a record. Without anything stored it stays as it is.</summary>
    Task GetOverwrite(object obj);

    /// <summary>Saves the record as it is at this call, whether or not somebody waits for the end.</summary>
    Task Set<T>(T t)
        where T : class;
}
