using System.Diagnostics.CodeAnalysis;

namespace Engine;

/// <summary>Look-ups. <c>T</c> may be a kind of node, a behaviour or an interface that one of them has.</summary>
public partial class Node
{
    /// <summary>On this very node.</summary>
    public T? Get<T>()
        where T : class
    {
        if (IsGone)
            return null;
        if (this is T self)
            return self;
        foreach (var behaviour in Behaviours.Span)
        {
            if (behaviour is T found)
                return found;
        }

        return null;
    }

    public T Need<T>()
        where T : class => Get<T>() ?? throw new InvalidOperationException($"{Path} has no {typeof(T).Name}");

    /// <summary>The nearest, on this node or above it.</summary>
    public T? Above<T>()
        where T : class
    {
        for (var node = this; node != null; node = node.Parent)
        {
            if (node.Get<T>() is { } found)
                return found;
        }

        return null;
    }

    /// <summary>Whether it is this node or stands anywhere below it.</summary>
    public bool IsWithin(Node other)
    {
        var node = this;
        while (node != null && node != other)
            node = node.Parent;
        return node != null;
    }

    /// <summary>The first in tree order, on this node or below it; of active nodes only, unless asked.</summary>
    public T? Below<T>(bool alsoInactive = false)
        where T : class
    {
        if (!alsoInactive && !_active)
            return null;
        if (Get<T>() is { } found)
            return found;
        foreach (var child in Children.Span)
        {
            if (child.Below<T>(alsoInactive) is { } below)
                return below;
        }

        return null;
    }

    /// <summary>All in tree order, on this node or below it.</summary>
    public List<T> AllBelow<T>(bool alsoInactive = false)
        where T : class
    {
        var found = new List<T>();
        Collect(found, alsoInactive);
        return found;
    }

    /// <summary>The child with this name, or further down by a path of names: "panel/title".</summary>
    public Node? Find(string path)
    {
        var node = this;
        foreach (var name in path.Split('/'))
        {
            Node? next = null;
            foreach (var child in node.Children.Span)
            {
                if (child.Name == name)
                {
                    next = child;
                    break;
                }
            }

            if (next == null)
                return null;
            node = next;
        }

        return node;
    }

    internal void Collect<T>(List<T> found, bool alsoInactive)
        where T : class
    {
        if (IsGone || (!alsoInactive && !_active))
            return;
        if (this is T self)
            found.Add(self);
        foreach (var behaviour in Behaviours.Span)
        {
            if (behaviour is T item)
                found.Add(item);
        }

        foreach (var child in Children.Span)
            child.Collect(found, alsoInactive);
    }
}
