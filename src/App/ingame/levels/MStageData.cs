namespace bresvaldiLib;

/// <summary>One stage of a game: its levels in the order in which they are played.</summary>
public class MStageData<T>
    where T : MLevelData
{
    public IReadOnlyList<T> levels { get; init; } = [];
}
