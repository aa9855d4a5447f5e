namespace Engine;

/// <summary>Something that a node does. Several can sit on one node; values are set before the create hook runs.</summary>
public abstract class Behaviour : Living
{
    private Node? _node;

    public Node Node => _node ?? throw new InvalidOperationException($"{GetType().Name} sits on no node yet");

    public override Node Owner => Node;

    internal bool HasNode => _node != null;

    private protected override bool IsOnLiveNode => _node is { IsLive: true };

    /// <summary>Takes this behaviour alone from its node, at the end of the frame.</summary>
    public void Destroy()
    {
        if (IsGone)
            return;
        IsGone = true;
        _node?.Behaviours.Drop(this);
        Game.Lives.Doom(this);
    }

    internal void SitOn(Node node)
    {
        if (_node != null)
            throw new InvalidOperationException($"{GetType().Name} already sits on {_node.Path}");
        _node = node;
    }
}
