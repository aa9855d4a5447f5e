/*
 * Turns an accidental into the text, glyph size or picture that stands for it, by lookups that
 * keep no state. The MusicXML word links several of them: toMusicXmlString writes it, parse reads
 * it back and getSprite ends its resource path with it. A type without an arm of its own, such as
 * followKeySignature, goes to Unknown.Gives with a fallback and a message, but in the Japanese
 * key-name methods it throws.
 */
using Engine;

namespace QuenteralMusicalScore;

/// <summary>What is known of the accidentals: signs, names, words in MusicXML and the sizes of their glyphs in tenths of a staff space.</summary>
public static class AccidentalInformation
{
    /// <summary>
    /// Goes with the fallback where the message does not name the type; the size and picture
    /// lookups build their own.
    /// </summary>
    private const string Unsupported = "このタイプには対応していません";

    /// <summary>
    /// No accidental gives a visible natural sign here, not an empty string as in ToJapanese.
    /// </summary>
    public static string ToSignString(AccidentalType type) => type switch
    {
        AccidentalType.flat => "♭",
        AccidentalType.none => "♮",
        AccidentalType.sharp => "♯",
        _ => Unknown.Gives("", Unsupported),
    };

    public static string ToHiragana(AccidentalType type) => type switch
    {
        AccidentalType.flat => "ふらっと",
        AccidentalType.none => "なちゅらる",
        AccidentalType.sharp => "しゃーぷ",
        _ => Unknown.Gives("", Unsupported),
    };

    /// <summary>The word in front of a Japanese key name.</summary>
    public static string ToJapanese(AccidentalType type) => type switch
    {
        AccidentalType.flat => "変",
        AccidentalType.none => "",
        AccidentalType.sharp => "嬰",
        _ => throw NoKeyName(),
    };

    /// <summary>
    /// Reading of the word from ToJapanese; both must cover the same types, since
    /// ToJapaneseWithYomigana joins them.
    /// </summary>
    public static string ToYomigana(AccidentalType type) => type switch
    {
        AccidentalType.flat => "へん",
        AccidentalType.none => "",
        AccidentalType.sharp => "えい",
        _ => throw NoKeyName(),
    };

    /// <summary>
    /// A sharp gives "[嬰:えい]"; none returns early, or the result would be the empty pair "[:]".
    /// Double accidentals throw through ToJapanese.
    /// </summary>
    public static string ToJapaneseWithYomigana(AccidentalType type) =>
        type == AccidentalType.none ? "" : $"[{ToJapanese(type)}:{ToYomigana(type)}]";

    /// <summary>
    /// These words are also picture names for getSprite, so changing one means changing the
    /// resource and parse too.
    /// </summary>
    public static string toMusicXmlString(AccidentalType type) => type switch
    {
        AccidentalType.doubleFlat => "flat-flat",
        AccidentalType.flat => "flat",
        AccidentalType.none => "natural",
        AccidentalType.sharp => "sharp",
        AccidentalType.doubleSharp => "double-sharp",
        _ => Unknown.Gives("", Unsupported),
    };

    /// <summary>
    /// Matches case and hyphens exactly; null takes the last arm like an unknown word.
    /// </summary>
    public static AccidentalType parse(string? str) => str switch
    {
        "flat-flat" => AccidentalType.doubleFlat,
        "flat" => AccidentalType.flat,
        "natural" => AccidentalType.none,
        "sharp" => AccidentalType.sharp,
        "double-sharp" => AccidentalType.doubleSharp,
        _ => Unknown.Gives(AccidentalType.flat, Unsupported),
    };

    /// <summary>
    /// Undefined numbers become none without a message: 2 gives doubleSharp, 3 gives none.
    /// int.MaxValue is defined, so it stays followKeySignature.
    /// </summary>
    public static AccidentalType toAccidentalType(int accidental) =>
        Enum.IsDefined((AccidentalType)accidental) ? (AccidentalType)accidental : AccidentalType.none;

    /// <summary>
    /// In tenths, so a sharp's 9.09 is 0.909 of a staff space.
    /// </summary>
    public static float MusicXmlWidth(AccidentalType type) => type switch
    {
        AccidentalType.flat => 9,
        AccidentalType.none => 6,
        AccidentalType.sharp => 9.09f,
        AccidentalType.doubleSharp => 10,
        _ => Unknown.Gives(0f, type + "には対応していません"),
    };

    /// <summary>
    /// A natural is the tallest at 2.8 staff spaces, a double sharp the lowest at 1.
    /// </summary>
    public static float MusicXmlHeight(AccidentalType type) => type switch
    {
        AccidentalType.doubleFlat => 20,
        AccidentalType.flat => 25,
        AccidentalType.none => 28,
        AccidentalType.sharp => 25,
        AccidentalType.doubleSharp => 10,
        _ => Unknown.Gives(0f, type + "には対応していません"),
    };

    /// <summary>The sign as the MusicXML engine draws it.</summary>
    public static Picture? getSprite(AccidentalType type) =>
        Resources.Load<Picture>("InGame/MusicalScore/Sprites/Accidentals/" + toMusicXmlString(type));

    /// <summary>The sign as the staff engine draws it.</summary>
    public static Picture? _getSprite(AccidentalType accidental) => accidental switch
    {
        AccidentalType.none => Resources.Load<Picture>("InGame/MusicalScoreImage/Composing_Mat-02"),
        AccidentalType.sharp => Resources.Load<Picture>("InGame/MusicalScoreImage/sharp"),
        AccidentalType.flat => Resources.Load<Picture>("InGame/MusicalScoreImage/flat"),
        AccidentalType.doubleSharp => Resources.Load<Picture>("InGame/Images/dSharp"),
        _ => Unknown.Gives<Picture?>(null, $"{(int)accidental}{accidental}の臨時記号には対応していません"),
    };

    /// <summary>
    /// Returns the exception instead of throwing it, so that a switch arm can use it in a throw
    /// expression.
    /// </summary>
    private static NotSupportedException NoKeyName() => new("このタイプには未対応です");
}
