namespace bresvaldiLib;

/// <summary>A queue in which nobody knows who is next.</summary>
public sealed class RandomQueue<T>
{
    private RandomList<T> datas = new();

    public void Enqueue(T item) => datas.Push(item);

    public void EnqueueRange(params IEnumerable<T> items) => datas.PushRange(items);

    public T Dequeue() => datas.Pop();

    public void Clear() => datas = new();
}
