/*
 * Runs the app seven times as a child process under dotnet and prints the median and the longest
 * wait. Start reads the child's standard error line by line until one matches Seconds, takes the
 * number in it and kills the child. The time is thus the app's own report, and what dotnet needs
 * before the app's clock starts is in it only if the app counts it.
 */
using System.Diagnostics;
using System.Text.RegularExpressions;
using Corvane2018;

namespace Bench;

/// <summary>Starts the real app and reads from its log how soon its first picture was there.</summary>
internal static partial class FirstPicture
{
    public static void Measure()
    {
        // Sorted, so the fourth of seven is the median and the last the longest.
        var times = Enumerable.Range(0, 7).Select(_ => Start()).Order().ToArray();
        Console.WriteLine($"from the start of the app to its first picture: {times[3]:0.00} s median, {times[^1]:0.00} s at most");
    }

    private static double Start()
    {
        var start = new ProcessStartInfo("dotnet") { ArgumentList = { typeof(AppStart).Assembly.Location }, RedirectStandardError = true, RedirectStandardOutput = true };
        // nothing of the family's own is touched
        foreach (var folder in new[] { "XDG_DATA_HOME", "XDG_CACHE_HOME" })
            start.Environment[folder] = Directory.CreateTempSubdirectory("bench").FullName;
        if (!KeyToSound.HasDisplay)
            start.Environment["SDL_VIDEO_DRIVER"] = "dummy";
        using var app = Process.Start(start)!;
        try
        {
            while (app.StandardError.ReadLine() is { } line)
            {
                if (Seconds().Match(line) is { Success: true } found)
                    return double.Parse(found.Groups[1].Value);
            }

            // Reached when the app closes its error stream without having named a time.
            return double.NaN;
        }
        finally
        {
            app.Kill();
        }
    }

    [GeneratedRegex("first picture after ([0-9.]+) s")]
    private static partial Regex Seconds();
}
