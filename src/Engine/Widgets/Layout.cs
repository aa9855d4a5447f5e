namespace Engine;

/// <summary>
/// Places the active children of its node, in tree order, whenever their sizes, their number or that order change.
/// The node can take its own size from them.
/// </summary>
public abstract class Layout : Behaviour
{
    private int _last;

    public Rim Padding { get; init; }

    public float Spacing { get; init; }

    /// <summary>The node becomes as large as what lies in it.</summary>
    public bool FitsNode { get; init; }

    /// <summary>Places everything now, for code that needs the places at once.</summary>
    public void Arrange()
    {
        var children = new List<Node>();
        foreach (var child in Node.Children)
        {
            if (child.Active && !child.IsGone && child.Fill == null)
                children.Add(child);
        }

        var size = Place(children);
        if (FitsNode)
            Node.Size = size;
        _last = Signature();
    }

    protected internal override void OnEnable() => Arrange();

    protected internal override void OnLateUpdate()
    {
        if (Signature() != _last)
            Arrange();
    }

    /// <summary>Gives each child its place and returns the size that all need, with the padding.</summary>
    protected abstract Vec2 Place(List<Node> children);

    /// <summary>Puts the middle of a child at a place measured from the upper left corner, y down.</summary>
    private protected void Put(Node child, float x, float y, Vec2 whole)
    {
        var size = child.Size * child.Scale;
        child.Anchor = (0.5f, 0.5f);
        child.At = new Vec2(x - (whole.X / 2), (whole.Y / 2) - y) + ((child.Pivot - (0.5f, 0.5f)) * size);
    }

    private int Signature()
    {
        var sum = default(HashCode);
        if (!FitsNode)
            sum.Add(Node.Size);
        foreach (var child in Node.Children.Span)
        {
            if (!child.Active)
                continue;
            sum.Add(child);
            sum.Add(child.Size);
            sum.Add(child.Scale);
        }

        return sum.ToHashCode();
    }
}
