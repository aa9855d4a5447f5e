/*
 * Turns a stage number into the lessons it practises, and a lesson into its sign. Stages 61, 64,
 * 67 and 68 gather several lessons; another number is cast straight to one lesson, so 57 gives
 * Sharps.
 */
using InGame.corvane2018;

namespace InGame.corvane2019.FirstLooking;

public static class SignLessonExtension
{
    private static readonly List<SignLesson> First = [SignLesson.Sharps, SignLesson.AllSharps, SignLesson.Flats, SignLesson.AllFlats];
    private static readonly List<SignLesson> Keys = [SignLesson.SharpKeys, SignLesson.FlatKeys];
    private static readonly List<SignLesson> Long = [SignLesson.LongSharps, SignLesson.LongFlats];

    /// <summary>The lessons of a stage, 57 to 68 as the course counts inside. Some go through those before them.</summary>
    public static List<SignLesson> OfStage(int stage) => stage switch
    {
        61 => First,
        64 => Keys,
        67 => Long,
        68 => [.. First, .. Keys, .. Long],
        var lesson => [(SignLesson)lesson],
    };

    /// <summary>
    /// The flat lessons are listed and the rest count as sharp, so a new flat lesson must be added
    /// here.
    /// </summary>
    public static Accidental Sign(this SignLesson self) =>
        self is SignLesson.Flats or SignLesson.AllFlats or SignLesson.FlatKeys or SignLesson.LongFlats ? Accidental.Flat : Accidental.Sharp;
}
