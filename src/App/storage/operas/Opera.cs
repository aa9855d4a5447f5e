namespace Corvane2018;

/// <summary>What the screens need to know of all operas: whether they may be opened, and how their pictures are called in the atlas.</summary>
public static class Opera
{
    public const string Icons = "operaicons";

    /// <summary>The operas' content is complete. Without it no story opens, and nothing leads to one.</summary>
    public static bool isCanPressOpera { get; set; } = true;

    public static string GetOperaSpriteName(string operaId) => operaId;

    /// <summary>For an opera of which no story is open yet.</summary>
    public static string GetOperaSilhouetteSpriteName(string operaId) => operaId + "_s";

    /// <summary>Where there is no opera.</summary>
    public static string GetOperaEmptySilhouetteSpriteName() => "opera_s";
}
