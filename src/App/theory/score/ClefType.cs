/*
 * Tells the score code which of two clefs a staff has.
 */
namespace QuenteralMusicalScore;

public enum ClefType
{
    GClef,
    /// <summary>
    /// Same value as GClef, so its switch arms match both, and FClef is 1.
    /// </summary>
    trebleClef = GClef,
    FClef,
}
