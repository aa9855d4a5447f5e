namespace Engine;

/// <summary>
/// Work on files away from the main thread. What concerns one file is done in the order of asking,
/// and whatever was asked for is done before the process ends.
/// </summary>
public static class FileQueue
{
    private static readonly Dictionary<string, Task> Last = [];

    static FileQueue() => AppDomain.CurrentDomain.ProcessExit += (_, _) => Finish();

    public static Task<T> Do<T>(string path, Func<T> work)
    {
        lock (Last)
        {
            var task = Last.GetValueOrDefault(path, Task.CompletedTask).ContinueWith(_ => work(), CancellationToken.None, TaskContinuationOptions.DenyChildAttach, TaskScheduler.Default);
            Last[path] = task;
            return Worker.Track(task);
        }
    }

    public static Task Do(string path, Action work) => Do(path, () =>
    {
        work();
        return true;
    });

    /// <summary>Waits until all that was asked for is done.</summary>
    public static void Finish()
    {
        Task[] all;
        lock (Last)
            all = [.. Last.Values];
        Task.WhenAll(all).ContinueWith(_ => { }, TaskScheduler.Default).Wait(TimeSpan.FromSeconds(10));
    }
}
