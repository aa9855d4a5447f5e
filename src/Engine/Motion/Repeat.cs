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
            _round ??= round();
            _round.IsLed = true;
            var left = _round.Advance(seconds);
            if (left < 0)
                return left;
            if (_round.WasStopped)
                Stop();
            _round = null;
            // rounds that take no time would have no end
            if (left >= seconds)
                return seconds;
            seconds = left;
        }
        while (isEndless);
        return seconds;
    }
}
