/// <summary>A row of the collection.</summary>
public sealed class CollectionTable
{
    public int Id { get; set; }

    /// <summary>The name of the game.</summary>
    public string Category { get; set; } = "";

    public int Stage { get; set; }
}
