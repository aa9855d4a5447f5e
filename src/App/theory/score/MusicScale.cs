namespace QuenteralMusicalScore;

/// <summary>The seven letters, each as its semitones above C.</summary>
public enum MusicScale
{
    C = 0,
    D = 2,
    E = 4,
    F = 5,
    G = 7,
    A = 9,
    B = 11,
}
