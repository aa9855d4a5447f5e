using System.Globalization;
using Corvane2018.Lib;
using Engine;
using Tavik.API.APIClient;

/// <summary>
/// Keeps the two codes of the device itself, which never go to a log, and brings messages from outside the app to its screens.
/// A desktop sends none so far; the debug tools do.
/// </summary>
public sealed class QuenteralNative : SingletonNodebehaviour<QuenteralNative>
{
    private const string ParentCode = "ParentCode";
    private const string MoveCode = "MoveCode";

    /// <summary>The answer to a version check: 0 when app and contents fit.</summary>
    public Action<int>? OnCheckVersionReceive { get; set; }

    public Action? OnReceiveStageUpdateInit { get; set; }

    public Action<string>? OnReceiveStageUpdate { get; set; }

    public Action? OnReceiveStageUpdateEnd { get; set; }

    public Action<string>? OnReceive { get; set; }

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

    /// <summary>App and contents come together here, so they always fit; the answer arrives within the call.</summary>
    public static void CheckVersion(string os_type, string vessa_ver, string native_ver) => Instance.ResultQuenteralCheckVersion("0");

    public void ResultQuenteralCheckVersion(string ret)
    {
        var result = int.TryParse(ret, NumberStyles.Integer, CultureInfo.InvariantCulture, out var number) ? number : 0;
        Log.Line("ResultQuenteralChechVersion:" + result);
        OnCheckVersionReceive?.Invoke(result);
    }

    public void StageUpdateInitCall()
    {
        Log.Line("NativeCall - StageUpdateInit");
        OnReceiveStageUpdateInit?.Invoke();
    }

    public void ResultQuenteralMethod(string message)
    {
        Log.Line("ResultQuenteralMethod:" + message);
        OnReceive?.Invoke(message);
    }
}
