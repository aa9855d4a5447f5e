namespace PlumeLib.DesignPattern;

/// <summary>The name under which the older records know the one instance of their type.</summary>
public abstract class Singleton<T> : Corvane2018.Lib.Singleton<T>
    where T : new();
