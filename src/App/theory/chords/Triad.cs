/*
 * Picks the first three notes of a chord and hands them on as pitches, names or a picture on the
 * staff.
 */
namespace InGame.corvane2018;

/// <summary>Root, third and fifth.</summary>
public sealed class Triad(float width = 240) : ReadingChord(3, width)
{
    public static List<Pitch> GetPitches(Type type) => Each(Three(type), Sound);

    /// <summary>"ラ♭", "ド", "ミ♭".</summary>
    public static List<string> GetPitchNames(Type type) => Each(Three(type), KatakanaName);

    /// <summary>"A flat", "C", "E flat".</summary>
    public static List<string> GetEnglishPitchNames(Type type) => Each(Three(type), EnglishName);

    public void Set(Type type, Clef clef, int inversion = 0, int scale = 4) => Show(Three(type), clef, inversion, scale);

    /// <summary>
    /// A fourth note is cut off; a type without notes gives an empty span, where the slice would
    /// throw.
    /// </summary>
    internal static ReadOnlySpan<QuenteralMusicalScore.ScorePitch> Three(Type type) => Notes(type) is { Length: > 0 } notes ? notes[..3] : [];
}
