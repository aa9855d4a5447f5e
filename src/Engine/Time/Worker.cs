namespace Engine;

/// <summary>
/// Real work outside the frame loop: files, requests, long reckoning. All of it is counted, so that a preview in
/// virtual time can let its clock stand still until the work is done.
/// </summary>
public static class Worker
{
    private static int _busy;

    public static bool IsBusy => Volatile.Read(ref _busy) > 0;

    public static Task<T> Run<T>(Func<T> work) => Track(Task.Run(work));

    public static Task Run(Action work) => Track(Task.Run(() =>
    {
        work();
        return true;
    }));

    public static Task<T> Run<T>(Func<Task<T>> work) => Track(Task.Run(work));

    /// <summary>
    /// Work of the main thread on which others rely, such as a turn in a queue: it comes to its end also when the screen that began it has gone.
    /// Only what that screen does afterwards is dropped.
    /// </summary>
    public static T ToItsEnd<T>(Func<T> work)
        where T : Task => NodeContext.Outlive(work);

    /// <summary>Counts work that something else has begun, such as a request.</summary>
    public static Task<T> Track<T>(Task<T> work)
    {
        Interlocked.Increment(ref _busy);
        // Whoever awaits it is told on the spot, so that nobody looks idle while an answer is still on its way to the main thread.
        var told = new TaskCompletionSource<T>();
        work.ContinueWith(
            done =>
            {
                told.SetFromTask(done);
                Interlocked.Decrement(ref _busy);
            },
            TaskScheduler.Default);
        return told.Task;
    }
}
