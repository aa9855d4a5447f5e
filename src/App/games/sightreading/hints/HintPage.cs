using Engine;
using InGame.corvane2018;
using Key = InGame.corvane2018.Key;

namespace InGame.corvane2019.FirstLooking;

/// <summary>A page that explains a game: a few words, and above them a drawing, or notes and keys as the games show them.</summary>
public sealed class HintPage : TableAsset
{
    public string Title { get; init; } = "ひきかた";

    public string Text { get; init; } = "";

    /// <summary>The path of a drawing, where notes and keys would not do.</summary>
    public string? Picture { get; init; }

    public Clef Clef { get; init; }

    public Key Key { get; init; }

    /// <summary>How black keys are written.</summary>
    public Accidental Sign { get; init; } = Accidental.Sharp;

    /// <summary>What stands on the staff, from left to right; a chord has several keys.</summary>
    public List<List<Pitch>> Notes { get; init; } = [];

    public List<string> Fingers { get; init; } = [];

    /// <summary>Keys that were played already, as the staff would show them.</summary>
    public List<Pitch> Played { get; init; } = [];

    /// <summary>The note to look at, by its number from 0.</summary>
    public int Now { get; init; }

    /// <summary>The lowest and the highest key of the piano.</summary>
    public List<Pitch> Keys { get; init; } = [];

    /// <summary>The keys to press, in yellow.</summary>
    public List<Pitch> Lit { get; init; } = [];

    /// <summary>A hand lies on the keys.</summary>
    public bool HasHand { get; init; }
}
