using InGame.corvane2018;

namespace InGame.corvane2019.FirstLooking;

public static class SignLessonExtension
{
    /// <summary>From a stage of the second grade to its number inside.</summary>
    private const int Inside = 22;

    private static readonly List<SignLesson> First = [SignLesson.Sharps, SignLesson.AllSharps, SignLesson.Flats, SignLesson.AllFlats];
    private static readonly List<SignLesson> Keys = [SignLesson.SharpKeys, SignLesson.FlatKeys];
    private static readonly List<SignLesson> Long = [SignLesson.LongSharps, SignLesson.LongFlats];

    /// <summary>The lessons of a stage, 35 to 46. Every third or so goes through those before it.</summary>
    public static List<SignLesson> OfStage(int stage) => (stage + Inside) switch
    {
        61 => First,
        64 => Keys,
        67 => Long,
        68 => [.. First, .. Keys, .. Long],
        var lesson => [(SignLesson)lesson],
    };

    public static Accidental Sign(this SignLesson self) =>
        self is SignLesson.Flats or SignLesson.AllFlats or SignLesson.FlatKeys or SignLesson.LongFlats ? Accidental.Flat : Accidental.Sharp;
}
