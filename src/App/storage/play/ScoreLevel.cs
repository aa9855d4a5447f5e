namespace InGame.corvane2019;

/// <summary>How hard the questions are that the score of a running play has earned.</summary>
public enum ScoreLevel
{
    A,
    B,
    G,
}
