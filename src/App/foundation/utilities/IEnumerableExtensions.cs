/// <summary>The first element with the smallest or greatest key; unlike MinBy, an empty sequence always fails.</summary>
public static class IEnumerableExtensions
{
    public static TSource FindMin<TSource, TResult>(this IEnumerable<TSource> source, Func<TSource, TResult> key) => FindFirst(source, key, -1);

    public static TSource FindMax<TSource, TResult>(this IEnumerable<TSource> source, Func<TSource, TResult> key) => FindFirst(source, key, 1);

    /// <summary>
    /// Keys are asked for once per element. The wanted sign is -1 for a smaller key and 1 for a
    /// greater one.
    /// </summary>
    private static TSource FindFirst<TSource, TResult>(IEnumerable<TSource> source, Func<TSource, TResult> key, int wanted)
    {
        using var items = source.GetEnumerator();
        if (!items.MoveNext())
            throw new InvalidOperationException("Sequence contains no elements");
        var (best, bestKey) = (items.Current, key(items.Current));
        while (items.MoveNext())
        {
            var itsKey = key(items.Current);
            // The sign is taken because a comparer may return any number, not just -1 or 1. Equal
            // keys give 0, so the earlier element stays: for the keys 3, 1, 1 and -1 wanted, the
            // second element wins.
            if (Math.Sign(Comparer<TResult>.Default.Compare(itsKey, bestKey)) == wanted)
                (best, bestKey) = (items.Current, itsKey);
        }

        return best;
    }
}
