namespace QuenteralMusicalScore;

public enum ChordType
{
    major,
    minor,
    diminish,

    /// <summary>The dominant seventh.</summary>
    major7th,

    /// <summary>The major seventh.</summary>
    majorM7th,
    minor7th,

    /// <summary>The half-diminished seventh.</summary>
    minorm7th,
    diminish7th,
}
