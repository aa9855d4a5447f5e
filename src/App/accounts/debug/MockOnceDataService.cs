/// <summary>A file that is always new and keeps nothing.</summary>
public sealed class MockOnceDataService : IOnceDataService
{
    public Task<T?> Get<T>()
        where T : class => Task.FromResult<T?>(Activator.CreateInstance<T>());

    public Task GetOverwrite(object obj) => Task.CompletedTask;

    public Task Set<T>(T t)
        where T : class => Task.CompletedTask;
}
