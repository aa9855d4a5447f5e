namespace Corvane2018.BGM;

/// <summary>Where buttons ask for their sound. The app's music fills it in; until then they are silent.</summary>
public static class ButtonSounds
{
    public static Action<ButtonSeType> Play { get; set; } = _ => { };
}
