using System.Numerics;
using SkiaSharp;

namespace Engine;

/// <summary>
/// The one kind of thing in a scene: a box with a place in its parent, children, behaviours, and perhaps a look of its own.
/// On a canvas it is measured in canvas units, in the world in world units; only the view differs.
/// This file has its life and its family, <c>Node.Place.cs</c> where it stands, <c>Node.Look.cs</c> how it is drawn.
/// </summary>
public partial class Node : Living
{
    private bool _active = true;

    public Node()
    {
        Children = new NodeList(this);
        Behaviours = new BehaviourList(this);
    }

    public Node(string name)
        : this() => Name = name;

    public string Name { get; set; } = "";

    public string Tag { get; set; } = "";

    public Node? Parent { get; private set; }

    /// <summary>The scene in which it stands, once its root is in one.</summary>
    public Scene? Scene { get; private set; }

    public override Node Owner => this;

    /// <summary>Can be given as a list: <c>Children = [a, b]</c> adds them.</summary>
    public NodeList Children
    {
        get;
        set
        {
            if (field == null)
            {
                field = value;
                return;
            }

            foreach (var child in value)
                Add(child);
        }
    }

    /// <summary>Can be given as a list, like <see cref="Children"/>.</summary>
    public BehaviourList Behaviours
    {
        get;
        set
        {
            if (field == null)
            {
                field = value;
                return;
            }

            foreach (var behaviour in value)
                Add(behaviour);
        }
    }

    /// <summary>Its own switch; a node is at work only when all above it are active too.</summary>
    public bool Active
    {
        get => _active;
        set
        {
            if (_active == value)
                return;
            _active = value;
            Game.Looks.Change();
            if (Parent?.IsLive ?? Scene is { IsLive: true })
                Game.Lives.Switch(this, value);
        }
    }

    /// <summary>Active itself and in its whole tree, which stands in a loaded scene.</summary>
    public bool IsLive { get; internal set; }

    /// <summary>A routine of this node failed: whoever waits for what it was doing need not go on waiting.</summary>
    public bool BrokeOff { get; internal set; }

    /// <summary>Names from the root down, for log lines and for finding it again.</summary>
    public string Path => Parent == null ? NameOrType : Parent.Path + "/" + NameOrType;

    private protected override bool IsOnLiveNode => IsLive;

    internal string NameOrType => Name.Length > 0 ? Name : GetType().Name;

    public T Add<T>(T behaviour)
        where T : Behaviour
    {
        behaviour.SitOn(this);
        Behaviours.Put(behaviour);
        if (IsLive)
            Game.Lives.Wake(behaviour);
        return behaviour;
    }

    public void Add(Node child) => Insert(Children.Count, child);

    public void Add(params ReadOnlySpan<Node> children)
    {
        foreach (var child in children)
            Add(child);
    }

    public void Insert(int index, Node child)
    {
        if (child.IsGone)
            return;
        if (child.Parent != null || child.Scene != null)
        {
            child.MoveTo(this, keepPlace: false);
            child.SetIndex(index);
            return;
        }

        child.Parent = this;
        Children.Put(Math.Clamp(index, 0, Children.Count), child);
        child.EnterScene(Scene);
        Moved();
        if (IsLive && child._active)
            Game.Lives.Switch(child, true);
        Game.Lives.TellChildrenChanged(this);
    }

    /// <summary>Gives the node another parent (none: it becomes a root of the active scene), keeping its place in the world or its local one.</summary>
    public void MoveTo(Node? parent, bool keepPlace = true)
    {
        if (IsGone || (parent == Parent && parent != null))
            return;
        if (parent?.IsWithin(this) == true)
            throw new InvalidOperationException($"{Path} cannot stand below itself");
        var (place, turn, scale) = (WorldPlace, WorldTurn, WorldScale);
        var old = Parent;
        Leave();
        Parent = parent;
        EnterScene(parent == null ? Scenes.Active : parent.Scene);
        var siblings = parent?.Children ?? Scenes.Active.Roots;
        siblings.Put(siblings.Count, this);
        if (keepPlace)
        {
            WorldPlace = place;
            WorldTurn = turn;
            WorldScale = scale;
        }

        Moved();
        var isLiveThere = _active && (parent?.IsLive ?? Scenes.Active.IsLive);
        if (IsLive != isLiveThere)
            Game.Lives.Switch(this, isLiveThere);
        Game.Lives.TellChildrenChanged(old);
        Game.Lives.TellChildrenChanged(parent);
    }

    /// <summary>Its number among its siblings; later ones are drawn over earlier ones.</summary>
    public int Index => Parent?.Children.IndexOf(this) ?? Scene?.Roots.IndexOf(this) ?? 0;

    public void SetIndex(int index)
    {
        if (IsGone)
            return;
        var siblings = Parent?.Children ?? Scene?.Roots ?? throw new InvalidOperationException($"{Path} has no siblings");
        siblings.Drop(this);
        siblings.Put(Math.Clamp(index, 0, siblings.Count), this);
        Moved();
        Game.Lives.TellChildrenChanged(Parent);
    }

    public void ToFront() => SetIndex(int.MaxValue);

    public void ToBack() => SetIndex(0);

    /// <summary>
    /// Takes it and all below out of every look-up at once; its disable and destroy hooks run at the end of the frame.
    /// Doing it twice does no harm.
    /// </summary>
    public void Destroy()
    {
        if (IsGone)
            return;
        Leave();
        MarkGone();
        Game.Lives.Doom(this);
        Game.Lives.TellChildrenChanged(Parent);
    }

    /// <summary>As <see cref="Destroy"/>, but the hooks run before this returns.</summary>
    public void DestroyNow()
    {
        if (IsGone)
            return;
        Leave();
        MarkGone();
        Game.Lives.Bury(this);
        Game.Lives.TellChildrenChanged(Parent);
    }

    public void DestroyChildren()
    {
        foreach (var child in Children)
            child.Destroy();
    }

    /// <summary>Lets a root outlive its scene.</summary>
    public void Keep()
    {
        var root = this;
        while (root.Parent != null)
            root = root.Parent;
        if (IsGone || root.Scene == null || root.Scene == Scenes.Kept)
            return;
        root.Scene.Roots.Drop(root);
        Scenes.Kept.AddRoot(root);
    }

    internal void EnterScene(Scene? scene)
    {
        if (Scene == scene)
            return;
        Scene = scene;
        foreach (var child in Children.Span)
            child.EnterScene(scene);
    }

    private void Leave()
    {
        (Parent?.Children ?? Scene?.Roots)?.Drop(this);
        Game.Looks.Change();
    }

    private void MarkGone()
    {
        IsGone = true;
        foreach (var behaviour in Behaviours.Span)
            behaviour.IsGone = true;
        foreach (var child in Children.Span)
            child.MarkGone();
    }
}
