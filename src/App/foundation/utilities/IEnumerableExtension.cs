/*
 * Draws one element at random; a sequence without count and index is first copied into a list, and
 * an empty one throws.
 */
using Engine;

namespace PlumeLib.Extensions;

public static class IEnumerableExtension
{
    /// <summary>One element, each place equally likely.</summary>
    public static T GetRandom<T>(this IEnumerable<T> self)
    {
        var items = self as IReadOnlyList<T> ?? [.. self];
        return items.Count > 0 ? items[Chance.Below(items.Count)] : throw new InvalidOperationException("Invalid state");
    }
}
