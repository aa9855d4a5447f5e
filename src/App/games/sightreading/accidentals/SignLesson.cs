namespace InGame.corvane2019.FirstLooking;

/// <summary>What a question about signs practises. The numbers are stages as the course counts them inside.</summary>
public enum SignLesson
{
    Sharps = 57,

    /// <summary>B sharp and E sharp too, which are white keys.</summary>
    AllSharps = 58,
    Flats = 59,

    /// <summary>C flat and F flat too.</summary>
    AllFlats = 60,
    SharpKeys = 62,
    FlatKeys = 63,
    LongSharps = 65,
    LongFlats = 66,
}
