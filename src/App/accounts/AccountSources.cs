using Corvane2018.BGM;
using Corvane2018.MasterData;
using Corvane2018.Sequence;

/// <summary>Answers what other rooms ask about the child who plays and about the stages. Before a child is chosen there is music all the same.</summary>
public static class AccountSources
{
    private static UserInfo? Child => Account.Instance.User;

    public static void Provide()
    {
        // The first use of the databases asks from a worker thread, which must not be the one that makes the stages.
        var stages = Config.Instance;
        ResultSources.Stage = (category, grade, stage) => stages.IsLoaded ? StageMaster.GetStageInfo(category, grade, stage) : null;
        ResultSources.Results = () => CurrentUser.Info.IResult;
        SelectedUser.CurrentUserId = () => Child?.UserId ?? "";
        MusicChoices.Menu = () => Child?.GetMenuBgmData() ?? new();
        MusicChoices.Playable = () => Child?.CreateCanPlayBgmList() ?? [];
        MusicChoices.Operas = () => Child?.AllOperaDataArr ?? [];
        MusicChoices.Repeats = () => Child?.IsAudioPlayerBgmRepeat() ?? false;
        MusicChoices.SaveRepeats = isRepeat => Child?.SetIsAudioPlayerBgmRepeat(isRepeat);
    }
}
