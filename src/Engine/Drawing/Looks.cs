namespace Engine;

/// <summary>Knows whether anything changed since the last picture; a frame in which nothing did is not drawn.</summary>
internal sealed class Looks
{
    public bool HasChanged { get; private set; } = true;

    public void Change() => HasChanged = true;

    public void Drawn() => HasChanged = false;
}
