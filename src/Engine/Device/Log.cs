namespace Engine;

/// <summary>The diagnostic log: plain lines, no levels but the word that a mistake begins with. Never a code, password or token.</summary>
public static class Log
{
    /// <summary>Where the lines go. Tests and tools put their own list here.</summary>
    public static Action<string> Sink { get; set; } = Console.Error.WriteLine;

    public static void Line(string text) => Sink(text);

    public static void Error(string text) => Sink("error: " + text);

    public static void Error(string text, Exception cause) => Sink($"error: {text}: {cause.GetType().Name}: {cause.Message}");
}
