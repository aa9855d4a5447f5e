using Engine;

namespace bresvaldiLib;

/// <summary>Marks its node's place as the one for a time in the music.</summary>
public sealed class MusicTimeAnchor : Behaviour, IComparable<MusicTimeAnchor>
{
    public MusicTime musicTime { get; set; } = new();

    public int CompareTo(MusicTimeAnchor? other) => musicTime.CompareTo(other?.musicTime);
}
