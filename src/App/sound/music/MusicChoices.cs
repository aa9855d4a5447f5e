namespace Corvane2018.BGM;

/// <summary>What the music asks about the child who plays. The accounts fill it in.</summary>
public static class MusicChoices
{
    /// <summary>The music that the child wants to hear in the menu.</summary>
    public static Func<SelectBgmSaveData> Menu { get; set; } = () => new SelectBgmSaveData();

    /// <summary>All that the child may choose from, the entry for a random one among them.</summary>
    public static Func<IReadOnlyList<SelectBgmSaveData>> Playable { get; set; } = () => [];

    public static Func<IReadOnlyList<OperaData>> Operas { get; set; } = () => [];

    /// <summary>Whether the player of songs begins again at the end.</summary>
    public static Func<bool> Repeats { get; set; } = () => false;

    public static Action<bool> SaveRepeats { get; set; } = _ => { };
}
