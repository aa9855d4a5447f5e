using Engine;
using Tavik.API.APIClient;

/// <summary>The two codes that the device itself keeps. Neither ever goes to a log.</summary>
public sealed class QuenteralNative
{
    private const string ParentCode = "ParentCode";
    private const string MoveCode = "MoveCode";

    /// <summary>What tells this family from others at the server: made at first use, kept for good.</summary>
    public static string GetParentCode()
    {
        if (!Preferences.Has(ParentCode))
            SaveParentCode(IDGenerator.Generate(12));
        return Preferences.GetString(ParentCode);
    }

    /// <summary>A data move brings the other device's code along. The token belonged to the old one.</summary>
    public static void SaveParentCode(string code)
    {
        Preferences.Set(ParentCode, code);
        Session.Reset();
    }

    public static string GetMoveCode() => Preferences.GetString(MoveCode);

    public static void SaveMoveCode(string code) => Preferences.Set(MoveCode, code);

    public static void DeleteMoveCode() => Preferences.Delete(MoveCode);

    /// <summary>While the children's data is on its way to another device, nobody plays on this one.</summary>
    public static bool IsLock() => Preferences.Has(MoveCode);
}
