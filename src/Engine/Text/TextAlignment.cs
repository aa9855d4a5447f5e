namespace Engine;

/// <summary>How the lines of a text stand among themselves.</summary>
public enum TextAlignment
{
    Left,
    Center,
    Right,
}
