namespace bresvaldiLib;

/// <summary>What a game asks at one level. Each game adds its own settings.</summary>
public class MLevelData
{
    public MLevel level { get; init; }
}
