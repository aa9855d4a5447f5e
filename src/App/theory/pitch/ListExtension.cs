/*
 * Picks a random element or builds a shuffled copy, both through Chance.
 */
using System.Runtime.InteropServices;
using Engine;

namespace InGame.corvane2018;

public static class ListExtension
{
    /// <summary>
    /// The list must not be empty.
    /// </summary>
    public static T GetRandom<T>(this List<T> self) => self[Chance.Below(self.Count)];

    /// <summary>A new list; every order is equally likely.</summary>
    public static List<T> Shuffle<T>(this List<T> self)
    {
        List<T> shuffled = [.. self];
        // The span reorders the copy's own storage.
        Chance.Shuffle(CollectionsMarshal.AsSpan(shuffled));
        return shuffled;
    }
}
