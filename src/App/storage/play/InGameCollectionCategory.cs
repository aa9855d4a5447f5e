/// <summary>
/// Serves as first code, and the games' last codes count up from it.
/// </summary>
public enum InGameCollectionCategory
{
    DefaultType = 2010000,
}
