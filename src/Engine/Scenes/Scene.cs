namespace Engine;

/// <summary>
/// One screen of the app. A scene is a class that builds its nodes below <see cref="World"/> and <see cref="Canvas"/>
/// and hands typed references over; it stands in one file beside its presenter and is made anew each time it is loaded.
/// </summary>
public abstract class Scene
{
    private bool _isLive;

    protected Scene()
    {
        World = new Node("world");
        Canvas = new Canvas();
        AddRoot(World);
        AddRoot(Canvas);
    }

    /// <summary>The name under which it was loaded.</summary>
    public string Name { get; internal set; } = "";

    public NodeList Roots { get; } = [];

    public Node World { get; }

    public Canvas Canvas { get; }

    /// <summary>Adds a root beside the two that each scene has.</summary>
    public void AddRoot(Node node)
    {
        Roots.Put(Roots.Count, node);
        node.EnterScene(this);
        if (_isLive)
            Game.Lives.Switch(node, true);
    }

    /// <summary>Builds everything. No hook runs before this returns.</summary>
    protected abstract void Build();

    /// <summary>Work that is worth a progress bar, cut into steps that each give the share done. It runs before <see cref="Build"/>.</summary>
    protected internal virtual IEnumerable<float> Prepare() => [];

    internal void Open()
    {
        Build();
        _isLive = true;
        foreach (var root in Roots)
            Game.Lives.Switch(root, true);
    }

    internal void Close()
    {
        foreach (var root in Roots)
            root.DestroyNow();
        _isLive = false;
    }
}
