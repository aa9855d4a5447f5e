/*
 * ExMedal stores these values plus one, so their order must stay.
 */
namespace Corvane2018.InGame;

public enum Medal
{
    Bronze,
    Silver,
    Gold,
}
