namespace InGame.corvane2018;

/// <summary>A triad with the minor seventh above its root.</summary>
public sealed class SeventhChord(float width = 240) : ReadingChord(4, width)
{
    public static List<Pitch> GetPitches(Type type) =>
        Notes(type) is { Length: > 0 } notes ? Each(notes, Sound) : throw new InvalidOperationException($"{type} is no chord");

    public static List<string> GetPitchNames(Type type) => Each(Notes(type), KatakanaName);

    public static List<string> GetEnglishPitchNames(Type type) => Each(Notes(type), EnglishName);

    /// <summary>As a triad it leaves the seventh out.</summary>
    public void Set(Type type, Clef clef, int inversion, int scale, bool isTriad) =>
        Show(isTriad ? Triad.Three(type) : Notes(type), clef, inversion, scale);
}
