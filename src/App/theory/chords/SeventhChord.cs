namespace InGame.corvane2018;

/// <summary>A triad with the minor seventh above its root.</summary>
public sealed partial class SeventhChord : ReadingChord
{
    public static List<Pitch> GetPitches(Type type) =>
        Notes(type) is { Length: > 0 } notes ? Each(notes, Sound) : throw new InvalidOperationException($"{type} is no chord");

    public static List<string> GetPitchNames(Type type) => Each(Notes(type), KatakanaName);

    public static List<string> GetEnglishPitchNames(Type type) => Each(Notes(type), EnglishName);
}
