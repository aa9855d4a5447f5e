namespace QuenteralMusicalScore;

/// <summary>What is known of the seven letters: their order and their names.</summary>
public static class MusicScaleInformation
{
    private static readonly MusicScale[] Letters =
        [MusicScale.C, MusicScale.D, MusicScale.E, MusicScale.F, MusicScale.G, MusicScale.A, MusicScale.B];

    public static string ToItalyHiragana(MusicScale scale) => Named(scale, "ど", "れ", "み", "ふぁ", "そ", "ら", "し");

    public static string ToItalyKatakana(MusicScale scale) => Named(scale, "ド", "レ", "ミ", "ファ", "ソ", "ラ", "シ");

    public static string ToJapaneseHiragana(MusicScale scale) => Named(scale, "は", "に", "ほ", "へ", "と", "い", "ろ");

    public static string ToJapaneseKatakana(MusicScale scale) => Named(scale, "ハ", "ニ", "ホ", "ヘ", "ト", "イ", "ロ");

    /// <summary>Staff steps above C.</summary>
    public static int location(MusicScale scale)
    {
        var index = IndexOf(scale);
        return index >= 0 ? index : Unknown.Gives(0, scale + ":このスケールには対応していません");
    }

    public static MusicScale next(MusicScale scale) => Neighbour(scale, 1);

    public static MusicScale prev(MusicScale scale) => Neighbour(scale, -1);

    public static MusicScale jump(MusicScale scale, int num) => Letter(location(scale) + num);

    public static MusicScale scaleFromNumber(int num) => Letter(Math.Max(num, 0));

    /// <summary>How many letters lie from the first up to the second, 0 to 6.</summary>
    public static int differnce(MusicScale scale1, MusicScale scale2) => Wrap(location(scale2) - location(scale1));

    /// <summary>The letter any number of steps above or below C.</summary>
    internal static MusicScale Letter(int steps) => Letters[Wrap(steps)];

    /// <summary>0 for C to 6 for B, -1 for what is no letter.</summary>
    internal static int IndexOf(MusicScale scale) => Array.IndexOf(Letters, scale);

    private static int Wrap(int steps) => (steps % 7 + 7) % 7;

    private static MusicScale Neighbour(MusicScale scale, int step)
    {
        var index = IndexOf(scale);
        return index >= 0 ? Letter(index + step) : Unknown.Gives(MusicScale.C, "このスケールには非対応です");
    }

    private static string Named(MusicScale scale, params ReadOnlySpan<string> names)
    {
        var index = IndexOf(scale);
        return index >= 0 ? names[index] : "";
    }
}
