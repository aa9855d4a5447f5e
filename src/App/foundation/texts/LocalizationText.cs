using System.Globalization;
using Engine;

/// <summary>Every visible text, by key. Empty until the first source was loaded; each source replaces all of it.</summary>
public static class LocalizationText
{
    private static Dictionary<string, string> allTexts = [];

    static LocalizationText() => Game.Ended += () => allTexts = [];

    /// <summary>The texts of the parental gate; the words of its numbers follow the last one.</summary>
    public enum TEXT
    {
        PARENT_CONTROL_TITLE = 1100,
        PARENT_CONTROL_DETAILE = 1101,
        PARENT_CONTROL_ID_ONE = 1111,
    }

    public static async Task Initialize(ILocalizationLoader loader, string path, string locale) => Set(await loader.Initialize(path, locale));

    /// <summary>Fails, and changes nothing, when a key comes twice.</summary>
    public static void Set(LocalizationEntity[] localization) => allTexts = localization.ToDictionary(text => text.key, text => text.value);

    public static string Get(string key) => Find(key) ?? "";

    /// <summary>The text with the arguments in its places {0}, {1} and so on.</summary>
    public static string Get(string key, params object[] args)
    {
        if (Find(key) is not { } text)
            return "";
        try
        {
            return string.Format(CultureInfo.InvariantCulture, text, args);
        }
        catch (FormatException misfit)
        {
            Log.Error($"text {key} does not fit its {args.Length} arguments", misfit);
            return text;
        }
    }

    private static string? Find(string? key)
    {
        if (key != null && allTexts.TryGetValue(key, out var text))
            return text;
        Log.Line("Not Found LocalizationText Key." + key);
        return null;
    }
}
