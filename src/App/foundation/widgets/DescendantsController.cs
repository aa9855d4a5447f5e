using Engine;

public static class DescendantsController
{
    /// <summary>Everything below a node, each child followed by its own children.</summary>
    public static List<Node> GetDscendants(Node parent) => parent.AllBelow<Node>(alsoInactive: true)[1..];
}
