using Engine;

/// <summary>Nodes that are used again instead of being built anew.</summary>
public sealed class ObjectPool
{
    public const string ObjectPoolPrefix = "Pool";

    private readonly Func<Node> targetTemplet;
    private readonly List<Node> objects = [];
    private readonly Node poolParent;

    /// <param name="name">The name of what is pooled; the holder is called "Pool" and this.</param>
    /// <param name="parent">Where the holder stands; none: at the root of the scene.</param>
    public ObjectPool(string name, Func<Node> poolingTargetTemplet, Node? parent = null)
    {
        targetTemplet = poolingTargetTemplet;
        poolParent = new Node(ObjectPoolPrefix + name);
        if (parent != null)
            parent.Add(poolParent);
        else
            Scenes.Spawn(poolParent);
    }

    public Node Spawn()
    {
        var node = objects.Find(known => !known.Active);
        if (node == null)
        {
            node = targetTemplet();
            poolParent.Add(node);
            objects.Add(node);
        }

        node.Active = true;
        return node;
    }

    public void Despawn(Node node)
    {
        if (!node.Active || !objects.Contains(node))
            return;
        node.Active = false;
        node.MoveTo(poolParent);
    }
}
