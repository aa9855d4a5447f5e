namespace Engine;

/// <summary>What an app says of its window.</summary>
public sealed record WindowSettings(string Title)
{
    /// <summary>The path of a picture among the resources.</summary>
    public string Icon { get; init; } = "";

    public bool FullScreen { get; init; }

    public DrawingBy Drawing { get; init; } = DrawingBy.WhatIsThere;
}

public enum DrawingBy
{
    /// <summary>OpenGL where there is a real GPU, else memory.</summary>
    WhatIsThere,
    OpenGl,
    Memory,
}
