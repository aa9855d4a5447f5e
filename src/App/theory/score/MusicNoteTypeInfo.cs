/*
 * Maps MusicXML type words to MusicNoteType values and gives each value its flags, lengths,
 * picture and drawn size. The sign of a value tells note from rest and its magnitude is the
 * denominator of the whole note, so fromMusicXml can build a value by a cast and the length
 * methods can divide by it. The picture and size tables are written out by hand instead, so a new
 * note value has to be added to them separately.
 */
using bresvaldiLib;
using Engine;

namespace QuenteralMusicalScore;

/// <summary>Note values as the MusicXML engine needs them; sizes in tenths of a staff space.</summary>
public static partial class MusicNoteTypeInfo
{
    /// <summary>
    /// The word must match exactly, case included; 0 marks a word that the table does not hold.
    /// </summary>
    public static MusicNoteType fromMusicXml(string name, bool isRest)
    {
        var note = name switch
        {
            "whole" => 1,
            "half" => 2,
            "quarter" => 4,
            "eighth" => 8,
            "16th" => 16,
            "32th" => 32,
            _ => 0,
        };
        if (note == 0)
            return Unknown.Gives((MusicNoteType)(-1), $"このタイプ:{name}には非対応です");
        // The denominator is itself the enum value: "eighth" becomes 8, or -8 for a rest.
        return (MusicNoteType)(isRest ? -note : note);
    }

    /// <summary>
    /// The sign alone decides, so 0 is not a note.
    /// </summary>
    public static bool isNote(MusicNoteType type) => type > 0;

    /// <summary>
    /// Each halving below the quarter adds a flag: 8 gives 1 and 64 gives 4. Rests are negative and
    /// fall to 0 with the long notes.
    /// </summary>
    public static int flagCount(MusicNoteType type) => type switch
    {
        MusicNoteType.eightMinutesNote => 1,
        MusicNoteType.sixteenMinetesNote => 2,
        MusicNoteType.thirtyTwoMinetesNote => 3,
        MusicNoteType.sixtyFourMinetesNote => 4,
        _ => 0,
    };

    /// <summary>Length in quarter notes; rests are as long below 0.</summary>
    public static Fraction? beatLength(MusicNoteType type) =>
        MMath.isPowerOf2(Math.Abs((int)type)) ? new Fraction(4, (int)type).reduction : Unknown.Gives<Fraction?>(null, "このタイプにはまだ対応していません");

    /// <summary>Length in a file's own divisions of the quarter note.</summary>
    public static int duration(MusicNoteType type, int divisions) => type == 0 ? 0 : 4 * divisions / (int)type;

    /// <summary>A note's head or a rest; flags and stems are drawn apart.</summary>
    public static Picture? getSprite(MusicNoteType type)
    {
        // The word is only half of the resource name, as Note or Rest is added below. Both long
        // rests thus share wholeRest, while the whole note gets wholeNote, and the flagged notes
        // share the quarter's head.
        var word = type switch
        {
            MusicNoteType.oneMinutesNote or MusicNoteType.oneMinutesRest or MusicNoteType.twoMinutesRest => "whole",
            MusicNoteType.twoMinutesNote => "half",
            MusicNoteType.eightMinutesRest => "eighth",
            MusicNoteType.sixteenMinetesRest => "16th",
            MusicNoteType.thirtyTwoMinetesRest => "32th",
            _ => "quarter",
        };
        return Resources.Load<Picture>($"InGame/MusicalScore/Sprites/Notes/{word}{(isNote(type) ? "Note" : "Rest")}");
    }

    /// <summary>
    /// Notes have the height of the head alone, 10 tenths or one staff space; a rest has the height
    /// of its whole sign.
    /// </summary>
    public static float musicXmlHeight(MusicNoteType type) => type switch
    {
        > 0 => 10,
        MusicNoteType.thirtyTwoMinetesRest => 38,
        MusicNoteType.sixteenMinetesRest => 30,
        MusicNoteType.eightMinutesRest => 18,
        MusicNoteType.fourMinutesRest => 31,
        MusicNoteType.twoMinutesRest or MusicNoteType.oneMinutesRest => 5,
        _ => Unknown.Gives(0f, "このタイプには対応していません"),
    };

    public static float musicXmlWidth(MusicNoteType type) => type switch
    {
        MusicNoteType.oneMinutesNote or MusicNoteType.oneMinutesRest => 12,
        MusicNoteType.twoMinutesNote or MusicNoteType.fourMinutesNote or MusicNoteType.eightMinutesNote
            or MusicNoteType.sixteenMinetesNote or MusicNoteType.thirtyTwoMinetesNote => 12.2f,
        MusicNoteType.thirtyTwoMinetesRest or MusicNoteType.sixteenMinetesRest => 10,
        MusicNoteType.eightMinutesRest => 10.28f,
        MusicNoteType.fourMinutesRest => 9.91f,
        MusicNoteType.twoMinutesRest => 12.27f,
        _ => Unknown.Gives(0f, type + "には対応していません"),
    };
}
