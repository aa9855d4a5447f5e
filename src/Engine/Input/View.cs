using System.Numerics;

namespace Engine;

/// <summary>What maps the outermost trees to the canvas: nothing for canvases, the camera for the world.</summary>
public static class View
{
    /// <summary>How many pixels (or points) a canvas unit takes in a picture of this size; what is left over becomes bars.</summary>
    public static float Scale(float width, float height) => Math.Min(width / Canvas.Width, height / Canvas.Height);

    public static bool IsOnCanvas(Node node)
    {
        while (node.Parent != null)
            node = node.Parent;
        return node is Canvas;
    }

    /// <summary>From the units of the node's outermost tree to canvas units.</summary>
    public static Matrix3x2 TreeToCanvas(Node node) => IsOnCanvas(node) ? Matrix3x2.Identity : Camera.WorldToCanvas;

    /// <summary>From a node's own units to canvas units.</summary>
    public static Vec2 ToCanvas(Node node, Vec2 own) => Vector2.Transform(own, node.ToWorld * TreeToCanvas(node));

    /// <summary>Where the middle of a node is seen.</summary>
    public static Vec2 ToCanvas(Node node) => ToCanvas(node, node.Middle);

    public static Vec2 FromCanvas(Node node, Vec2 canvas) =>
        Matrix3x2.Invert(node.ToWorld * TreeToCanvas(node), out var back) ? Vector2.Transform(canvas, back) : canvas;

    /// <summary>Puts a node where a point of another tree is seen: a label beside a staff needs no second number.</summary>
    public static void Align(Node node, Node with, Vec2 own)
    {
        var seen = ToCanvas(with, own);
        node.WorldPlace = Matrix3x2.Invert(TreeToCanvas(node), out var back) ? Vector2.Transform(seen, back) : seen;
    }
}
