using System.Globalization;
using Engine;

/// <summary>The ten animals of the theatre by their codes, from "01" on. A child sees its own one everywhere.</summary>
public static class Avatars
{
    /// <summary>No animal was chosen yet.</summary>
    public const string None = "00";

    public static int Count => Resources.LoadAll<Picture>("avatar").Count;

    /// <summary>0 for what is no number.</summary>
    public static int NumberOf(string code) => int.TryParse(code, CultureInfo.InvariantCulture, out var number) ? number : 0;

    public static string CodeOf(int number) => number.ToString("00", CultureInfo.InvariantCulture);

    /// <summary>In a round frame.</summary>
    public static Picture? Round(string code) => Of("avatar", code);

    /// <summary>Head and shoulders, for a seat.</summary>
    public static Picture? Bust(string code) => Of("bust", code);

    /// <summary>From head to foot, for a stage.</summary>
    public static Picture? Whole(string code) => Of("cast", code);

    /// <summary>For an animal that only a later version knows, the first one stands in.</summary>
    private static Picture? Of(string folder, string code)
    {
        var animals = Resources.LoadAll<Picture>(folder);
        return code == None ? null : animals.ElementAtOrDefault(NumberOf(code) - 1) ?? animals.FirstOrDefault();
    }
}
