/*
 * Answers questions about a mode by switching on ScaleType: its names in several languages with
 * their readings, the semitones of its degrees and the triads built on them. The methods keep no
 * state; the WithYomigana ones join the results of two others. Unsupported input is reported
 * through Unknown.Gives, and the Japanese names also throw, whereas the other methods pass it a
 * fallback value.
 */
namespace QuenteralMusicalScore;

/// <summary>The modes: names, steps and the chords on their degrees.</summary>
public static class ScaleTypeInformation
{
    private const string NoForeignName = "このScaleTypeには対応していません";
    /// <summary>
    /// Indexed by degree from 0, each entry in semitones above the tonic. HarmonicMinor differs
    /// from Minor only in the last step, 11 for 10.
    /// </summary>
    private static readonly int[] Major = [0, 2, 4, 5, 7, 9, 11], Minor = [0, 2, 3, 5, 7, 8, 10], HarmonicMinor = [0, 2, 3, 5, 7, 8, 11];

    public static string toJapanese(ScaleType type) => type switch
    {
        ScaleType.major => "長調",
        ScaleType.minor => "短調",
        ScaleType.harmonicMinor => "和声短音階",
        _ => throw NoSuch(type),
    };

    public static string toJapaneseHiragana(ScaleType type) => type switch
    {
        ScaleType.major => "ちょうちょう",
        ScaleType.minor => "たんちょう",
        ScaleType.harmonicMinor => "わせいたんおんかい",
        _ => throw NoSuch(type),
    };

    /// <summary>
    /// Harmonic minor has no name here and takes the fallback arm, though toJapanese knows it.
    /// </summary>
    public static string toItaly(ScaleType type) => type switch
    {
        ScaleType.major => "dur",
        ScaleType.minor => "moll",
        _ => Unknown.Gives("", NoForeignName),
    };

    public static string toItalyYomigana(ScaleType type) => type switch
    {
        ScaleType.major => "どぅあー",
        ScaleType.minor => "もーる",
        _ => Unknown.Gives("", NoForeignName),
    };

    public static string toEnglishHiragana(ScaleType type) => type switch
    {
        ScaleType.major => "めじゃー",
        ScaleType.minor => "まいなー",
        _ => Unknown.Gives("", NoForeignName),
    };

    public static string toJapaneseWithYomigana(ScaleType type) => $"[{toJapanese(type)}:{toJapaneseHiragana(type)}]";

    /// <summary>
    /// Both halves reject harmonic minor, so that mode reaches Unknown.Gives twice.
    /// </summary>
    public static string toItalyWithYomigana(ScaleType type) => $"[{toItaly(type)}:{toItalyYomigana(type)}]";

    /// <summary>Semitones from the tonic to a degree counted from 0.</summary>
    public static int pitch(ScaleType type, int degree)
    {
        var steps = type switch
        {
            ScaleType.major => Major,
            ScaleType.minor => Minor,
            ScaleType.harmonicMinor => HarmonicMinor,
            _ => null,
        };
        if (steps == null)
            return Unknown.Gives(-1, "このタイプには非対応です");
        // Degrees wrap after 7 without adding an octave: in major, degree 8 gives 2, not 14.
        // Negative ones are kept out because % would leave a negative index.
        return degree >= 0 ? steps[degree % 7] : Unknown.Gives(-1, "本来ここを通してはいけません");
    }

    /// <summary>The triad on a degree counted from 0.</summary>
    public static ChordType chordType(ScaleType type, int chordNum)
    {
        // A negative remainder would match none of the degree patterns and pass for an ordinary
        // minor triad.
        if (chordNum < 0)
            return Unknown.Gives((ChordType)(-1), chordNum + ":このコードナンバーには対応していません");
        // The order of the arms matters. The three major arms take every major degree, so the
        // later _ stands for the other modes; harmonic minor's 6 must come before the shared 2, 5
        // or 6, which would make it major. Its 4 is major because the raised seventh lies 11 - 7 =
        // 4 semitones above the fifth degree; in plain minor it is 10 - 7 = 3.
        return (type, chordNum % 7) switch
        {
            (ScaleType.major, 0 or 3 or 4) => ChordType.major,
            (ScaleType.major, 6) => ChordType.diminish,
            (ScaleType.major, _) => ChordType.minor,
            (_, 1) => ChordType.diminish,
            (ScaleType.harmonicMinor, 6) => ChordType.diminish,
            (ScaleType.harmonicMinor, 4) => ChordType.major,
            (_, 2 or 5 or 6) => ChordType.major,
            _ => ChordType.minor,
        };
    }

    /// <summary>
    /// Harmonic minor gives false, just as minor does.
    /// </summary>
    public static bool toBool(ScaleType type) => type == ScaleType.major;

    /// <summary>By MusicXML's word.</summary>
    public static ScaleType toScaleType(string? str) => str switch
    {
        "major" => ScaleType.major,
        "minor" => ScaleType.minor,
        _ => Unknown.Gives((ScaleType)(-1), str + "はScaleTypeにできません。"),
    };

    /// <summary>
    /// Reports the mode and hands the exception back; the caller throws it, which lets a switch arm
    /// end without a value.
    /// </summary>
    private static NotSupportedException NoSuch(ScaleType type)
    {
        var message = $"ScaleType:{type}には未対応です";
        return Unknown.Gives(new NotSupportedException(message), message);
    }
}
