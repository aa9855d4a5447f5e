using Corvane2018.InGame;

/// <summary>
/// What the right hand has played in sight-reading, while the left hand has not followed: together they are one play.
/// There is one row at most.
/// </summary>
public sealed class UsrRightHand : UsrInGameResult
{
    public UsrRightHand()
    {
    }

    public UsrRightHand(Result result)
        : base(result)
    {
    }
}
