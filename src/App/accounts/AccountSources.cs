using Corvane2018.BGM;
using Corvane2018.MasterData;
using Corvane2018.Sequence;

/// <summary>Answers what the rooms below ask about the child who plays and about the stages.</summary>
public static class AccountSources
{
    public static void Provide()
    {
        // The first use of the databases asks from a worker thread, which must not be the one that makes the stages.
        var stages = Config.Instance;
        ResultSources.Stage = (category, grade, stage) => stages.IsLoaded ? StageMaster.GetStageInfo(category, grade, stage) : null;
        ResultSources.Results = () => CurrentUser.Info.IResult;
        MusicChoices.Menu = () => CurrentUser.Info.GetMenuBgmData();
        MusicChoices.Playable = () => CurrentUser.Info.CreateCanPlayBgmList();
        MusicChoices.Operas = () => CurrentUser.Info.AllOperaDataArr;
        MusicChoices.Repeats = () => CurrentUser.Info.IsAudioPlayerBgmRepeat();
        MusicChoices.SaveRepeats = isRepeat => CurrentUser.Info.SetIsAudioPlayerBgmRepeat(isRepeat);
        SelectedUser.CurrentUserId = () => Account.Instance.User?.UserId ?? "";
    }
}
