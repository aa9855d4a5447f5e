using Engine;

namespace bresvaldiLib;

/// <summary>A point to reach when the music is at a time. A copy shares that time.</summary>
public sealed record MusicScrollAnchor(Vec2 anchor, MusicTime time) : IComparable<MusicScrollAnchor>
{
    public MusicScrollAnchor copy() => new(anchor, time);

    public int CompareTo(MusicScrollAnchor? other) => time.CompareTo(other?.time);
}
