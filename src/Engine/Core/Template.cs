namespace Engine;

/// <summary>Builds a tree of nodes anew each time it is used. What others need of it are typed properties set while building.</summary>
public abstract class Template
{
    private Node? _made;

    /// <summary>The tree that this template object has made; a second tree takes a second template.</summary>
    public Node Node => _made ??= Build();

    public static implicit operator Node(Template template) => template.Node;

    protected abstract Node Build();
}
