namespace VessaLib;

/// <summary>A service that tolerates no second one: whoever comes later leaves again at its start.</summary>
public abstract class SingletonNodebehaviour<T> : Corvane2018.Lib.SingletonNodebehaviour<T>
    where T : SingletonNodebehaviour<T>, new()
{
    protected override void OnStart()
    {
        if (Instance != this)
            Destroy();
    }
}
