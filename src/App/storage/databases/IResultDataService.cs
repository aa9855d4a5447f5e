using Corvane2018.InGame;

/// <summary>What a child has played and earned.</summary>
public interface IResultDataService
{
    void Save(Result saveResult);

    /// <summary>Marks the results that finished at these times as sent.</summary>
    void SendSuccess(long[] savedTimeStamps);

    /// <summary>A day has one stamp, however often it is added.</summary>
    void AddHanamaruStamp(DateTime saveDate);

    void AddOperaRelease(string mstOperaCd, int storyCnt);

    /// <summary>0 for a game that was never played.</summary>
    int GetMaxGrade(InGameCategoryInfo inGameCategoryInfo);

    int GetMinStage(InGameCategoryInfo inGameCategoryInfo, int grade);

    int GetMaxStage(InGameCategoryInfo inGameCategoryInfo, int grade);

    IReadOnlyList<Result> GetTodayInGameCategoryStudyResults();

    /// <summary>Oldest first; grouped by date it is the best of each day.</summary>
    IReadOnlyList<Result> GetResults(InGameCategoryInfo inGameCategoryInfo, int grade, int stage, bool groupsByDate);

    /// <summary>Sight-reading with either hand.</summary>
    IReadOnlyList<Result> GetFirstLookingResults(int grade, int stage);

    IReadOnlyList<DateTime> GetHanamaruStamps(DateTime beginDate, DateTime endDate);

    Dictionary<InGameStudyCategory, RadarAxisInfo> GetRadar(DateTime beginDate, DateTime endDate);

    /// <summary>Study plays by day. Sight-reading counts once, by its left hand.</summary>
    Dictionary<DateTime, int> GetCounts();

    DateTime GetOldestResultDate();

    /// <summary>Forgets all results; stamps, medals and stories stay.</summary>
    void Delete();
}
