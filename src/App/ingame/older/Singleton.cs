namespace InGame;

/// <summary>The name under which the older games know the one instance of their type.</summary>
public abstract class Singleton<T> : Corvane2018.Lib.Singleton<T>
    where T : new();
