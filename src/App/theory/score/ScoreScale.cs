/*
 * Names a spelled note in German and Japanese, with readings for each. German names come whole
 * from tables chosen by accidental and indexed by letter, while the Japanese ones are joined from
 * the parts that AccidentalInformation and MusicScaleInformation supply. Being a record struct, it
 * compares by letter and accidental, not by sound.
 */
namespace QuenteralMusicalScore;

/// <summary>A spelled note without its octave: F sharp and G flat are two.</summary>
public readonly record struct ScoreScale(MusicScale scale, AccidentalType accidental)
{
    /// <summary>
    /// All six tables run from C to B, the order of MusicScaleInformation.IndexOf; moving an entry
    /// would misname notes. In German the natural B is H, and B alone means B flat.
    /// </summary>
    private static readonly string[] GermanNatural = ["C", "D", "E", "F", "G", "A", "H"];
    private static readonly string[] GermanSharp = ["Cis", "Dis", "Eis", "Fis", "Gis", "Ais", "His"];
    private static readonly string[] GermanFlat = ["Ces", "Des", "Es", "Fes", "Ges", "As", "B"];
    private static readonly string[] ReadingNatural = ["つぇー", "でー", "えー", "えふ", "げー", "あー", "はー"];
    private static readonly string[] ReadingSharp = ["つぃす", "でぃす", "えいす", "ふぃす", "ぎす", "あいす", "ひす"];
    private static readonly string[] ReadingFlat = ["つぇす", "です", "えす", "ふぇす", "げす", "あす", "べー"];

    public string toGerman() => Named(GermanFlat, GermanNatural, GermanSharp);

    public string toGermanYomigana() => Named(ReadingFlat, ReadingNatural, ReadingSharp);

    /// <summary>The natural sign is left off only when asked, and then only on a natural note.</summary>
    public string toHiragana(bool showNatural)
    {
        var name = MusicScaleInformation.ToItalyHiragana(scale);
        return accidental == AccidentalType.none && showNatural ? name : name + AccidentalInformation.ToSignString(accidental);
    }

    /// <summary>
    /// The accidental's word comes before the letter, the reverse of toHiragana.
    /// </summary>
    public string toJapanese() => AccidentalInformation.ToJapanese(accidental) + MusicScaleInformation.ToJapaneseKatakana(scale);

    public string toYomigana() => AccidentalInformation.ToYomigana(accidental) + MusicScaleInformation.ToJapaneseHiragana(scale);

    /// <summary>
    /// Only the accidental brings its reading along; the letter is plain katakana.
    /// </summary>
    public string toJapaneseWithYomigana() =>
        AccidentalInformation.ToJapaneseWithYomigana(accidental) + MusicScaleInformation.ToJapaneseKatakana(scale);

    /// <summary>
    /// Picks the table by accidental, then the entry by letter: B flat has letter 6, so GermanFlat
    /// gives "B". Accidentals other than these three have no table and end in Unknown.Gives, as
    /// does a value that is no letter.
    /// </summary>
    private string Named(string[] flats, string[] naturals, string[] sharps)
    {
        var names = accidental switch
        {
            AccidentalType.flat => flats,
            AccidentalType.none => naturals,
            AccidentalType.sharp => sharps,
            _ => null,
        };
        var letter = MusicScaleInformation.IndexOf(scale);
        if (names == null)
            return Unknown.Gives("", "このタイプには対応していません");
        return letter >= 0 ? names[letter] : Unknown.Gives("", "ここは本来通してはいけない");
    }
}
