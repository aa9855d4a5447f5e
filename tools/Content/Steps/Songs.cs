namespace Workshop;

/// <summary>The operas' own music, played from the notes beside the stories. A new word in a story does not call the orchestra.</summary>
public sealed class Songs : Step
{
    public const string Output = "songs";

    public override string Name => "songs";

    public override string[] Inputs => [Packages.LockFile, OperaFolder.All + "/*.abc", "tools/Content/Music", "tools/Content/Sound"];

    public override void Make(Bench bench) => Tunes.PlayAll(bench, OperaFolder.All, Output);
}
