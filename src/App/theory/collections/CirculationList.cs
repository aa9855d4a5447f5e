/*
 * Hands out its items in turn, starting again after the last.
 */
namespace bresvaldiLib;

/// <summary>A list that is read round and round.</summary>
public sealed class CirculationList<T> : List<T>
{
    public int cursor { get; set; }

    public T getNext()
    {
        var item = this[cursor];
        // Three items give cursors 0, 1, 2, 0.
        cursor = (cursor + 1) % Count;
        return item;
    }

    public static CirculationList<T> fromList(List<T> list) => [.. list];

    public static CirculationList<T> fromArray(T[] arr) => [.. arr];
}
