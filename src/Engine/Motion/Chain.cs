namespace Engine;

/// <summary>Motions one after the other, without losing time between them.</summary>
public sealed class Chain : Motion
{
    private readonly Motion[] _links;
    private int _at;

    public Chain(params Motion[] links)
    {
        _links = links;
        Game.Motions.Take(links);
    }

    private protected override float Play(float seconds)
    {
        while (_at < _links.Length)
        {
            seconds = _links[_at].Advance(seconds);
            if (seconds < 0)
                return seconds;
            _at++;
        }

        return seconds;
    }
}
