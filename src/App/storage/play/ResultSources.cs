using Corvane2018.InGame;

/// <summary>What a result asks of the rooms above: the rules of its stage and the selected child's stored results. They fill this in.</summary>
public static class ResultSources
{
    /// <summary>The stage of a game by grade and number, or none.</summary>
    public static Func<Category, int, int, StageInfo?> Stage { get; set; } = (_, _, _) => null;

    public static Func<IResultDataService> Results { get; set; } = () => throw new InvalidOperationException("no child is selected");
}
