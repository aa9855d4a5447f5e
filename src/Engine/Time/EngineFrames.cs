/*
 * Steps each registered item once per Run, in order of registration, until its MoveNext returns
 * false.
 */
using R3;

namespace Engine;

/// <summary>Gives observable streams the game's frames as their clock.</summary>
internal sealed class EngineFrames : FrameProvider
{
    private readonly List<IFrameRunnerWorkItem> _items = [];

    public override long GetFrameCount() => Time.Frame;

    public override void Register(IFrameRunnerWorkItem callback) => _items.Add(callback);

    internal void Run()
    {
        // Items registered during this loop lie beyond count and wait for the next Run.
        for (int i = 0, count = _items.Count; i < count; i++)
        {
            if (!_items[i].MoveNext(Time.Frame))
            {
                // Stepping back keeps the following item from being skipped.
                _items.RemoveAt(i--);
                count--;
            }
        }
    }
}
