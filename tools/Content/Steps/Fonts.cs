namespace Workshop;

/// <summary>The text font in its five weights and the font with the music signs, beside their licences.</summary>
public sealed class Fonts : Step
{
    public const string Text = "@expo-google-fonts/zen-maru-gothic";
    public const string Music = "@fontsource/noto-music";
    public const string MusicFile = "files/noto-music-music-400-normal.woff";

    public override string Name => "fonts";

    public override string[] Inputs => [Packages.LockFile];

    /// <summary>Weights are named as the package does: "700Bold".</summary>
    public static string TextFile(string weight) => $"{weight}/ZenMaruGothic_{weight}.ttf";

    public override void Make(Bench bench)
    {
        foreach (var weight in (string[])["300Light", "400Regular", "500Medium", "700Bold", "900Black"])
            bench.Copy(bench.Package(Text, TextFile(weight)), $"fonts/ZenMaruGothic-{weight[3..]}.ttf");
        bench.Copy(bench.Package(Text, "LICENSE_FONT"), "fonts/ZenMaruGothic-licence.txt");
        bench.Copy(bench.Package(Music, MusicFile), "fonts/NotoMusic-Regular.woff");
        bench.Copy(bench.Package(Music, "LICENSE"), "fonts/NotoMusic-licence.txt");
    }
}
