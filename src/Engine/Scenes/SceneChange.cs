namespace Engine;

/// <summary>A scene on its way in or out. A routine can wait for it.</summary>
public sealed class SceneChange : IWait
{
    private readonly string _name;
    private readonly IEnumerator<float> _steps;

    internal SceneChange(string name, IEnumerable<float> steps) => (_name, _steps) = (name, steps.GetEnumerator());

    public float Progress { get; private set; }

    public bool IsOver => Progress >= 1;

    /// <summary>It was not made; whatever was open still is.</summary>
    public bool HasFailed { get; private set; }

    /// <summary>Asked for in this frame, and due at the start of the next one.</summary>
    internal bool IsWaiting { get; private set; } = true;

    /// <summary>The work of one frame.</summary>
    internal void GoOn()
    {
        IsWaiting = false;
        try
        {
            var hasMore = _steps.MoveNext();
            (Progress, HasFailed) = (hasMore ? Math.Min(_steps.Current, 0.9f) : 1, false);
        }
        catch (Exception failure)
        {
            Drop();
            Log.Error($"the scene \"{_name}\" cannot come or go", failure);
        }
    }

    internal void Drop() => (Progress, HasFailed, IsWaiting) = (1, true, false);
}
