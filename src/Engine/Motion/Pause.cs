namespace Engine;

/// <summary>Time in a chain in which nothing moves.</summary>
public sealed class Pause(float duration) : Motion
{
    private float _time;

    private protected override float Play(float seconds)
    {
        _time += seconds;
        return _time - duration;
    }
}
