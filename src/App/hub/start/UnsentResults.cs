using Engine;

namespace Corvane2018.StartMenu;

/// <summary>Sends what the children have played while no server was there, behind whatever the family does meanwhile.</summary>
public static class UnsentResults
{
    private const int MAX_SEND_CNT = 100;

    private static Task _sending = Task.CompletedTask;

    static UnsentResults() => Game.Ended += () => _sending = Task.CompletedTask;

    /// <summary>Request by request, and never twice at a time. What one of them could not bring stays unsent until the next start.</summary>
    public static Task SendAll(IReadOnlyList<AccAccountUser> children) => _sending.IsCompleted ? _sending = Worker.ToItsEnd(() => Send(children)) : _sending;

    private static async Task Send(IReadOnlyList<AccAccountUser> children)
    {
        foreach (var child in children)
        {
            foreach (var rows in Read(child.user_id).Chunk(MAX_SEND_CNT))
            {
                if (!StartMenuPresenter.IsCanNetwork())
                    return;
                await Send(child.user_id, rows);
            }
        }
    }

    private static UsrInGameResult[] Read(string child)
    {
        using var database = Open(child);
        return [.. database.GetList<SQLiteQuery.UsrInGameResult>().Where(row => row.isSended != 1)];
    }

    private static async Task Send(string child, UsrInGameResult[] rows)
    {
        try
        {
            await ApiResult.Send(new()
            {
                parent_code = QuenteralNative.GetParentCode(),
                user_code = child,
                score_datas = [.. rows.Select(row => new ApiUserScoreParam(row))],
            });
        }
        catch (Exception failure)
        {
            Log.Error($"{rows.Length} results have to wait for another start", failure);
            return;
        }

        using var database = Open(child);
        database.SendSuccess([.. rows.Select(row => row.finishedAt)]);
        Log.Line($"Send Success : {rows.Length}");
    }

    private static UserSQLiteDataService Open(string child) => new(Path.Combine(Defines.BACKUP_NAME, child), Defines.USER_DB);
}
