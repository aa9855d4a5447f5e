/*
 * Gives a chord type's notes in root position, lowest first, as a new list on each call; major7th
 * on C, [0, 4, 7, 10], is C, E, G, B flat.
 */
namespace QuenteralMusicalScore;

public static class ChordTypeExtend
{
    /// <summary>Semitones above the root.</summary>
    public static List<int> pitches(this ChordType type) => type switch
    {
        ChordType.major => [0, 4, 7],
        ChordType.minor => [0, 3, 7],
        ChordType.diminish => [0, 3, 6],
        ChordType.major7th => [0, 4, 7, 10],
        ChordType.majorM7th => [0, 4, 7, 11],
        ChordType.minor7th => [0, 3, 7, 10],
        ChordType.minorm7th => [0, 3, 6, 10],
        ChordType.diminish7th => [0, 3, 6, 9],
        _ => Unknown.Gives<List<int>>([], "このタイプには対応していません"),
    };
}
