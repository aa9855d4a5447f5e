/*
 * Rates the gap between two neighbouring characters as a place to end a line, by fixed rules and
 * without state. TextBlock asks for this while measuring, and LineBreaker turns the answer into a
 * cost. ScriptOf also tells Markup how far back the word under a reading reaches, so a change
 * there moves readings too.
 */
using System.Buffers;

namespace Engine;

/// <summary>Where Japanese lines may end.</summary>
internal static class LineRules
{
    private const string Closing = "、。，．,.!?！？」』）］｝】〉》〕)]}…‥:;：；";

    private static readonly SearchValues<char> NeverFirst =
        SearchValues.Create(Closing + "・ー〜～％%゛゜ヽヾゝゞ々ぁぃぅぇぉっゃゅょゎァィゥェォッャュョヮヵヶ♯♭♮’”");

    private static readonly SearchValues<char> NeverLast = SearchValues.Create("「『（［｛【〈《〔([{‘“");

    /// <summary>How well a line may end between two neighbours in the text.</summary>
    public static BreakKind Between(int before, int after)
    {
        // Comes first, so that a line break holds even before a space or another line break.
        if (before == '\n')
            return BreakKind.Line;
        // Spaces stay on the line they follow, where their width at its end is not counted.
        if (IsSpace(after) || after == '\n' || before == 0xa0 || after == 0xa0)
            return BreakKind.Never;
        if (IsSpace(before))
            return BreakKind.Phrase;
        if (Has(NeverFirst, after) || Has(NeverLast, before))
            return BreakKind.Never;
        // Comes after the check above, so that no line ends between 。 and 」.
        if (PauseAfter(before) is var pause and not BreakKind.Never)
            return pause;
        if (before == 'を')
            return BreakKind.Word; // it always ends one
        // は before 学 gives Word, 学 before は only Anywhere.
        return (ScriptOf(before), ScriptOf(after)) switch
        {
            (Script.Latin, Script.Latin) => BreakKind.Never,
            (Script.Latin, _) => char.IsAsciiDigit((char)before) ? BreakKind.Never : BreakKind.Word, // "3びき" stays together
            (Script.Hiragana or Script.Other, not Script.Hiragana) => BreakKind.Word,
            _ => BreakKind.Anywhere,
        };
    }

    /// <summary>The pause that a mark makes, also when a space follows it.</summary>
    public static BreakKind PauseAfter(int mark) => mark switch
    {
        '。' or '！' or '？' or '!' or '?' or '…' => BreakKind.Sentence,
        '、' or '，' or '：' or ',' or ':' => BreakKind.Clause,
        _ => BreakKind.Never,
    };

    public static bool IsSpace(int code) => code is ' ' or 0x3000;

    /// <summary>Marks that fill only the left half of their square.</summary>
    public static bool LeavesRightHalfFree(int code) => code is '、' or '。' or '，' or '．' or '」' or '』' or '）' or '】' or '〉' or '》';

    /// <summary>Marks that fill only the right half.</summary>
    public static bool LeavesLeftHalfFree(int code) => code is '「' or '『' or '（' or '【' or '〈' or '《';

    /// <summary>
    /// ヶ also lies in the katakana range, so its arm must come first; thus 一ヶ月 is one run of kanji.
    /// </summary>
    public static Script ScriptOf(int code) => code switch
    {
        >= 0x3041 and <= 0x309f => Script.Hiragana,
        'ヶ' or '々' or '〆' or '〇' => Script.Kanji,
        >= 0x30a1 and <= 0x30ff and not '・' => Script.Katakana,
        >= 0x3400 and <= 0x9fff or >= 0xf900 and <= 0xfaff or >= 0x20000 and <= 0x3ffff => Script.Kanji,
        < 0x250 when char.IsLetterOrDigit((char)code) || code is '\'' or '-' or '/' or '.' or ',' or '@' or '_' => Script.Latin,
        '♯' or '♭' or '♮' => Script.Latin,
        _ => Script.Other,
    };

    /// <summary>
    /// Without the range check the cast would cut 0x23001 down to 0x3001, which is 、.
    /// </summary>
    private static bool Has(SearchValues<char> characters, int code) => code <= char.MaxValue && characters.Contains((char)code);
}
