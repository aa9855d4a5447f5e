using Engine;

namespace InGame.corvane2018;

/// <summary>What a keyboard must know of the play. The in-game frame fills it in.</summary>
public static class KeyboardRule
{
    private static readonly Func<bool> No = () => false;

    /// <summary>In the highest grade and at the highest level every key in sight answers, not only those of the question.</summary>
    public static Func<bool> AllKeysAnswer
    {
        get;
        set
        {
            field = value;
            Game.Ended += () => field = No;
        }
    } = No;
}
