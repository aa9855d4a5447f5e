/*
 * Names the games and courses and sorts the games into courses. The numbers of Type carry meaning:
 * StageSelect casts a dropdown index to it, and IsCollection tests ranges of it. A new game
 * therefore needs the next number, a name in ToJapanese and a place in IsCollection, as both throw
 * for a type they do not know.
 */
namespace InGame.corvane2019;

public abstract partial class App
{
    /// <summary>The games by the numbers of the developers' stage list.</summary>
    public enum Type
    {
        /// <summary>
        /// Must stay 0 to 15 without gaps, or an index in the game dropdown would mean another
        /// game.
        /// </summary>
        FirstLooking = 0,
        Reading = 1,
        Listening = 2,
        PlaceNote = 3,
        PlayingPiano = 4,
        Bongo = 5,
        Transposition = 6,
        CadenceMaker = 7,
        CadencePlaying = 8,
        ChordMaker = 9,
        ScaleMaker = 10,
        FitChords = 11,
        ScaleSorting = 12,
        ComposingPuzzle = 13,
        ScaleSinger = 14,
        Analyze = 15,
    }

    /// <summary>The courses of that list. <see cref="Corvane2018.InGame.Group"/> has another order.</summary>
    public enum Group
    {
        FirstLooking = 0,
        Reading = 1,
        Rhythm = 2,
        Listening = 3,
        Collection = 4,
    }

    public static string ToJapanese(Type type) => type switch
    {
        Type.FirstLooking => "しょけん",
        Type.Reading => "どくふ",
        Type.Listening => "ききわけメロディ",
        Type.PlaceNote => "おとならべ",
        Type.PlayingPiano => "ピアノさんぽ",
        Type.Bongo => "ボンゴ!",
        Type.Transposition => "移調",
        Type.CadenceMaker => "カデンツメーカー",
        Type.CadencePlaying => "カデンツえんそう",
        Type.ChordMaker => "コードメーカー",
        Type.ScaleMaker => "スケールメーカー",
        Type.FitChords => "ぴったり和音",
        Type.ScaleSorting => "ならべかえスケール",
        Type.ComposingPuzzle => "作曲パズル",
        Type.ScaleSinger => "スケールうたい",
        Type.Analyze => "アナライズ",
        _ => throw new ArgumentException($"日本語が設定されていない:{type}"),
    };

    /// <summary>
    /// Decides by number: 0 to 5 are the games of the courses, 6 to 15 the collection.
    /// </summary>
    public static bool IsCollection(Type type) => type switch
    {
        >= Type.FirstLooking and <= Type.Bongo => false,
        >= Type.Transposition and <= Type.Analyze => true,
        _ => throw new ArgumentException($"Collectioかどうか設定されていない:{type}"),
    };

    /// <summary>
    /// The collection is tested first, so the last arm is left with Listening, PlaceNote and
    /// PlayingPiano. An unknown type does not end up there, since IsCollection throws before.
    /// </summary>
    public static Group GetGroup(Type type) => IsCollection(type) ? Group.Collection : type switch
    {
        Type.FirstLooking => Group.FirstLooking,
        Type.Reading => Group.Reading,
        Type.Bongo => Group.Rhythm,
        _ => Group.Listening,
    };
}
