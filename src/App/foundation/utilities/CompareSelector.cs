/// <summary>Takes two elements for the same when their keys are.</summary>
public sealed class CompareSelector<T, TKey>(Func<T, TKey> selector) : IEqualityComparer<T>
    where TKey : notnull
{
    public bool Equals(T? x, T? y) => selector(x!).Equals(selector(y!));

    public int GetHashCode(T value) => selector(value).GetHashCode();
}
