namespace Engine;

/// <summary>
/// The scenes by name and those that are loaded. A change happens at the start of the next frame, so that whoever
/// asked for it finishes its own work in the old scene, and the new one is started before it is first drawn.
/// </summary>
public static class Scenes
{
    private static readonly Dictionary<string, Func<Scene>> Makers = [];
    private static readonly List<Scene> Open = [];
    private static readonly List<SceneChange> Changes = [];

    /// <summary>Where new roots go.</summary>
    public static Scene Active { get; private set; } = new Empty();

    /// <summary>Holds the roots that outlive their scene.</summary>
    public static Scene Kept { get; private set; } = new Empty();

    public static IReadOnlyList<Scene> Loaded => Open;

    /// <summary>True while a change waits for the next frame.</summary>
    public static bool IsChanging => Changes.Exists(static change => change.IsWaiting);

    public static void Register(string name, Func<Scene> make) => Makers[name] = make;

    public static bool Knows(string name) => Makers.ContainsKey(name);

    public static IEnumerable<string> Names => Makers.Keys;

    /// <summary>Puts this scene in the place of all that are open, once it is built. An unknown name is one log line, gives nothing and changes nothing.</summary>
    public static SceneChange? Load(string name)
    {
        // whatever was to come before it would be replaced at once
        if (Knows(name))
            Changes.ForEach(static earlier => earlier.Drop());
        return Ask(name, Knows(name), Enter(name, replaces: true));
    }

    /// <summary>Opens a scene beside the present ones; nothing for an unknown name.</summary>
    public static SceneChange? LoadBeside(string name) => Ask(name, Knows(name), Enter(name, replaces: false));

    /// <summary>Closes a scene; when it was the active one, the one opened last takes its place. The last one stays.</summary>
    public static SceneChange? Unload(string name) => Ask(name, Open.Exists(scene => scene.Name == name), Leave(name));

    /// <summary>Puts a node into the active scene as a root of its own, as a dialog's canvas is.</summary>
    public static T Spawn<T>(T node)
        where T : Node
    {
        Active.AddRoot(node);
        return node;
    }

    /// <summary>The first active one in the loaded scenes: a kind of node, a behaviour or an interface.</summary>
    public static T? Find<T>()
        where T : class
    {
        foreach (var root in AllRoots())
        {
            if (root.Below<T>() is { } found)
                return found;
        }

        return null;
    }

    public static List<T> FindAll<T>(bool alsoInactive = false)
        where T : class
    {
        var found = new List<T>();
        foreach (var root in AllRoots())
            root.Collect(found, alsoInactive);
        return found;
    }

    /// <summary>The first active node with this tag.</summary>
    public static Node? FindTagged(string tag) => FindAll<Node>().Find(node => node.Tag == tag);

    /// <summary>The first active node with this name.</summary>
    public static Node? FindNamed(string name) => FindAll<Node>().Find(node => node.Name == name);

    internal static IEnumerable<Node> AllRoots()
    {
        foreach (var scene in Open)
        {
            foreach (var root in scene.Roots)
                yield return root;
        }

        foreach (var root in Kept.Roots)
            yield return root;
    }

    /// <summary>The same for the painter, who asks in every frame and must allocate nothing.</summary>
    internal static void AddRootsTo(List<Node> roots)
    {
        foreach (var scene in Open)
            roots.AddRange(scene.Roots.Span);
        roots.AddRange(Kept.Roots.Span);
    }

    internal static void Begin()
    {
        Makers.Clear();
        Changes.Clear();
        Open.Clear();
        Kept = new Empty();
        Kept.Open();
        Active = new Empty();
        Active.Open();
        Open.Add(Active);
    }

    internal static void End()
    {
        foreach (var scene in Open.ToArray())
            scene.Close();
        Kept.Close();
        Open.Clear();
        Changes.Clear();
    }

    /// <summary>Start of a frame: does what was asked for in the last one, and what new scenes ask for while they come to life.</summary>
    internal static void MakeChanges()
    {
        for (var i = 0; i < Changes.Count; i++)
        {
            if (!Changes[i].IsOver)
                Changes[i].GoOn();
        }

        Changes.RemoveAll(static change => change.IsOver);
    }

    private static SceneChange? Ask(string name, bool isThere, IEnumerable<float> steps)
    {
        if (!isThere)
        {
            Log.Error($"there is no scene \"{name}\"");
            return null;
        }

        var change = new SceneChange(name, steps);
        Changes.Add(change);
        return change;
    }

    /// <summary>Each step gives the share done, and a frame passes. The old scenes are closed only when the new one is built: it may fail.</summary>
    private static IEnumerable<float> Enter(string name, bool replaces)
    {
        var scene = Makers[name]();
        scene.Name = name;
        foreach (var share in scene.Prepare())
        {
            // beside an open scene the frames go on, and its progress bar is drawn
            if (!replaces)
                yield return share;
        }

        scene.Build();
        if (replaces)
        {
            foreach (var old in Open.ToArray())
                Shut(old);
            Active = scene;
        }

        Open.Add(scene);
        scene.Open();
    }

    private static IEnumerable<float> Leave(string name)
    {
        if (Open.Count == 1)
            throw new InvalidOperationException("it is the last one");
        if (Open.Find(scene => scene.Name == name) is { } old)
            Shut(old);
        yield break;
    }

    private static void Shut(Scene scene)
    {
        Open.Remove(scene);
        scene.Close();
        if (Active == scene && Open.Count > 0)
            Active = Open[^1];
    }

    private sealed class Empty : Scene
    {
        protected internal override void Build() { }
    }
}
