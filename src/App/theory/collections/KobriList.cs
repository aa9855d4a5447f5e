/*
 * Small helpers that compare, queue and shuffle lists, the shuffling being left to RandomList.
 */
using Engine;

namespace bresvaldiLib;

public static class KobriList
{
    /// <summary>The first pair that differs is named in the log.</summary>
    public static bool ArrayEquals<T>(IEquatable<T>[] list1, IEquatable<T>[] list2)
    {
        // Unequal lengths end it without a log line, and keep the index below inside both arrays.
        if (list1.Length != list2.Length)
            return false;
        for (var i = 0; i < list1.Length; i++)
        {
            if (list1[i].Equals(list2[i]))
                continue;
            Log.Line($"{list1[i]} {list2[i]}");
            return false;
        }

        return true;
    }

    /// <summary>
    /// Both lists are copied into arrays first.
    /// </summary>
    public static bool ListEquals<T>(List<IEquatable<T>> list1, List<IEquatable<T>> list2) => ArrayEquals([.. list1], [.. list2]);

    public static Queue<T> toQueue<T>(List<T> list) => new(list);

    public static void shuffle<T>(List<T> list) => RandomList<T>.shuffle(list);
}
