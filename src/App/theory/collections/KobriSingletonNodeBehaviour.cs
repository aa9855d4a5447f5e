using Engine;

namespace bresvaldiLib;

/// <summary>A service of one scene: found there, or made when first asked for. It goes with its scene, and the next one gets its own.</summary>
public abstract class KobriSingletonNodeBehaviour<T> : Behaviour
    where T : KobriSingletonNodeBehaviour<T>, new()
{
    private static T? _instance;

    public static T Instance => _instance = _instance.OrNone() ?? Scenes.Find<T>() ?? Made();

    private static T Made()
    {
        var made = new T();
        Scenes.Spawn(new Node(typeof(T).ToString()) { Behaviours = [made] });
        return made;
    }
}
