using System.Text.RegularExpressions;

namespace Engine;

/// <summary>The diagnostic log: plain lines, no levels but the word that a mistake begins with. Never a code, password or token.</summary>
public static class Log
{
    /// <summary>Where the lines go. Tests and tools put their own list here.</summary>
    public static Action<string> Sink { get; set; } = Console.Error.WriteLine;

    public static void Line(string text) => Sink(WithoutFolders(WithoutFolders(text, Folders.Data), Folders.Databases));

    public static void Error(string text) => Line("error: " + text);

    public static void Error(string text, Exception cause) => Error($"{text}: {cause.GetType().Name}: {cause.Message}");

    /// <summary>The children's folders are named by their codes, and messages of the system carry paths: only a file's own name stays.</summary>
    private static string WithoutFolders(string text, string root) => !text.Contains(root, StringComparison.Ordinal)
        ? text
        : Regex.Replace(text, Regex.Escape(root) + @"[\\/]([^\\/'""\s]*[\\/])*([^\\/'""\s]*\.[^\\/'""\s]*)?[^\\/'""\s]*", "…/$2");
}
