/*
 * Converts between a game's fine steps and the three score levels.
 */
using InGame.corvane2019;

namespace bresvaldiLib;

public static class MLevelExtend
{
    /// <summary>
    /// Goes by number: A3 is 2 and gives A, B2 is 11 and gives B.
    /// </summary>
    public static ScoreLevel ToScoreLevel(this MLevel level) => (int)level switch
    {
        < 10 => ScoreLevel.A,
        < 20 => ScoreLevel.B,
        _ => ScoreLevel.G,
    };

    /// <summary>
    /// Gives a band's first step, so A3 sent there and back returns as A1.
    /// </summary>
    public static MLevel ToMLevelFromScoreLevel(this ScoreLevel level) => level switch
    {
        ScoreLevel.A => MLevel.A1,
        ScoreLevel.B => MLevel.B1,
        ScoreLevel.G => MLevel.G1,
        _ => throw new ArgumentException($"{level}は未設定です。"),
    };
}
