/// <summary>An opened story: which opera, and how many of its stories are open with it.</summary>
public class UsrOperaRelease
{
    public UsrOperaRelease()
    {
    }

    public UsrOperaRelease(string mstOperaCd, int storyId) => (this.mstOperaCd, this.storyId) = (mstOperaCd, storyId);

    public string mstOperaCd { get; set; } = "";

    public int storyId { get; set; }
}
