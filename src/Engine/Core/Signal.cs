using System.Collections;

namespace Engine;

/// <summary>
/// Something that others can listen to, in the order of adding. A listener can be given while building:
/// <c>new Button { Clicked = { () => … } }</c>. Listeners may come and go while it is raised.
/// </summary>
public sealed class Signal : IEnumerable
{
    private Action[] _listeners = [];

    public int Count => _listeners.Length;

    public void Add(Action listener) => _listeners = [.. _listeners, listener];

    public void Remove(Action listener)
    {
        var at = Array.IndexOf(_listeners, listener);
        if (at >= 0)
            _listeners = [.. _listeners[..at], .. _listeners[(at + 1)..]];
    }

    public void Clear() => _listeners = [];

    public void Raise()
    {
        foreach (var listener in _listeners)
            listener();
    }

    public IEnumerator GetEnumerator() => _listeners.GetEnumerator();
}

/// <summary>A <see cref="Signal"/> that tells its listeners something.</summary>
public sealed class Signal<T> : IEnumerable
{
    private Action<T>[] _listeners = [];

    public int Count => _listeners.Length;

    public void Add(Action<T> listener) => _listeners = [.. _listeners, listener];

    public void Remove(Action<T> listener)
    {
        var at = Array.IndexOf(_listeners, listener);
        if (at >= 0)
            _listeners = [.. _listeners[..at], .. _listeners[(at + 1)..]];
    }

    public void Clear() => _listeners = [];

    public void Raise(T value)
    {
        foreach (var listener in _listeners)
            listener(value);
    }

    public IEnumerator GetEnumerator() => _listeners.GetEnumerator();
}
