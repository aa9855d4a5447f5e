namespace Engine;

/// <summary>A motion that begins anew whenever it has ended; each round is made afresh. It ends with its node, or when it is stopped.</summary>
public sealed class Repeat(Func<Motion> round) : Motion
{
    private Motion? _round;

    private protected override float Play(float seconds)
    {
        // whoever jumps to the end of it gets the end of one round
        var isEndless = float.IsFinite(seconds);
        do
        {
            if (_round == null)
                Game.Motions.Take([_round = round()]);
            var left = _round.Advance(seconds);
            if (left < 0)
                return left;
            _round = null;
            // a round that takes no time is one whose node is gone
            if (left >= seconds)
                return seconds;
            seconds = left;
        }
        while (isEndless);
        return seconds;
    }
}
