namespace Engine;

/// <summary>The main thread as one node sees it: what comes back when the node is gone is dropped.</summary>
internal sealed class NodeContext(Node node, SynchronizationContext main) : SynchronizationContext
{
    public override void Post(SendOrPostCallback d, object? state) => main.Post(
        _ =>
        {
            if (!node.IsGone)
                Within(() => d(state));
        },
        null);

    private SynchronizationContext Main => main;

    public override SynchronizationContext CreateCopy() => this;

    /// <summary>Begins work that comes back whatever becomes of the node for which the present work is done.</summary>
    public static T Outlive<T>(Func<T> work)
        where T : Task
    {
        if (Current is not NodeContext present)
            return work();
        SetSynchronizationContext(present.Main);
        try
        {
            return work();
        }
        finally
        {
            SetSynchronizationContext(present);
        }
    }

    /// <summary>The work ends with the node, but a failure reaches the log whatever becomes of the node.</summary>
    public static void Run(Node node, Func<Task> work) => Outlive(() => Watch(node, work));

    private static async Task Watch(Node node, Func<Task> work)
    {
        Task? running = null;
        new NodeContext(node, Game.Main).Within(() => running = Begin(work));
        try
        {
            await running!;
        }
        catch (OperationCanceledException)
        {
            // asked for
        }
        catch (Exception failure)
        {
            Log.Error($"work of {node.Path} failed", failure);
        }
    }

    private static async Task Begin(Func<Task> work) => await work();

    private void Within(Action action)
    {
        var before = Current;
        SetSynchronizationContext(this);
        try
        {
            action();
        }
        finally
        {
            SetSynchronizationContext(before);
        }
    }
}
