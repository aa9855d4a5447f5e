/// <summary>The music that a child has chosen for the main menu.</summary>
public sealed record SelectBgmSaveData
{
    public const int DEFAULT_INDEX = 1;

    /// <summary>
    /// Without an initializer it starts at 0, which is DEFAULT and not RANDOM (-1).
    /// </summary>
    public SelectBgmType selectBgmType;
    public string MstOperaCd = "";
    public int StoryId;
    public int DefaultIndex = DEFAULT_INDEX;

    public SelectBgmSaveData()
    {
    }

    public SelectBgmSaveData(SelectBgmType selectBgmType, string mstOperaCd, int storyId, int defaultIndex) =>
        (this.selectBgmType, MstOperaCd, StoryId, DefaultIndex) = (selectBgmType, mstOperaCd, storyId, defaultIndex);

    /// <summary>
    /// The shallow copy is deep enough: the fields are an enum, ints and an immutable string.
    /// </summary>
    public SelectBgmSaveData DeepCopy() => this with { };
}
