/// <summary>A row of the listening course.</summary>
public sealed class ListeningTable
{
    public int Id { get; set; }

    /// <summary>The name of the game.</summary>
    public string Category { get; set; } = "";

    public int Stage { get; set; }

    public int Grade { get; set; }
}
