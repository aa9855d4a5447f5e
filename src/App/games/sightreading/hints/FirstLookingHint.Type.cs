namespace InGame.corvane2019.FirstLooking;

public sealed partial class FirstLookingHint
{
    /// <summary>The games that are explained. The names are those of the folders in which their pages lie.</summary>
    public enum Type
    {
        ReadingA1 = 0,
        ReadingA2 = 1,
        ReadingA3 = 2,
        ReadingA4 = 3,
        FirstlookingA1 = 4,
        FirstlookingA2 = 5,
        Bongo = 6,
        ListeningA1 = 7,
        ListeningA2 = 8,
        ListeningHarmony = 9,
        ListeningSharp = 10,
        ListeningFlat = 11,
        RhythmMaker = 12,
        PlaceNoteA1 = 13,
        PlaceNoteA2 = 14,
        PlaceNoteChord = 15,
        PlayingPianoA1 = 16,
        PlayingPianoA2 = 17,
        PlayingPianoChord = 18,
    }
}
