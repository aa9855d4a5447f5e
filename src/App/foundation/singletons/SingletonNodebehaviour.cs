using Engine;

namespace Corvane2018.Lib;

/// <summary>A service with a node of its own that outlives every scene: found where the start-up table or a scene put it, else made when first asked for.</summary>
public abstract class SingletonNodebehaviour<T> : Behaviour
    where T : SingletonNodebehaviour<T>, new()
{
    private static T? _instance;

    /// <summary>Nothing (null) once the app quits: hooks that may run then ask <c>Instance is { } service</c>.</summary>
    public static T Instance
    {
        get
        {
            if (Game.IsQuitting)
                return null!;
            if (_instance.OrNone() is { } known)
                return known;
            _instance = Scenes.Find<T>();
            if (_instance == null)
            {
                _instance = new T();
                Scenes.Kept.AddRoot(new Node(typeof(T).FullName!) { Behaviours = [_instance] });
            }

            return _instance;
        }
    }

    /// <summary>One that sits inside a scene's tree goes with that tree; the next one is then found in its place.</summary>
    protected override void OnCreate()
    {
        if (Instance.Node is { Parent: null } root)
            root.Keep();
    }
}
