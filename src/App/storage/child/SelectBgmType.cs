/// <summary>Where the main menu's music comes from.</summary>
public enum SelectBgmType
{
    RANDOM = -1,
    DEFAULT = 0,
    HITSOUND = 1,
    STORY = 2,
}
