using Engine;

namespace Corvane2018.Lib;

/// <summary>The one T of a running app, made when it is first asked for.</summary>
public abstract class Singleton<T>
    where T : new()
{
    private static T? _instance;

    public static T Instance
    {
        get
        {
            if (_instance == null)
            {
                _instance = new T();
                Game.Ended += () => _instance = default;
            }

            return _instance;
        }
    }
}
