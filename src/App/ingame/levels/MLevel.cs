namespace bresvaldiLib;

/// <summary>The steps of a game that rises by its own rules.</summary>
public enum MLevel
{
    A1 = 0,
    A2 = 1,
    A3 = 2,
    B1 = 10,
    B2 = 11,
    G1 = 60,
    G2 = 61,
}
