/// <summary>
/// What the latest play has earned, until the child's own file holds it: the values that stand there afterwards, so that
/// booking them twice changes nothing. What lies in the database itself, the day's stamp and an opened story, is only named.
/// </summary>
public sealed class UsrEarnings
{
    /// <summary>The course that was played, by its code.</summary>
    public int inGameCategory { get; set; }

    public int fstSubCategory { get; set; }

    public int sndSubCategory { get; set; }

    /// <summary>Where the course goes on.</summary>
    public int grade { get; set; }

    public int stage { get; set; }

    public long lastUpdatedAt { get; set; }

    public int hanamaruCoin { get; set; }

    public int stampCnt { get; set; }

    public long lastCollectionFstExecUnixTime { get; set; }

    public long lastCollectionSndExecUnixTime { get; set; }

    public bool isStageUp { get; set; }

    /// <summary>The day's stamp came with this play.</summary>
    public bool isStamped { get; set; }

    /// <summary>The stamp filled the card and opened a story.</summary>
    public bool isOperaOpened { get; set; }
}
