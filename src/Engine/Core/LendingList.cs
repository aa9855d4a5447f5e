using System.Collections;

namespace Engine;

/// <summary>
/// A list that may change while somebody walks through it: the walker goes on over what was there when it began.
/// The array is copied only then, so neither walking nor filling costs anything extra.
/// </summary>
public abstract class LendingList<T> : IReadOnlyList<T>
    where T : class
{
    private T[] _items = [];
    private bool _lent;

    public int Count { get; private set; }

    public T this[int index] => index < Count ? _items[index] : throw new ArgumentOutOfRangeException(nameof(index));

    /// <summary>What stands in the list now; not to be kept across changes.</summary>
    internal ReadOnlySpan<T> Span => _items.AsSpan(0, Count);

    public int IndexOf(T item) => Array.IndexOf(_items, item, 0, Count);

    public Walker GetEnumerator()
    {
        _lent = true;
        return new Walker(_items, Count);
    }

    IEnumerator<T> IEnumerable<T>.GetEnumerator() => GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    private protected void InsertItem(int index, T item)
    {
        MakeRoom(Count + 1);
        Array.Copy(_items, index, _items, index + 1, Count - index);
        _items[index] = item;
        Count++;
    }

    private protected bool RemoveItem(T item)
    {
        var index = IndexOf(item);
        if (index < 0)
            return false;
        MakeRoom(Count);
        Count--;
        Array.Copy(_items, index + 1, _items, index, Count - index);
        _items[Count] = null!;
        return true;
    }

    private void MakeRoom(int needed)
    {
        if (needed <= _items.Length && !_lent)
            return;
        var copy = new T[needed <= _items.Length ? _items.Length : Math.Max(4, needed * 2)];
        Array.Copy(_items, copy, Count);
        _items = copy;
        _lent = false;
    }

    public struct Walker(T[] items, int count) : IEnumerator<T>
    {
        private int _at = -1;

        public readonly T Current => items[_at];

        readonly object IEnumerator.Current => Current;

        public bool MoveNext() => ++_at < count;

        public void Reset() => _at = -1;

        public readonly void Dispose() { }
    }
}
