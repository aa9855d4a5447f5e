namespace QuenteralMusicalScore;

/// <summary>Accidentals, each as the semitones by which it moves a letter.</summary>
public enum AccidentalType
{
    doubleFlat = -2,
    flat = -1,
    bemolle = flat,
    none = 0,
    natural = none,
    sharp = 1,
    desis = sharp,
    doubleSharp = 2,

    /// <summary>The note takes what the key signature gives its letter.</summary>
    followKeySignature = int.MaxValue,
}
