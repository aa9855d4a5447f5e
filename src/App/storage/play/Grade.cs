namespace InGame.corvane2019;

/// <summary>The grade of a study course.</summary>
public enum Grade
{
    G1 = 1,
    G2 = 2,
    G3 = 3,
}
