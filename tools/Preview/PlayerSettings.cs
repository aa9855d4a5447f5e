namespace Preview;

/// <summary>What a play without a window needs to know. Two plays with the same settings and steps are the same to the pixel.</summary>
public sealed record PlayerSettings
{
    public DateTime Date { get; init; } = new(2019, 4, 15, 16, 0, 0);

    public int Seed { get; init; } = 1;

    /// <summary>Where the app keeps its data; none: a new, empty folder that goes with the player.</summary>
    public string? Data { get; init; }

    public int Width { get; init; } = 1280;

    public int Height { get; init; } = 720;

    public bool Debug { get; init; }
}
