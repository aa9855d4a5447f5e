using Engine;

/// <summary>An invisible place that takes touches for whatever lies above it in the tree.</summary>
public sealed class ClickDetector : Node
{
    public ClickDetector() => BlocksTouch = true;
}
