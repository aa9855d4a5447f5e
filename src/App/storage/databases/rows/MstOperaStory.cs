/// <summary>One story of an opera, as the downloaded story index lists it.</summary>
public sealed class MstOperaStory
{
    public int id;
    /// <summary>
    /// Matches the cd of the MstOpera to which the story belongs.
    /// </summary>
    public string mstOperaCd = "";
    public int storyId;
    public string storyTitle = "";
    public string storySubTitle = "";
    public string storyDataName = "";
    public string storySoundName1 = "";
    public string storySoundName2 = "";
    public string playTitle = "";

    /// <summary>The story's piece in the opera's bundle; empty when it has none.</summary>
    public string playDataName = "";
    public string graphicsTitle = "";
    /// <summary>
    /// Null unless a list was given, so check before looping; the texts start out empty instead.
    /// </summary>
    public string[]? graphicsDataNames;

    public MstOperaStory()
    {
    }

    /// <summary>
    /// The order differs from that of the fields: storyDataName comes before storyTitle, and
    /// graphicsDataNames before graphicsTitle. Most parameters are strings, so two swapped ones
    /// would still compile; named arguments help.
    /// </summary>
    public MstOperaStory(
        int id,
        string mstOperaCd,
        int storyId,
        string storyDataName,
        string storyTitle,
        string storySubTitle,
        string storySoundName1,
        string storySoundName2,
        string playTitle,
        string playDataName,
        string[]? graphicsDataNames,
        string graphicsTitle)
    {
        (this.id, this.mstOperaCd, this.storyId, this.storyDataName) = (id, mstOperaCd, storyId, storyDataName);
        (this.storyTitle, this.storySubTitle, this.storySoundName1, this.storySoundName2) = (storyTitle, storySubTitle, storySoundName1, storySoundName2);
        (this.playTitle, this.playDataName, this.graphicsDataNames, this.graphicsTitle) = (playTitle, playDataName, graphicsDataNames, graphicsTitle);
    }

    /// <summary>
    /// The line break is there even when the second name is empty.
    /// </summary>
    public string StorySoundName => storySoundName1 + "\n" + storySoundName2;
}
