namespace Engine;

/// <summary>Motions one after the other, without losing time between them. When one is stopped, or its node is gone, so is the rest.</summary>
public sealed class Chain : Motion
{
    private readonly Motion[] _links;
    private int _at;

    public Chain(params Motion[] links)
    {
        _links = links;
        foreach (var link in links)
            link.IsLed = true;
    }

    private protected override float Play(float seconds)
    {
        while (_at < _links.Length)
        {
            seconds = _links[_at].Advance(seconds);
            if (seconds < 0)
                return seconds;
            if (_links[_at].WasStopped)
            {
                Stop();
                return seconds;
            }

            _at++;
        }

        return seconds;
    }
}
