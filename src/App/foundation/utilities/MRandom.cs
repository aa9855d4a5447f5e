/*
 * Draws 0 or 1 and gives true for 0.
 */
using Engine;

public static class MRandom
{
    public static bool RandomBool() => Chance.Below(2) == 0;
}
