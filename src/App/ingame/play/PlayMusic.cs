namespace InGame.corvane2019;

/// <summary>Where a play asks for its music. The app's music fills it in; until then there is none.</summary>
public static class PlayMusic
{
    public static Action Begin { get; set; } = () => { };

    public static Action Mute { get; set; } = () => { };
}
