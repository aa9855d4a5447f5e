namespace PlumeLib.Extensions;

/// <summary>Choices written as they are spoken: <c>int beats = 2.Or(3).Or(4);</c></summary>
public static class GenericExtension
{
    public static Candidates<T> Or<T>(this T a, T b) => new(a, b);

    /// <summary>A value named twice is drawn twice as often.</summary>
    public sealed class Candidates<T>(T a, T b)
    {
        private readonly List<T> _list = [a, b];

        public Candidates<T> Or(T c)
        {
            _list.Add(c);
            return this;
        }

        public static implicit operator T(Candidates<T> candidates) => candidates._list.GetRandom();
    }
}
