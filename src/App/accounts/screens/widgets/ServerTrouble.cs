using System.Text.Json;

namespace Tavik.Renewal;

/// <summary>What a parent reads when the server does not answer as it should. Nothing that was written is lost by it.</summary>
public static class ServerTrouble
{
    private const string NoConnection = Defines.TXT_NETWORK_ERROR;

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
            catch (Exception trouble) when (trouble is HttpRequestException or JsonException)
            {
                if (!await TriesAgain())
                    return null;
            }
        }
    }

    /// <summary>Does what the parent asked for; when it fails, says so and that it can be done again.</summary>
    public static async Task<bool> Do(Func<Task> work)
    {
        try
        {
            await work();
            return true;
        }
        catch (Exception trouble) when (trouble is HttpRequestException or JsonException)
        {
            DialogManager.CreateDialogSimple().SetTitle(LocalizationText.Get(NoConnection)).SetDetail("まだ [保存:ほぞん]できて いません。 [書:か]いた ことは そのままです。 もう いちど ボタンを おして ください。");
            return false;
        }
    }

    private static Task<bool> TriesAgain()
    {
        var answer = new TaskCompletionSource<bool>();
        DialogManager.Instance.ClearCache((int)DialogsTableAsset.DIALOG.YESNO);
        var dialog = DialogManager.CreateDialogYesNo()
            .SetTitle(LocalizationText.Get(NoConnection))
            .SetDetail("サーバーから へんじが ありません。 もう いちど ためしますか？")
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
