namespace Engine;

/// <summary>A step of a chain that does something and takes no time.</summary>
public sealed class Call(Action action) : Motion
{
    private protected override float Play(float seconds)
    {
        action();
        return seconds;
    }
}
