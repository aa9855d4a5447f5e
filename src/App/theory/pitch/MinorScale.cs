/*
 * Tells three forms of the minor scale apart; Harmonic, being first, is the default value.
 */
namespace InGame.corvane2018;

public enum MinorScale
{
    Harmonic,
    Melodic,
    Natural,
}
