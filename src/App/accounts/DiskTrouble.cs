using System.Net;
using SQLite;
using Tavik.API.APIClient;

/// <summary>What the family reads when this device keeps nothing more: its disk is full, or closed to the app.</summary>
public static class DiskTrouble
{
    public const string Title = "[保存:ほぞん]できません";

    public const string Detail =
        "この パソコンに [空:あ]きが ないか、 [書:か]きこむ ことが できません。 おうちの [方:かた]へ： アプリを とじずに、 いらない ファイルを [消:け]して ください。 そうすれば、 ぜんぶ のこります。";

    /// <summary>The app's own server stands on the same disk.</summary>
    public static bool Is(Exception trouble) =>
        trouble is IOException or UnauthorizedAccessException or SQLiteException
        || (trouble is HttpRequestException { StatusCode: HttpStatusCode.InsufficientStorage } && Web.IsBuiltIn(Server.Instance.EndPoint));

    /// <summary>For what the app cannot do without: each reading is followed by another try.</summary>
    public static async Task Insist(Action work)
    {
        while (!await Tell(() =>
        {
            work();
            return Task.CompletedTask;
        }))
        {
        }
    }

    /// <summary>Does what shall stay on this device. Where that fails the family has read why when this ends with false.</summary>
    public static async Task<bool> Tell(Func<Task> work)
    {
        try
        {
            await work();
            return true;
        }
        catch (Exception trouble) when (Is(trouble))
        {
            Engine.Log.Error("this device keeps nothing more", trouble);
            var hasRead = new TaskCompletionSource();
            DialogManager.CreateDialogSimple().SetTitle(Title).SetDetail(Detail).onFinishEvent.Add(() => hasRead.TrySetResult());
            await hasRead.Task;
            return false;
        }
    }
}
