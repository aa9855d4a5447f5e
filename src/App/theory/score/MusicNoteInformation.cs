using bresvaldiLib;

namespace QuenteralMusicalScore;

/// <summary>Note values as the staff engine needs them.</summary>
public static class MusicNoteInformation
{
    /// <summary>The share of a whole note, of notes and rests alike.</summary>
    public static Fraction length(MusicNoteType type) => new(1, Math.Abs((int)type));

    public static MusicNoteType toAccidentalType(int note) =>
        Enum.IsDefined((MusicNoteType)note) ? (MusicNoteType)note : MusicNoteType.fourMinutesNote;
}
