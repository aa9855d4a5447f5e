namespace Engine;

/// <summary>Places as a drawing of the whole picture gives them: from its upper left corner, y down.</summary>
public static class Places
{
    public static Vec2 From(float x, float y) => (x - (Canvas.Width / 2), (Canvas.Height / 2) - y);

    /// <summary>Gives a node its box, for one whose parent fills the picture: <c>new Panel { … }.Lies(140, 116, 1000, 244)</c>.</summary>
    public static T Lies<T>(this T node, float x, float y, float width, float height)
        where T : Node
    {
        node.Size = (width, height);
        node.At = From(x + (width / 2), y + (height / 2));
        return node;
    }
}
