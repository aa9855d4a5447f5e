public sealed partial class UserInfo
{
    /// <summary>Every opera of the catalogue, in its order.</summary>
    public IReadOnlyList<OperaData> AllOperaDataArr { get; private set; } = [];

    public IReadOnlyList<OperaData> OperaDataArr => AllOperaDataArr;

    /// <summary>The opera whose next story a full stamp card opens; none when all are open.</summary>
    public OperaData? CurrentOpera { get; private set; }

    /// <summary>
    /// Empty when all stories are open, so callers need no null check.
    /// </summary>
    public string CurrentOperaId => CurrentOpera?.MstOperaCd ?? "";

    /// <summary>
    /// Only stores the release. AllOperaDataArr and CurrentOpera show it after the next
    /// UpdateOperaInfo.
    /// </summary>
    public void AddOperaRelease(string mstOperaCd, int storyCnt) => IResult.AddOperaRelease(mstOperaCd, storyCnt);

    /// <summary>Reads anew what the child has opened.</summary>
    public void UpdateOperaInfo() => UpdateOperaInfo(Account.Instance.AllOperaTable, Account.Instance.AllOperaStoryTable, IData.GetList<UsrOperaRelease>());

    public void UpdateOperaInfo(IReadOnlyList<MstOpera> allOperaTables, IReadOnlyList<MstOperaStory> allOperaStoryTables, IReadOnlyList<UsrOperaRelease> allOperaReleaseTables)
    {
        // The number of open stories is the number of release rows with the opera's code. The
        // objects are made anew each time, so an OperaData fetched earlier keeps its old count.
        AllOperaDataArr =
        [
            .. allOperaTables.Select(opera => new OperaData
            {
                id = opera.id,
                MstOperaCd = opera.cd,
                operaBaseName = opera.operaBaseName,
                name = opera.operaTitle,
                storyOpenCnt = allOperaReleaseTables.Count(release => release.mstOperaCd == opera.cd),
                storyCurrentMax = opera.storyMax,
                storyPurchaseMax = opera.storyMax,
                playTitle = opera.playTitle,
                textureDataName = opera.textureDataName,
                hitSoundDataName = opera.hitSoundDataName,
                hitSoundName = opera.HitSoundName,
                hitSoundName1 = opera.hitSoundName1,
                hitSoundName2 = opera.hitSoundName2,
                operaStoryList = [.. allOperaStoryTables.Where(story => story.mstOperaCd == opera.cd)],
            }),
        ];
        // Catalogue order decides: with 3 of 3, 1 of 4 and 0 of 2 stories open, the second opera
        // is current.
        CurrentOpera = AllOperaDataArr.FirstOrDefault(opera => opera.storyOpenCnt < opera.storyCurrentMax);
    }

    /// <summary>The stored choice itself.</summary>
    public SelectBgmSaveData GetMenuBgmData() => userJson.SelectBgmSaveData;

    public void ChangeMenuBgmData(SelectBgmSaveData choice) => Save(() =>
    {
        // The values are copied into the stored object instead of replacing it, so whoever got it
        // from GetMenuBgmData sees the new choice.
        var mine = userJson.SelectBgmSaveData;
        (mine.selectBgmType, mine.MstOperaCd, mine.StoryId, mine.DefaultIndex) = (choice.selectBgmType, choice.MstOperaCd, choice.StoryId, choice.DefaultIndex);
    });

    /// <summary>The music that the child may choose for the main menu: the app's own, then what the operas have opened.</summary>
    public List<SelectBgmSaveData> CreateCanPlayBgmList() =>
    [
        new(SelectBgmType.RANDOM, "", 0, 0),
        .. Enumerable.Range(0, 3).Select(index => new SelectBgmSaveData(SelectBgmType.DEFAULT, "", 0, index)),
        .. MusicOf(OperaDataArr),
    ];

    /// <summary>
    /// The operas are filtered before MusicOf groups them, so a later part offers the shared piece
    /// here even when the full list takes it from an earlier part.
    /// </summary>
    public List<SelectBgmSaveData> CreateCanPlayOperaBgmList(OperaData opera) => [.. MusicOf(OperaDataArr.Where(mine => mine.MstOperaCd == opera.MstOperaCd))];

    private static IEnumerable<SelectBgmSaveData> MusicOf(IEnumerable<OperaData> operas)
    {
        // Operas in several parts share their best-known piece; their codes differ in the last two characters.
        var groups = new HashSet<string>();
        foreach (var opera in operas.Where(opera => IsOnDevice(opera.MstOperaCd)))
        {
            // Codes such as "AB01" and "AB02" both give "AB". Math.Max keeps a code of fewer than
            // two characters from throwing; it gives the empty group.
            var group = opera.MstOperaCd[..Math.Max(0, opera.MstOperaCd.Length - 2)];
            // Add comes last in the condition, so a part that is not open or has no such piece
            // does not use up the group for the next one.
            if (opera is { IsOpend: true, hitSoundDataName.Length: > 0 } && groups.Add(group))
                yield return new(SelectBgmType.HITSOUND, opera.MstOperaCd, 0, 0);

            // Take comes before the filter because the count includes stories without music: with
            // three open and the second silent, the first and third are offered, not the fourth. A
            // piece used by several stories of one opera appears once.
            foreach (var story in opera.operaStoryList.Take(opera.storyOpenCnt).Where(story => story.playDataName.Length > 0).DistinctBy(story => story.playDataName))
                yield return new(SelectBgmType.STORY, opera.MstOperaCd, story.storyId, 0);
        }
    }

    private static bool IsOnDevice(string operaCode)
    {
        // Without a loaded manifest, or without an entry for this name, the opera counts as not on
        // the device. The file is looked up with the manifest's checksum.
        var name = OperaAssetBundle.GetOperaName(operaCode);
        var bundles = AssetBundleLoader.Instance;
        return bundles.AssetBundleManifestJsonEntity?.Get(name) is { } known && bundles.IsExists(name, known.crc);
    }
}
