namespace QuenteralMusicalScore;

/// <summary>One chord of a progression: the scale degree of its root, counted from 0, and its inversion.</summary>
public sealed class Chord(int chordNumber, InvertType invert = InvertType.zero)
{
    public int chordNumber { get; set; } = chordNumber;

    public InvertType invert { get; set; } = invert;
}
