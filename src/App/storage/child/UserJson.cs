/// <summary>What a child's own file holds, under these names and in this order. All times are unix seconds.</summary>
public sealed class UserJson
{
    public int hanamaruCoin = 6;
    public bool isMuteInGameBgm;
    public SelectBgmSaveData SelectBgmSaveData = new();
    public ProgressJson FirstLooking = new();
    public ProgressJson Reading = new();
    public ProgressJson Rhythm = new();
    public ProgressJson Listening = new();
    public ProgressJson Collection = new();
    public long lastCollectionFstExecUnixTime;
    public long lastCollectionSndExecUnixTime;
    public long lastUseCollectionHanamaruCoin;
    public OperaStampCard OperaStampCard = new();
    public long lastLoginMainMenu;
    public bool isAudioPlayerBgmRepeat;

    /// <summary>The progress of the course that a game belongs to; both hands of sight-reading share one.</summary>
    public ProgressJson GetProgress(InGameCategoryInfo code) => code._inGameCategory == InGameCategory.Collection
        ? Collection
        : (InGameStudyCategory)code._inGameFstSubCategory switch
        {
            InGameStudyCategory.Reading => Reading,
            InGameStudyCategory.FirstLooking_R or InGameStudyCategory.FirstLooking_L => FirstLooking,
            InGameStudyCategory.Rhythm => Rhythm,
            InGameStudyCategory.Listening => Listening,
            _ => throw new ArgumentException("定義されていない項目:" + code),
        };
}
