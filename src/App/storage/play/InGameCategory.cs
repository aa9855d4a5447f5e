/// <summary>The two families of games, by their stored code.</summary>
public enum InGameCategory
{
    Study = 1000000,
    Collection = 2000000,
}
