namespace Engine;

/// <summary>A scene on its way in or out. A routine can wait for it.</summary>
public sealed class SceneChange : IWait
{
    public float Progress { get; internal set; }

    public bool IsOver => Progress >= 1;
}
