using System.Globalization;

/// <summary>The children's animals. Each is drawn round ("avatar"), for a seat ("bust") and whole, on a stage ("cast").</summary>
public static class Animals
{
    private static readonly string[] Names = ["fox", "bear", "rabbit", "cat", "owl", "frog", "panda", "penguin", "lion", "elephant"];

    /// <summary>The picture of a child's animal, by the code that the account keeps ("01" is the first). An unknown code has the first one.</summary>
    public static string Picture(string folder, string avatar)
    {
        var number = int.TryParse(avatar, CultureInfo.InvariantCulture, out var code) && code >= 1 && code <= Names.Length ? code : 1;
        return $"{folder}/{number:00}-{Names[number - 1]}";
    }
}
