namespace Engine;

/// <summary>
/// The scenes by name and those that are loaded. A change happens at the start of the next frame, so that whoever
/// asked for it finishes its own work in the old scene, and the new one is started before it is first drawn.
/// </summary>
public static class Scenes
{
    private static readonly Dictionary<string, Func<Scene>> Makers = [];
    private static readonly List<Scene> Open = [];
    private static readonly List<Pending> Changes = [];

    /// <summary>Where new roots go.</summary>
    public static Scene Active { get; private set; } = new Empty();

    /// <summary>Holds the roots that outlive their scene.</summary>
    public static Scene Kept { get; private set; } = new Empty();

    public static IReadOnlyList<Scene> Loaded => Open;

    /// <summary>True while a change waits for the next frame.</summary>
    public static bool IsChanging => Changes.Count > 0;

    public static void Register(string name, Func<Scene> make) => Makers[name] = make;

    public static bool Knows(string name) => Makers.ContainsKey(name);

    public static IEnumerable<string> Names => Makers.Keys;

    /// <summary>Puts this scene in the place of all that are open. An unknown name is one log line, and nothing changes.</summary>
    public static bool Load(string name) => Ask(name, new SceneChange(), Kind.Replace);

    /// <summary>Opens a scene beside the present ones; nothing for an unknown name.</summary>
    public static SceneChange? LoadBeside(string name)
    {
        var change = new SceneChange();
        return Ask(name, change, Kind.Beside) ? change : null;
    }

    /// <summary>Closes a scene; when it was the active one, the one opened last takes its place.</summary>
    public static SceneChange? Unload(string name)
    {
        if (!Open.Any(scene => scene.Name == name))
        {
            Log.Error($"no scene \"{name}\" is open");
            return null;
        }

        var change = new SceneChange();
        Changes.Add(new Pending(name, change, Kind.Unload));
        return change;
    }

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

    /// <summary>Start of a frame: does what was asked for in the last one.</summary>
    internal static void MakeChanges()
    {
        for (var i = 0; i < Changes.Count; i++)
        {
            try
            {
                if (Changes[i].Advance())
                    Changes.RemoveAt(i--);
            }
            catch (Exception failure)
            {
                Log.Error($"the scene \"{Changes[i].Name}\" cannot be built", failure);
                Changes[i].Change.Progress = 1;
                Changes.RemoveAt(i--);
            }
        }
    }

    private static bool Ask(string name, SceneChange change, Kind kind)
    {
        if (!Makers.ContainsKey(name))
        {
            Log.Error($"there is no scene \"{name}\"");
            return false;
        }

        Changes.Add(new Pending(name, change, kind));
        return true;
    }

    private static void Shut(Scene scene)
    {
        Open.Remove(scene);
        scene.Close();
        if (Active == scene && Open.Count > 0)
            Active = Open[^1];
    }

    private enum Kind
    {
        Replace,
        Beside,
        Unload,
    }

    private sealed class Empty : Scene
    {
        protected override void Build() { }
    }

    private sealed class Pending(string name, SceneChange change, Kind kind)
    {
        private Scene? _scene;
        private IEnumerator<float>? _steps;

        public string Name => name;

        public SceneChange Change => change;

        /// <summary>One step of the work; true when all is done.</summary>
        public bool Advance()
        {
            if (kind == Kind.Unload)
            {
                if (Open.Find(scene => scene.Name == name) is { } old)
                    Shut(old);
                change.Progress = 1;
                return true;
            }

            if (_scene == null)
            {
                _scene = Makers[name]();
                _scene.Name = name;
                _steps = _scene.Prepare().GetEnumerator();
            }

            while (_steps!.MoveNext())
            {
                // beside an open scene the frames go on, and its progress bar is drawn
                if (kind == Kind.Beside)
                {
                    change.Progress = Math.Min(_steps.Current, 0.9f);
                    return false;
                }
            }

            var others = kind == Kind.Replace ? Open.ToArray() : [];
            foreach (var old in others)
            {
                Open.Remove(old);
                old.Close();
            }

            Open.Add(_scene);
            if (kind == Kind.Replace)
                Active = _scene;
            _scene.Open();
            change.Progress = 1;
            return true;
        }
    }
}
