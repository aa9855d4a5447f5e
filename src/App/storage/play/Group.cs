namespace Corvane2018.InGame;

/// <summary>The courses, and the collection as one more.</summary>
public enum Group
{
    Reading,
    FirstLooking,
    Rhythm,
    Listening,
    Collection,
}
