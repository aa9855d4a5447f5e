/*
 * Holds a fixed table of melody shapes by lesson, which Of hands out to be written from a start
 * note. Position i of the steps and of the signs belongs to the same note, so both strings of a
 * shape need the same count. From C, the steps "1 0 1" with "- # -" give D, C sharp, D, and the
 * right hand's "3 2 -" numbers the first two notes. For Sharps and Flats a shape is only used from
 * starts where its signs fall on black keys.
 */
using InGame.corvane2018;

namespace InGame.corvane2019.FirstLooking;

/// <summary>The shapes of the melodies with signs.</summary>
public static class AccidentalPatterns
{
    /// <summary>White keys above the start, their signs, then the fingers of the right and of the left hand; "-" is none.</summary>
    private static readonly Dictionary<SignLesson, List<PatternWithAccidental>> All = new()
    {
        [SignLesson.Sharps] =
        [
            new("1 0 1", "- # -", "3 2 -", "3 4 -"),
            new("0 0 1", "- # -", "1 2 3", "5 4 3"),
            new("2 1 0", "- # -", "3 - -", "3 - -"),
            new("2 1 0", "- - #", "4 - -", "2 - -"),
            new("2 1 0", "# - -", "4 - -", "2 - -"),
            new("0 1 2", "# - -", "2 - -", "4 - -"),
        ],
        [SignLesson.AllSharps] =
        [
            new("0 1 2", "# # #", "2 - -", "4 - -"),
            new("2 1 0", "# # #", "4 - -", "2 - -"),
            new("2 0 2", "- # -", "4 - -", "2 - -"),
            new("0 2 0", "- # -", "1 3 -", "5 3 -"),
        ],
        [SignLesson.Flats] =
        [
            new("0 1 0", "- b -", "1 2 -", "5 4 -"),
            new("0 2 0", "- b -", "1 3 -", "5 3 -"),
            new("2 0 2", "- b -", "4 2 -", "2 4 -"),
            new("1 1 0", "- b -", "3 2 1", "3 4 5"),
            new("0 1 2", "- - b", "1 - -", "5 - -"),
            new("0 1 2", "b - -", "2 3 4", "4 3 2"),
            new("2 1 0", "b - -", "3 2 1", "3 4 5"),
        ],
        [SignLesson.AllFlats] =
        [
            new("2 1 0", "b b b", "3 2 1", "3 4 5"),
            new("0 1 2", "b b b", "1 2 3", "5 4 3"),
            new("2 0 2", "- b -", "3 1 -", "3 5 -"),
            new("0 3 1", "- b -", "1 3 -", "5 3 -"),
        ],
        [SignLesson.LongSharps] =
        [
            new("0 2 0 2", "- # - -", "1 3 1 3", "5 3 5 3"),
            new("2 0 2 0", "# - - -", "3 1 3 1", "3 5 3 5"),
            new("2 1 1 0", "- # - -", "4 3 2 1", "2 3 4 5"),
            new("0 1 2 0", "# - - -", "2 3 4 1", "4 3 2 5"),
            new("2 0 2 0", "- # - -", "4 2 4 2", "2 4 2 4"),
        ],
        [SignLesson.LongFlats] =
        [
            new("0 1 2 2 3", "- - b - -", "1 2 3 4 5", "5 4 3 2 1"),
            new("0 2 0 2", "- b - -", "1 3 1 3", "5 3 5 3"),
            new("4 2 4 2", "- b - -", "4 2 4 2", "2 4 2 4"),
            new("2 1 0 2 4", "b - - - -", "3 2 1 3 5", "3 4 5 3 1"),
            new("0 2 4 0 2 4", "- b - - - -", "1 2 3", "5 4 3"),
        ],
    };

    /// <summary>
    /// SharpKeys and FlatKeys have no entry and would throw; their melodies borrow a shape from the
    /// plain sharp or flat lessons and take the signs from the key instead. The list returned is
    /// the table's own, so a change to it would last for later calls.
    /// </summary>
    public static List<PatternWithAccidental> Of(SignLesson lesson) =>
        All.TryGetValue(lesson, out var patterns) ? patterns : throw new ArgumentException("無効なステージ番号 " + (int)lesson);
}
