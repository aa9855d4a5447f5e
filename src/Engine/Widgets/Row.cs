namespace Engine;

/// <summary>Children side by side, in the middle of the node or from one end of it.</summary>
public sealed class Row : Layout
{
    /// <summary>0 begins at the left end, 0.5 stands in the middle, 1 ends at the right end.</summary>
    public float Align { get; init; } = 0.5f;

    protected override Vec2 Place(List<Node> children)
    {
        var length = children.Sum(child => child.Size.X * child.Scale.X) + (Spacing * Math.Max(0, children.Count - 1));
        var height = children.Count == 0 ? 0 : children.Max(child => child.Size.Y * child.Scale.Y);
        var needed = new Vec2(length + Padding.Left + Padding.Right, height + Padding.Top + Padding.Bottom);
        var whole = FitsNode ? needed : Node.Size;
        var x = Padding.Left + ((whole.X - needed.X) * Align);
        foreach (var child in children)
        {
            var width = child.Size.X * child.Scale.X;
            Put(child, x + (width / 2), (Padding.Top + whole.Y - Padding.Bottom) / 2, whole);
            x += width + Spacing;
        }

        return needed;
    }
}
