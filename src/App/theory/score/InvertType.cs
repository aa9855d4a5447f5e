namespace QuenteralMusicalScore;

/// <summary>How many notes of a triad were raised an octave.</summary>
public enum InvertType
{
    zero,
    one,
    two,
}
