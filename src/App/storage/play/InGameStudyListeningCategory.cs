/// <summary>
/// Must stay consecutive and in Category's order, since one offset converts them all.
/// </summary>
public enum InGameStudyListeningCategory
{
    PlayingPiano = 1040001,
    ListeningMelody = 1040002,
    PlaceNote = 1040003,
}
