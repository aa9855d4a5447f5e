using Engine;

namespace Corvane2018.StartMenu;

/// <summary>What whoever offers the app to families sets: where the title's artwork and its web pages are.</summary>
public sealed class TitleSettings : TableAsset
{
    public string ArtworkHost { get; init; } = "";

    public string PrivacyPolicy { get; init; } = "";

    public string TermsOfUse { get; init; } = "";

    public string Questions { get; init; } = "";
}
