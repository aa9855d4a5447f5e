namespace Engine;

/// <summary>
/// One screen of the app. A scene is a class that builds its nodes below <see cref="World"/> and <see cref="Canvas"/>
/// and hands typed references over; it stands in one file beside its presenter and is made anew each time it is loaded.
/// </summary>
public abstract class Scene
{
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

    /// <summary>It stands; what is added to it comes to life at once.</summary>
    internal bool IsLive { get; private set; }

    /// <summary>Adds a root beside the two that each scene has.</summary>
    public void AddRoot(Node node)
    {
        Roots.Put(Roots.Count, node);
        node.EnterScene(this);
        if (IsLive)
            Game.Lives.Switch(node, true);
    }

    /// <summary>Builds everything. No hook runs before this returns.</summary>
    protected internal abstract void Build();

    /// <summary>Work that is worth a progress bar, cut into steps that each give the share done. It runs before <see cref="Build"/>.</summary>
    protected internal virtual IEnumerable<float> Prepare() => [];

    internal void Open()
    {
        IsLive = true;
        foreach (var root in Roots)
            Game.Lives.Switch(root, true);
    }

    internal void Close()
    {
        // what the last hooks still add never comes to life
        IsLive = false;
        foreach (var root in Roots)
            root.DestroyNow();
    }
}
