using Engine;

namespace InGame.corvane2019;

/// <summary>The points of one play and the level that they have reached. It is there whether or not a game shows its score.</summary>
public sealed class Score
{
    /// <summary>A threshold that no score reaches. A negative one does the same.</summary>
    public const int Never = int.MaxValue;

    public int Bmin { get; set; } = Never;

    public int Gmin { get; set; } = Never;

    /// <summary>Holds in place of the level that the points have earned.</summary>
    public ScoreLevel? FixedLevel { get; set; }

    /// <summary>The whole sum. It may fall below 0.</summary>
    public int Value
    {
        get;
        set
        {
            field = value;
            Changed.Raise();
        }
    }

    /// <summary>The sum as a child sees it.</summary>
    public int Shown => Math.Max(0, Value);

    /// <summary>G comes first: a stage may have no room for B.</summary>
    public ScoreLevel Level => FixedLevel ?? (Reaches(Gmin) ? ScoreLevel.G : Reaches(Bmin) ? ScoreLevel.B : ScoreLevel.A);

    /// <summary>The level in whose colour the points are written.</summary>
    public ScoreLevel ShownLevel { get; private set; }

    /// <summary>From now on the colour stays, whatever the level does.</summary>
    public bool KeepsColor { get; set; }

    public Signal Changed { get; } = new();

    public Signal Recolored { get; } = new();

    public bool Is(ScoreLevel level) => Level == level;

    /// <summary>For whoever has moved a threshold or fixed the level.</summary>
    public void UpdateTextColor()
    {
        if (KeepsColor || ShownLevel == Level)
            return;
        ShownLevel = Level;
        Recolored.Raise();
    }

    private bool Reaches(int threshold) => threshold >= 0 && Value >= threshold;
}
