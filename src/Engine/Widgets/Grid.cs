/*
 * Each child's index gives its column by remainder and its row by division, and Put receives the
 * middle of that cell. The row count is rounded up, so seven children in three columns take three
 * rows. An empty grid still claims one row.
 */
namespace Engine;

/// <summary>Children in rows of equal cells, from the upper left.</summary>
public sealed class Grid : Layout
{
    public int Columns { get; init; } = 2;

    public Vec2 Cell { get; init; }

    protected override Vec2 Place(List<Node> children)
    {
        var rows = (children.Count + Columns - 1) / Columns;
        var needed = new Vec2(
            (Columns * (Cell.X + Spacing)) - Spacing + Padding.Left + Padding.Right,
            (Math.Max(1, rows) * (Cell.Y + Spacing)) - Spacing + Padding.Top + Padding.Bottom);
        var whole = FitsNode ? needed : Node.Size;
        for (var i = 0; i < children.Count; i++)
        {
            Put(
                children[i],
                Padding.Left + ((i % Columns) * (Cell.X + Spacing)) + (Cell.X / 2),
                Padding.Top + ((i / Columns) * (Cell.Y + Spacing)) + (Cell.Y / 2),
                whole);
        }

        return needed;
    }
}
