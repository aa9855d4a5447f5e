using Engine;
using Tavik.API;
using Tavik.Renewal;

/// <summary>The downloaded content of the operas: how its files are called, and how they come to the device.</summary>
public static class OperaAssetBundle
{
    private const string Extension = ".ab", StoryInfo = "operastories" + Extension, Icons = "operaicons" + Extension;

    /// <summary>One opera after the other.</summary>
    private static readonly SemaphoreSlim Turn = new(1, 1);

    /// <summary>The bundle with an opera's picture, songs and stories.</summary>
    public static string GetOperaName(string operaId) => $"p_{operaId}{Extension}";

    /// <summary>The bundle whose text "operastories" lists the stories of all operas.</summary>
    public static string GetStoryInfoAssetBundleName() => StoryInfo;

    /// <summary>A song out of a bundle; nothing when either is not there.</summary>
    public static async Task<Clip?> Load(string abName, string audioName) =>
        AssetBundleLoader.Instance.GetAssetBundle(abName) is { } bundle ? await bundle.Load<Clip>(audioName) : null;

    public static string GetStoryAssetBundleName(int storyIndex) => $"st{storyIndex:D2}";

    /// <summary>Fetches what all operas share: the catalogue, the list of bundles, the icons and the list of stories.</summary>
    public static Task DownloadIdxFile() => Worker.ToItsEnd(async () =>
    {
        var operas = await Opera.All();
        // who has read everything downloads no opera, and would not hear of a new one
        Keep(operas);
        var offer = await OfferFor(operas);
        if (!string.IsNullOrEmpty(offer?.ContentIdxURL))
            await Shown(() => BundleArchive.Fetch(offer.ContentIdxURL, "idx.zip", AssetBundleLoader.MANIFEST_NAME, Icons, StoryInfo));
    });

    /// <summary>Fetches the catalogue and one opera. Never fails: what could not be fetched today is asked for again another day.</summary>
    public static Task Download(string code) => Worker.ToItsEnd(async () =>
    {
        await Turn.WaitAsync();
        try
        {
            var operas = await Opera.All();
            Keep(operas);
            var address = (await OfferFor(operas))?.CodeContents?.Find(content => content.Code == code)?.ContentURLPurchase;
            if (!string.IsNullOrEmpty(address))
                await Shown(() => BundleArchive.Fetch(address, $"p_{code}.zip", GetOperaName(code)));
        }
        catch (Exception failure)
        {
            Log.Error("an opera cannot be downloaded", failure);
        }
        finally
        {
            Turn.Release();
        }
    });

    private static Task<OperaDownloadInfoList?> OfferFor(Opera[] operas) => OperaDownloadInfoList.Get([.. operas.Select(opera => opera.Code ?? "")]);

    /// <summary>The new catalogue takes the place of the old one, or the old one stays whole.</summary>
    private static void Keep(Opera[] operas)
    {
        using var database = new SQLiteDataService(Defines.BACKUP_NAME, Defines.PURCHASE_DB);
        database.AllOrNothing(() =>
        {
            database.Execute($"DELETE FROM {nameof(MstOpera)}");
            foreach (var opera in operas)
            {
                database.Insert(new MstOpera(
                    opera.ID,
                    opera.Code ?? "",
                    opera.BaseName ?? "",
                    opera.Title ?? "",
                    opera.Summary ?? "",
                    "tex",
                    "hitsnd",
                    opera.SortKey,
                    opera.NumOfFreeStories,
                    opera.NumOfStories,
                    opera.SoundTitle ?? "",
                    opera.MainSoundTitle1 ?? "",
                    opera.MainSoundTitle2 ?? ""));
            }
        });
    }

    private static async Task Shown(Func<Task> download)
    {
        if (CommunicationDialogManager.IsQuiet)
        {
            await download();
            return;
        }

        CommunicationDialogManager.Instance.Display();
        try
        {
            await download();
        }
        finally
        {
            CommunicationDialogManager.Instance.Hide();
        }
    }
}
