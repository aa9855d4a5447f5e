/*
 * Tells how a note is written; Natural is the default value.
 */
namespace InGame.corvane2018;

public enum Accidental
{
    Natural,
    Sharp,
    Flat,
    DoubleSharp,
}
