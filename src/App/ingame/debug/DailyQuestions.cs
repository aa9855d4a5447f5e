namespace InGame.corvane2019;

/// <summary>Which stages ask something else from day to day. The rooms of these games fill it in.</summary>
public static class DailyQuestions
{
    /// <summary>The metres through which a rhythm stage goes at a level, in their order; none where the day does not matter.</summary>
    public static Func<Grade, int, ScoreLevel, IReadOnlyList<string>> Metres { get; set; } = (_, _, _) => [];

    /// <summary>Whether a stage of note reading shows pieces of music at one of these levels. Odd and even days have their own.</summary>
    public static Func<Grade, int, ScoreLevel[], bool> HasPieces { get; set; } = (_, _, _) => false;
}
