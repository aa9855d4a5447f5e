using Engine;

/// <summary>Where a game of stages and levels finds its title and its usual buttons.</summary>
public sealed class DefaultCanvasController : Behaviour
{
    public CorrectImageManager? correctImageManager { get; init; }

    public Label? title { get; init; }

    public Button? check { get; init; }

    public Button? back { get; init; }

    public Button? hint { get; init; }
}
