/// <summary>The names of the downloaded content of the operas.</summary>
public static class OperaAssetBundle
{
    /// <summary>The bundle with an opera's picture, songs and stories.</summary>
    public static string GetOperaName(string operaId) => $"p_{operaId}.ab";

    /// <summary>The bundle whose text "operastories" lists the stories of all operas.</summary>
    public static string GetStoryInfoAssetBundleName() => "operastories.ab";

    public static string GetStoryAssetBundleName(int storyIndex) => $"st{storyIndex:D2}";
}
