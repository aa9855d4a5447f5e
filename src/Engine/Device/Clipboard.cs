namespace Engine;

/// <summary>What was copied. The window puts the system's own clipboard here; without one it is a piece of memory.</summary>
public static class Clipboard
{
    private static string _text = "";

    public static Func<string> Read { get; set; } = () => _text;

    public static Action<string> Write { get; set; } = text => _text = text;
}
