using System.Net;
using System.Text.Json;

namespace Tavik.Renewal;

/// <summary>What a parent reads when the server does not answer as it should. Nothing that was written is lost by it.</summary>
public static class ServerTrouble
{
    /// <summary>Asks until there is an answer. Nothing when the parent would rather go back.</summary>
    public static async Task<T?> Ask<T>(Func<Task<T>> question)
        where T : class
    {
        while (true)
        {
            try
            {
                return await question();
            }
            catch (Exception trouble) when (Is(trouble))
            {
                if (!await TriesAgain(trouble))
                    return null;
            }
        }
    }

    /// <summary>Does what the parent asked for; when it fails, says why and what helps. Afterwards it can be done again.</summary>
    public static async Task<bool> Do(Func<Task> work)
    {
        try
        {
            return await DiskTrouble.Tell(work);
        }
        catch (Exception trouble) when (Is(trouble))
        {
            var (title, detail) = IsRefusal(trouble)
                ? ("[受:う]け[付:つ]けられません", "サーバーが [受:う]け[取:と]りませんでした。 [書:か]いた ことを たしかめて、 もう いちど ボタンを おして ください。")
                : (LocalizationText.Get(Defines.TXT_NETWORK_ERROR), "まだ [保存:ほぞん]できて いません。 [書:か]いた ことは そのままです。 もう いちど ボタンを おして ください。");
            DialogManager.CreateDialogSimple().SetTitle(title).SetDetail(detail);
            return false;
        }
    }

    private static bool Is(Exception trouble) => trouble is HttpRequestException or JsonException || DiskTrouble.Is(trouble);

    /// <summary>The server has read the record and does not want it: the same once more would not help.</summary>
    private static bool IsRefusal(Exception trouble) =>
        trouble is HttpRequestException { StatusCode: >= HttpStatusCode.BadRequest and < HttpStatusCode.InternalServerError and not HttpStatusCode.Unauthorized };

    private static Task<bool> TriesAgain(Exception trouble)
    {
        var answer = new TaskCompletionSource<bool>();
        DialogManager.Instance.ClearCache((int)DialogsTableAsset.DIALOG.YESNO);
        var dialog = DialogManager.CreateDialogYesNo()
            .SetTitle(DiskTrouble.Is(trouble) ? DiskTrouble.Title : LocalizationText.Get(Defines.TXT_NETWORK_ERROR))
            .SetDetail(DiskTrouble.Is(trouble) ? DiskTrouble.Detail : "サーバーから へんじが ありません。 もう いちど ためしますか？")
            .SetYesText("ためす")
            .SetNoText("もどる");
        dialog.YesButton.Clicked.Add(() => Close(true));
        dialog.NoButton.Clicked.Add(() => Close(false));
        return answer.Task;

        void Close(bool again)
        {
            dialog.onFinishEvent.Add(() => answer.TrySetResult(again));
            dialog.OnClose();
        }
    }
}
