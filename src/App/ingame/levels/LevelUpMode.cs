namespace bresvaldiLib;

/// <summary>Which level follows.</summary>
public enum LevelUpMode
{
    /// <summary>The next one of the stage; the last one stays.</summary>
    standard,

    /// <summary>After the last one the first one again.</summary>
    circle,

    /// <summary>The one that the game names.</summary>
    custom,
}
