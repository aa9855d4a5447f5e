using Engine;

namespace bresvaldiLib;

/// <summary>A point to reach, and the seconds that the way to it takes.</summary>
public sealed record ScrollAnchor(Vec2 anchor, float time)
{
    public ScrollAnchor copy() => new(anchor, time);
}
