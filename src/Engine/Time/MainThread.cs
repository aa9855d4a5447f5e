using System.Collections.Concurrent;

namespace Engine;

/// <summary>Brings awaited work back to the frame loop: whatever follows an await runs at the start of a frame.</summary>
public sealed class MainThread : SynchronizationContext
{
    private readonly ConcurrentQueue<(SendOrPostCallback Call, object? State)> _waiting = new();
    private readonly int _thread = Environment.CurrentManagedThreadId;

    public bool HasWork => !_waiting.IsEmpty;

    public override void Post(SendOrPostCallback d, object? state) => _waiting.Enqueue((d, state));

    public override void Send(SendOrPostCallback d, object? state)
    {
        if (Environment.CurrentManagedThreadId == _thread)
            d(state);
        else
            throw new NotSupportedException("a worker never waits for the main thread");
    }

    public override SynchronizationContext CreateCopy() => this;

    internal void RunWaiting()
    {
        // only what waits now: work that posts itself again must not hold the frame
        for (var left = _waiting.Count; left > 0 && _waiting.TryDequeue(out var work); left--)
        {
            try
            {
                work.Call(work.State);
            }
            catch (Exception failure)
            {
                Log.Error("awaited work failed", failure);
            }
        }
    }
}
