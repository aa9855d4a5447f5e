using System.Globalization;

/// <summary>The version of the installed app.</summary>
public static class NativeVersion
{
    /// <summary>As people read it: "1.2.3".</summary>
    public static string GetVersionName() => typeof(NativeVersion).Assembly.GetName().Version!.ToString(3);

    /// <summary>As one growing number: 1.2.3 is 10203.</summary>
    public static string GetVersionCode()
    {
        var version = typeof(NativeVersion).Assembly.GetName().Version!;
        return (version.Major * 10000 + version.Minor * 100 + version.Build).ToString(CultureInfo.InvariantCulture);
    }
}
