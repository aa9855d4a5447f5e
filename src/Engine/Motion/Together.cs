/*
 * Advances its motions by the same seconds and returns the smallest time left, so the slowest
 * decides when the group is over.
 */
namespace Engine;

/// <summary>Motions side by side; over when the last one is.</summary>
public sealed class Together : Motion
{
    private readonly Motion[] _all;

    public Together(params Motion[] all)
    {
        _all = all;
        foreach (var motion in all)
            motion.IsLed = true;
    }

    private protected override float Play(float seconds)
    {
        var left = seconds;
        foreach (var motion in _all)
            left = Math.Min(left, motion.Advance(seconds));
        // TrueForAll is true for an empty array, hence the check of the length.
        if (_all.Length > 0 && Array.TrueForAll(_all, static motion => motion.WasStopped))
            Stop();
        return left;
    }
}
