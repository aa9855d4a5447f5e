namespace InGame.corvane2018;

/// <summary>Root, third and fifth.</summary>
public sealed partial class Triad : ReadingChord
{
    public static List<Pitch> GetPitches(Type type) => Each(Three(type), Sound);

    /// <summary>"ラ♭", "ド", "ミ♭".</summary>
    public static List<string> GetPitchNames(Type type) => Each(Three(type), KatakanaName);

    /// <summary>"A flat", "C", "E flat".</summary>
    public static List<string> GetEnglishPitchNames(Type type) => Each(Three(type), EnglishName);

    private static ReadOnlySpan<QuenteralMusicalScore.ScorePitch> Three(Type type) => Notes(type) is { Length: > 0 } notes ? notes[..3] : [];
}
