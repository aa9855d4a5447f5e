/*
 * Serves a node, or gathers behaviours without one until the Behaviours setter of Node adds each.
 */
namespace Engine;

/// <summary>The behaviours of a node, in the order of adding.</summary>
public sealed class BehaviourList : LendingList<Behaviour>
{
    private readonly Node? _node;

    public BehaviourList() { }

    internal BehaviourList(Node node) => _node = node;

    public void Add(Behaviour behaviour)
    {
        // Node.Add seats the behaviour, stores it through Put and wakes it if the node is live.
        if (_node != null)
            _node.Add(behaviour);
        else
            InsertItem(Count, behaviour);
    }

    internal void Put(Behaviour behaviour) => InsertItem(Count, behaviour);

    internal void Drop(Behaviour behaviour) => RemoveItem(behaviour);
}
