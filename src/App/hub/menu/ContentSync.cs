using Engine;
using Tavik.Renewal;

namespace Corvane2018.MainMenu;

/// <summary>
/// What the main menu asks of the server while the child already plays: the index of the stories, changes of the child's
/// courses, and the opera whose story comes next. Each step has its time; one that fails is asked for again another day.
/// </summary>
public static class ContentSync
{
    private static readonly TimeSpan Short = TimeSpan.FromSeconds(15), Long = TimeSpan.FromMinutes(2);

    public static Task Run(UserInfo child) => CommunicationDialogManager.Quietly(async () =>
    {
        await Step("the index of the stories", Short, OperaAssetBundle.DownloadIdxFile);
        await Step("the child's progress", Short, child.PatchProgress);
        await Refresh(child);
        if (child.CurrentOperaId != "" && !AssetBundleLoader.Instance.IsExists(OperaAssetBundle.GetOperaName(child.CurrentOperaId)))
        {
            await Step("the next opera", Long, () => OperaAssetBundle.Download(child.CurrentOperaId));
            await Refresh(child);
        }
    });

    private static async Task Refresh(UserInfo child)
    {
        await Account.Instance.Load();
        child.UpdateOperaInfo();
    }

    private static async Task Step(string what, TimeSpan patience, Func<Task> work)
    {
        try
        {
            await work().WaitAsync(patience);
        }
        catch (Exception failure)
        {
            Log.Error($"{what} could not be fetched", failure);
        }
    }
}
