using System.Diagnostics;

namespace Engine;

/// <summary>What the app asks of the machine it runs on.</summary>
public static class Device
{
    /// <summary>Set by the option --debug: the app's own debug switch, never the compiler's.</summary>
    public static bool IsDebug { get; set; }

    /// <summary>Opens a page in the family's browser. Tests put their own list here.</summary>
    public static Action<Uri> OpenPage { get; set; } = page => Process.Start(new ProcessStartInfo(page.AbsoluteUri) { UseShellExecute = true });

    /// <summary>Only web pages are opened; anything else is a line in the log.</summary>
    public static void OpenWebPage(string address)
    {
        if (!Uri.TryCreate(address, UriKind.Absolute, out var page) || page.Scheme is not ("http" or "https"))
        {
            Log.Error("not a web page: " + address);
            return;
        }

        try
        {
            OpenPage(page);
        }
        catch (Exception failure)
        {
            Log.Error("no browser could be opened", failure);
        }
    }
}
