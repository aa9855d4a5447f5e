/// <summary>Takes no score anywhere.</summary>
public sealed class MockConnector : INetworkConnector
{
    public Task<INetworkConnector> Initialize(string url, string globalVersion) => Task.FromResult<INetworkConnector>(this);

    /// <summary>
    /// The refusal is a failed task, so it is thrown where the task is awaited, not at the call.
    /// </summary>
    public Task<string> WebRequest(string method, string api, string body, IProgress<float>? reportProgress) =>
        Task.FromException<string>(new InvalidOperationException("This is Mock"));
}
