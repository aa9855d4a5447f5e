using Workshop;

namespace Tests.ContentTool;

/// <summary>The app's own stage tables, as their sources say.</summary>
public static class StageTables
{
    /// <param name="change">Gets the name and text of each table and gives what is read in its place.</param>
    public static Dictionary<string, TextTable> Read(Func<string, string, string>? change = null) => Directory
        .GetFiles(Path.Combine(Checkout.Find()!, "content", "stages"), "*.txt")
        .ToDictionary(file => Path.GetFileNameWithoutExtension(file)!, file =>
        {
            var text = File.ReadAllText(file);
            return TextTable.Read(change?.Invoke(Path.GetFileNameWithoutExtension(file), text) ?? text);
        });
}
