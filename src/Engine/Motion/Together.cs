namespace Engine;

/// <summary>Motions side by side; over when the last one is.</summary>
public sealed class Together : Motion
{
    private readonly Motion[] _all;

    public Together(params Motion[] all)
    {
        _all = all;
        Game.Motions.Take(all);
    }

    private protected override float Play(float seconds)
    {
        var left = seconds;
        foreach (var motion in _all)
            left = Math.Min(left, motion.Advance(seconds));
        return left;
    }
}
