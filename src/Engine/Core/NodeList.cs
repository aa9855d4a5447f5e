/*
 * A list made with a parent hands Add over to that parent, while Put and Drop change the list
 * directly.
 */
namespace Engine;

/// <summary>The children of a node, in tree order.</summary>
public sealed class NodeList : LendingList<Node>
{
    private readonly Node? _parent;

    public NodeList() { }

    internal NodeList(Node parent) => _parent = parent;

    public void Add(Node child)
    {
        // Without a parent the child goes to the end.
        if (_parent != null)
            _parent.Add(child);
        else
            InsertItem(Count, child);
    }

    internal void Put(int index, Node child) => InsertItem(index, child);

    internal bool Drop(Node child) => RemoveItem(child);
}
