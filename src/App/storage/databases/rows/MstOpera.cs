/// <summary>An opera of the catalogue.</summary>
public sealed class MstOpera
{
    public MstOpera()
    {
    }

    public MstOpera(
        int id,
        string cd,
        string operaBaseName,
        string operaTitle,
        string operaDetail,
        string textureDataName,
        string hitSoundDataName,
        int sortKey,
        int freeStoryMax,
        int storyMax,
        string playTitle,
        string hitSoundName1,
        string hitSoundName2)
    {
        (this.id, this.cd, this.sortKey, this.freeStoryMax, this.storyMax) = (id, cd, sortKey, freeStoryMax, storyMax);
        (this.operaBaseName, this.operaTitle, this.operaDetail, this.playTitle) = (operaBaseName, operaTitle, operaDetail, playTitle);
        (this.textureDataName, this.hitSoundDataName, this.hitSoundName1, this.hitSoundName2) = (textureDataName, hitSoundDataName, hitSoundName1, hitSoundName2);
    }

    public int id { get; set; }

    /// <summary>The opera's code: stories, releases and bundles are found by it.</summary>
    public string cd { get; set; } = "";

    public string operaBaseName { get; set; } = "";

    public string operaTitle { get; set; } = "";

    public string operaDetail { get; set; } = "";

    /// <summary>The names of picture and best-known piece in the opera's bundle.</summary>
    public string textureDataName { get; set; } = "";

    public string hitSoundDataName { get; set; } = "";

    public int sortKey { get; set; }

    /// <summary>Kept as the server says it; nothing reads it.</summary>
    public int freeStoryMax { get; set; }

    public int storyMax { get; set; }

    public string playTitle { get; set; } = "";

    public string hitSoundName1 { get; set; } = "";

    public string hitSoundName2 { get; set; } = "";

    public string HitSoundName => hitSoundName1 + "\n" + hitSoundName2;
}
