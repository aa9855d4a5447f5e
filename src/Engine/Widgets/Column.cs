namespace Engine;

/// <summary>Children below each other, in the middle of the node or from one end of it.</summary>
public sealed class Column : Layout
{
    /// <summary>0 begins at the top, 0.5 stands in the middle, 1 ends at the bottom.</summary>
    public float Align { get; init; } = 0.5f;

    /// <summary>A node that fits its children grows in height only.</summary>
    public bool KeepsWidth { get; init; }

    protected override Vec2 Place(List<Node> children)
    {
        var length = children.Sum(child => child.Size.Y * child.Scale.Y) + (Spacing * Math.Max(0, children.Count - 1));
        var width = children.Count == 0 ? 0 : children.Max(child => child.Size.X * child.Scale.X);
        var needed = new Vec2(KeepsWidth ? Node.Size.X : width + Padding.Left + Padding.Right, length + Padding.Top + Padding.Bottom);
        var whole = FitsNode ? needed : Node.Size;
        var y = Padding.Top + ((whole.Y - needed.Y) * Align);
        foreach (var child in children)
        {
            var height = child.Size.Y * child.Scale.Y;
            Put(child, (Padding.Left + whole.X - Padding.Right) / 2, y + (height / 2), whole);
            y += height + Spacing;
        }

        return needed;
    }
}
