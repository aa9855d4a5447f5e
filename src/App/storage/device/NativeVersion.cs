using System.Globalization;

/// <summary>The installed app's version as one growing number: 1.2.3 is 10203.</summary>
public static class NativeVersion
{
    public static string GetVersionCode()
    {
        var version = typeof(NativeVersion).Assembly.GetName().Version!;
        return (version.Major * 10000 + version.Minor * 100 + version.Build).ToString(CultureInfo.InvariantCulture);
    }
}
