/// <summary>The downloaded index of all stories, opera by opera.</summary>
public sealed class OperaStoryJsonEntity
{
    public List<MstOperaStory> stories = [];
}
