/// <summary>An opera as one child sees it: what it is, and how many of its stories are open.</summary>
public sealed class OperaData
{
    public int id { get; init; }

    public int sortKey { get; init; }

    public string MstOperaCd { get; init; } = "";

    /// <summary>Names the opera's icons.</summary>
    public string operaBaseName { get; init; } = "";

    public string textureDataName { get; init; } = "";

    public string name { get; init; } = "";

    public int storyOpenCnt { get; init; }

    public int storyCurrentMax { get; init; }

    public int storyPurchaseMax { get; init; }

    public string playTitle { get; init; } = "";

    public string hitSoundDataName { get; init; } = "";

    public string hitSoundName { get; init; } = "";

    public string hitSoundName1 { get; init; } = "";

    public string hitSoundName2 { get; init; } = "";

    public IReadOnlyList<MstOperaStory> operaStoryList { get; init; } = [];

    public bool IsOpend => storyOpenCnt > 0;
}
