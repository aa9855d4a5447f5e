namespace QuenteralMusicalScore;

/// <summary>Note values by the denominator of their share of a whole note; rests are negative.</summary>
public enum MusicNoteType
{
    oneMinutesNote = 1,
    twoMinutesNote = 2,
    fourMinutesNote = 4,
    eightMinutesNote = 8,
    sixteenMinetesNote = 16,
    thirtyTwoMinetesNote = 32,
    sixtyFourMinetesNote = 64,
    oneMinutesRest = -1,
    twoMinutesRest = -2,
    fourMinutesRest = -4,
    eightMinutesRest = -8,
    sixteenMinetesRest = -16,
    thirtyTwoMinetesRest = -32,
    sixtyFourMinetesRest = -64,
}
