namespace Engine;

/// <summary>Makes a node in the world touchable: the nearest box under the finger takes press, drags and release.</summary>
public sealed class TouchBox : Behaviour
{
    /// <summary>In the node's own units; none: the node's own size.</summary>
    public Vec2? Size { get; set; }

    public Vec2 At { get; set; }

    public string Layer { get; set; } = "";

    public bool Contains(Vec2 own)
    {
        if (Size is not { } size)
            return Node.Contains(own);
        var from = own - At;
        return Math.Abs(from.X) <= size.X / 2 && Math.Abs(from.Y) <= size.Y / 2;
    }
}
