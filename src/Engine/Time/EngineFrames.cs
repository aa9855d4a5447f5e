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
        for (int i = 0, count = _items.Count; i < count; i++)
        {
            if (GoesOn(_items[i]))
                continue;
            _items.RemoveAt(i--);
            count--;
        }
    }

    private static bool GoesOn(IFrameRunnerWorkItem item)
    {
        try
        {
            return item.MoveNext(Time.Frame);
        }
        catch (Exception failure)
        {
            Log.Error("a stream of frames broke off", failure);
            return false;
        }
    }
}
