using Corvane2018.BGM;

namespace Corvane2018;

/// <summary>What every run of the app begins with, in a window, a preview or a test.</summary>
public static class AppStart
{
    public const string FirstScene = "StartMenu";

    /// <summary>The game has begun; afterwards any scene can be loaded.</summary>
    public static void Begin()
    {
        AppScenes.Register();
        AppGames.Register();
        _ = LocalizationText.Initialize(new CommonLocalizationLoader(), "", Defines.Language.GetLanguage());
        AccountSources.Provide();
        ButtonSounds.Play = sound => BGMManager.Instance?.PlayButtonSe(sound);
        RuntimeInitializer.InitializeBeforeSceneLoad(SingletonInitializerTable.Objects);
    }
}
