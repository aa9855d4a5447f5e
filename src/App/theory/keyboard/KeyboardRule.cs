using Engine;

namespace InGame.corvane2018;

/// <summary>What a keyboard must know of the play. The in-game frame fills it in.</summary>
public static class KeyboardRule
{
    static KeyboardRule() => Game.Ended += () => AllKeysAnswer = No;

    /// <summary>In the highest grade and at the highest level every key in sight answers, not only those of the question.</summary>
    public static Func<bool> AllKeysAnswer { get; set; } = No;

    private static bool No() => false;
}
