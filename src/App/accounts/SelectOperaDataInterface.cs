using Corvane2018.Lib;

/// <summary>The opera and the story that the next screen is about.</summary>
public sealed class SelectOperaDataInterface : Singleton<SelectOperaDataInterface>
{
    public string selectMstOperaCd { get; set; } = "";

    public int selectStoryId { get; set; }
}
