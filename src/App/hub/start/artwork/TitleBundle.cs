using System.Globalization;
using Engine;
using Tavik.API.APIClient;

namespace Corvane2018.StartMenu;

/// <summary>The month's artwork: from the host of such artwork when it has some, else what was fetched from there before, else the app's own.</summary>
public static class TitleBundle
{
    /// <summary>What was stored under another version is fetched anew.</summary>
    private const string Version = "00ebb6971ccf6c8cbf5fae90ac750ded";

    private static readonly TimeSpan Patience = TimeSpan.FromSeconds(3);

    private static Task<string?>? _bundle;

    static TitleBundle() => Game.Ended += Forget;

    private static string Stored => Path.Combine(Folders.Cache, $"title-{Version}.ab");

    /// <summary>Never fails, and never takes longer than a family waits. A run asks the host once.</summary>
    public static async Task<Node?> GetArtwork(System.DateTime day)
    {
        if (await (_bundle ??= Fetch()) is { } file && Read(file, MonthOf(day)) is { } fetched)
            return fetched;
        return Own(day)?.Build(Resources.Load<Picture>);
    }

    /// <summary>What the app brings along.</summary>
    public static TitleArtwork? Own(System.DateTime day) => Resources.Load<TitleArtwork>("Title/" + MonthOf(day));

    internal static void Forget() => _bundle = null;

    private static string MonthOf(System.DateTime day) => day.ToString("MMMM", CultureInfo.InvariantCulture);

    /// <summary>The file of the bundle. A download that comes too late is there at the next start.</summary>
    private static async Task<string?> Fetch()
    {
        if (!File.Exists(Stored))
        {
            try
            {
                await Worker.Run(Download).WaitAsync(Patience);
            }
            catch (Exception failure)
            {
                Log.Line("no artwork of the month: " + failure.Message);
            }
        }

        return File.Exists(Stored) ? Stored : Directory.Exists(Folders.Cache) ? Directory.GetFiles(Folders.Cache, "title-*.ab").FirstOrDefault() : null;
    }

    private static async Task<bool> Download()
    {
        var host = Resources.Load<TitleSettings>("Title/Settings")?.ArtworkHost is { Length: > 0 } own ? own : Server.Instance.EndPoint;
        using var patience = new CancellationTokenSource(TimeSpan.FromMinutes(2));
        using var answer = await Web.Client.GetAsync(host + (Device.IsDebug ? "/staging" : "") + "/android/title.ab", patience.Token);
        answer.EnsureSuccessStatusCode();
        SafeFile.Write(Stored, await answer.Content.ReadAsByteArrayAsync(patience.Token));
        return true;
    }

    /// <summary>Pictures that the bundle lacks are the app's own. A broken bundle is fetched anew at the next start.</summary>
    private static Node? Read(string file, string month)
    {
        try
        {
            using var bundle = ResourceSet.FromBundle(file);
            return bundle.Load<TitleArtwork>(month)?.Build(name => bundle.Load<Picture>(name) ?? Resources.Load<Picture>(name));
        }
        catch (Exception broken) when (broken is IOException or InvalidDataException)
        {
            Log.Error("the artwork of the month cannot be read", broken);
            File.Delete(file);
            return null;
        }
    }
}
