using InGame.corvane2018;

namespace InGame.corvane2019.FirstLooking;

/// <summary>How chords sound, told from how they are written: by how many fifths their notes lie apart.</summary>
public static class ChordSound
{
    /// <summary>From F to B. Such notes want to move on, and further apart they are strangers.</summary>
    private const int Restless = 6;

    /// <summary>Every chord belongs to some key, and the last one is at rest.</summary>
    public static bool SoundsWell(this List<List<PitchWithAccidental>> row) =>
        row.TrueForAll(chord => Width(chord) <= Restless) && Width(row[^1]) < Restless;

    private static int Width(List<PitchWithAccidental> chord) => chord.Max(Fifths) - chord.Min(Fifths);

    /// <summary>F is 0, C 1, up to B with 6; then F sharp follows, and before F stands B flat.</summary>
    private static int Fifths(PitchWithAccidental note) =>
        (((7 * PitchExtension.Class(note.GetPitchWithoutAccidental())) + 1) % 12) + (7 * note.Accidental.Semitones());
}
