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
    public Signal<int> OnCheckVersionReceive { get; } = new();

    public Signal OnReceiveStageUpdateInit { get; } = new();

    public Signal<string> OnReceiveStageUpdate { get; } = new();

    public Signal OnReceiveStageUpdateEnd { get; } = new();

    public Signal<string> OnReceive { get; } = new();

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
        OnCheckVersionReceive.Raise(result);
    }

    public void StageUpdateInitCall()
    {
        Log.Line("NativeCall - StageUpdateInit");
        OnReceiveStageUpdateInit.Raise();
    }

    public void ResultQuenteralMethod(string message)
    {
        Log.Line("ResultQuenteralMethod:" + message);
        OnReceive.Raise(message);
    }
}
