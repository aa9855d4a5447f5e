using System.Runtime.InteropServices;
using Engine;

namespace bresvaldiLib;

/// <summary>A bag: what is put in comes out once, in any order.</summary>
public sealed class RandomList<T>
{
    private readonly List<T> list = [];

    public int Count => list.Count;

    public void Push(T item) => list.Add(item);

    public void PushRange(params IEnumerable<T> items) => list.AddRange(items);

    public T Pop()
    {
        var index = Chance.Below(list.Count);
        var item = list[index];
        list.RemoveAt(index);
        return item;
    }

    /// <summary>In place.</summary>
    public static void shuffle(List<T> list) => Chance.Shuffle(CollectionsMarshal.AsSpan(list));
}
