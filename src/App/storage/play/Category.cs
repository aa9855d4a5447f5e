namespace Corvane2018.InGame;

/// <summary>The games: the study courses' first, then those of the collection.</summary>
public enum Category
{
    NotFound = -1,
    Reading = 0,
    First = Reading,
    FirstLookingRight = 1,
    FirstLookingLeft = 2,
    Bongo = 3,
    PlayingPiano = 4,
    ListeningMelody = 5,
    PlaceNote = 6,
    ScaleMaker = 7,
    ScaleSinger = 8,
    ScaleSorting = 9,
    ChordMaker = 10,
    CadenceMaker = 11,
    CadencePlaying = 12,
    Transposition = 13,
    FitChords = 14,

    /// <summary>Has a code, stages and texts, but no game yet.</summary>
    ChordTone = 15,

    /// <summary>Has a code, stages and texts, but no game yet.</summary>
    PhraseMaker = 16,

    ChordAnalyze = 17,
    ComposingPuzzle = 18,
    Last = ComposingPuzzle,
}
