/*
 * Stores finished plays in UsrInGameResult and works out progress, daily counts and lists from
 * them; medals and stamps are read from tables of their own. Save writes a play and, for study,
 * the day's medal in one transaction. The reads join the shared SQL conditions with values in the
 * order of the placeholders, and Results turns rows into Result objects. Rows are written as the
 * global classes and read as their SQLiteQuery namesakes, which meet in one table because only the
 * bare class name counts.
 */
using System.Globalization;
using Corvane2018.InGame;

/// <summary>A child's results, medals, stamps and stories. Days are kept as the unix seconds of their local midnight.</summary>
public sealed class UserSQLiteDataService : SQLiteDataService, IResultDataService
{
    /// <summary>
    /// Takes the three values of Codes in just this order; what a query adds comes after them.
    /// </summary>
    private const string OfGame = "inGameCategory = ? AND fstSubCategory = ? AND sndSubCategory = ?";
    private const string OfStage = "grade = ? AND stage = ?";

    /// <summary>In this order the radar's axes are handed out.</summary>
    private static readonly InGameStudyCategory[] Axes =
    [
        InGameStudyCategory.Reading, InGameStudyCategory.Rhythm, InGameStudyCategory.FirstLooking_R, InGameStudyCategory.FirstLooking_L, InGameStudyCategory.Listening,
    ];

    public UserSQLiteDataService(string SavePath, string DatabaseName, bool isCreate = false)
        : base(SavePath, DatabaseName, isCreate)
    {
        // not in the template: a database without them is no damaged one
        _connection.CreateTable<UsrEarnings>();
        // CreateTable leaves an existing table and its rows in place, so it can run at each
        // opening. The right hand's row has a table of its own and is not counted among the
        // finished plays.
        _connection.CreateTable<UsrRightHand>();
    }

    /// <summary>
    /// If the medal cannot be written, the play is rolled back with it.
    /// </summary>
    public void Save(Result saveResult) => AllOrNothing(() =>
    {
        Insert(new UsrInGameResult(saveResult));
        if (saveResult.InGameCategoryInfo._inGameCategory == InGameCategory.Study)
            SaveMedalOfDay(new UsrRadarResult(saveResult));
    });

    /// <summary>
    /// Finds rows by the second in which they finished, so plays that share a second are marked
    /// together. A failure halfway leaves the whole batch unsent.
    /// </summary>
    public void SendSuccess(long[] savedTimeStamps) => AllOrNothing(() =>
    {
        foreach (var finishedAt in savedTimeStamps)
            _connection.Execute("UPDATE UsrInGameResult SET isSended = 1 WHERE finishedAt = ?", finishedAt);
    });

    public void AddHanamaruStamp(DateTime saveDate)
    {
        // Without the time of day, plays at 9:00 and at 18:00 lead to the same key, and the second
        // finds the first one's stamp.
        var day = saveDate.Date.ToUnixTimeSeconds();
        if (_connection.ExecuteScalar<int>("SELECT COUNT(*) FROM UsrStampResult WHERE finishedAtDate = ?", day) == 0)
            Insert(new UsrStampResult(day));
    }

    /// <summary>
    /// The count is stored in the column storyId.
    /// </summary>
    public void AddOperaRelease(string mstOperaCd, int storyCnt) => Insert(new UsrOperaRelease(mstOperaCd, storyCnt));

    /// <summary>
    /// MAX over no rows is NULL in SQL, which IFNULL turns into 0.
    /// </summary>
    public int GetMaxGrade(InGameCategoryInfo inGameCategoryInfo) =>
        _connection.ExecuteScalar<int>($"SELECT IFNULL(MAX(grade), 0) FROM UsrInGameResult WHERE {OfGame}", Codes(inGameCategoryInfo));

    /// <summary>
    /// The grade follows the three codes as the fourth value. A grade without plays gives 0.
    /// </summary>
    public int GetMinStage(InGameCategoryInfo inGameCategoryInfo, int grade) =>
        _connection.ExecuteScalar<int>($"SELECT IFNULL(MIN(stage), 0) FROM UsrInGameResult WHERE {OfGame} AND grade = ?", [.. Codes(inGameCategoryInfo), grade]);

    public int GetMaxStage(InGameCategoryInfo inGameCategoryInfo, int grade) =>
        _connection.ExecuteScalar<int>($"SELECT IFNULL(MAX(stage), 0) FROM UsrInGameResult WHERE {OfGame} AND grade = ?", [.. Codes(inGameCategoryInfo), grade]);

    public IReadOnlyList<Result> GetTodayInGameCategoryStudyResults()
    {
        // The range is half open: a play at 23:59:59 is today's, one at the next midnight is not.
        var today = Corvane2018.DateTime.Today;
        return Results("inGameCategory = ? AND finishedAt >= ? AND finishedAt < ?", (int)InGameCategory.Study, today.ToUnixTimeSeconds(), today.AddDays(1).ToUnixTimeSeconds());
    }

    public IReadOnlyList<Result> GetResults(InGameCategoryInfo inGameCategoryInfo, int grade, int stage, bool groupsByDate)
    {
        var results = Results($"{OfGame} AND {OfStage}", [.. Codes(inGameCategoryInfo), grade, stage]);
        // Results come ordered by day and GroupBy keeps that order. Scores of 60, 85 and 70 on one
        // day become a single result of 85, dated at midnight.
        return groupsByDate
            ? [.. results.GroupBy(result => result.FinishedAt.Date).Select(day => new Result(inGameCategoryInfo.GetCategory(), grade, stage, day.Max(result => result.Score), day.Key))]
            : results;
    }

    public IReadOnlyList<Result> GetFirstLookingResults(int grade, int stage) => Results(
        $"inGameCategory = ? AND fstSubCategory IN (?, ?) AND {OfStage}",
        (int)InGameCategory.Study,
        (int)InGameStudyCategory.FirstLooking_R,
        (int)InGameStudyCategory.FirstLooking_L,
        grade,
        stage);

    /// <summary>
    /// The last day is included: with midnight of the 30th as endDate, the bound lies at the end of
    /// the 30th, so that day's stamp is found and the one of the next day is not.
    /// </summary>
    public IReadOnlyList<DateTime> GetHanamaruStamps(DateTime beginDate, DateTime endDate) =>
    [
        .. _connection.Query<SQLiteQuery.UsrStampResult>(
            "SELECT * FROM UsrStampResult WHERE finishedAtDate >= ? AND finishedAtDate < ?",
            beginDate.ToUnixTimeSeconds(),
            endDate.AddDays(1).AddMilliseconds(-1).ToUnixTimeSeconds()).Select(stamp => stamp.FinishedAtDate),
    ];

    /// <summary>
    /// Here the upper bound is endDate itself and excluded: a medal dated exactly endDate is left
    /// out, unlike a stamp in GetHanamaruStamps.
    /// </summary>
    public Dictionary<InGameStudyCategory, RadarAxisInfo> GetRadar(DateTime beginDate, DateTime endDate)
    {
        var medals = _connection.Query<SQLiteQuery.UsrRadarResult>(
            "SELECT * FROM UsrRadarResult WHERE finishedAtDate >= ? AND finishedAtDate < ?", beginDate.ToUnixTimeSeconds(), endDate.ToUnixTimeSeconds());
        // Counted over all courses, so each axis gets the same number. With medal rows on three
        // days, one of them for Reading, Reading is still measured against 3.
        var days = medals.Select(medal => medal.finishedAtDate).Distinct().Count();
        return Axes.ToDictionary(axis => axis, axis =>
        {
            // An axis without rows gets sums of 0 instead of missing from the result.
            var ofCourse = medals.Where(medal => medal.inGameCategory == (int)InGameCategory.Study && medal.fstSubCategory == (int)axis).ToArray();
            return new RadarAxisInfo(days, ofCourse.Sum(medal => medal.medalGold), ofCourse.Sum(medal => medal.medalSilver), ofCourse.Sum(medal => medal.medalBronze));
        });
    }

    /// <summary>
    /// Days are formed in memory, after the seconds have become dates. A day without a counted play
    /// has no entry, so a lookup must allow for that.
    /// </summary>
    public Dictionary<DateTime, int> GetCounts() => _connection
        .QueryScalars<long>(
            "SELECT finishedAt FROM UsrInGameResult WHERE inGameCategory = ? AND fstSubCategory <> ?", (int)InGameCategory.Study, (int)InGameStudyCategory.FirstLooking_R)
        .GroupBy(finishedAt => finishedAt.FromSecondsSinceUnixEpoch().Date)
        .ToDictionary(day => day.Key, day => day.Count());

    /// <summary>
    /// The 0 from IFNULL means that no study play is stored; then the current time is the answer.
    /// </summary>
    public DateTime GetOldestResultDate() =>
        _connection.ExecuteScalar<long>("SELECT IFNULL(MIN(finishedAt), 0) FROM UsrInGameResult WHERE inGameCategory = ?", (int)InGameCategory.Study) is var oldest and not 0
            ? oldest.FromSecondsSinceUnixEpoch()
            : Corvane2018.DateTime.Now;

    /// <summary>
    /// GetRadar still shows its medals afterwards, while GetCounts is empty and GetMaxGrade gives
    /// 0.
    /// </summary>
    public void Delete() => _connection.Execute("DELETE FROM UsrInGameResult");

    private static object[] Codes(InGameCategoryInfo info) => [(int)info._inGameCategory, info._inGameFstSubCategory, info._inGameSndSubCategory];

    /// <summary>The day shows the medal of the course's latest play.</summary>
    private void SaveMedalOfDay(UsrRadarResult medal)
    {
        // All three columns are overwritten: silver in the morning and bronze in the evening leave
        // 0, 0, 1.
        var changed = _connection.Execute(
            "UPDATE UsrRadarResult SET medalGold = ?, medalSilver = ?, medalBronze = ? WHERE inGameCategory = ? AND fstSubCategory = ? AND finishedAtDate = ?",
            medal.medalGold,
            medal.medalSilver,
            medal.medalBronze,
            medal.inGameCategory,
            medal.fstSubCategory,
            medal.finishedAtDate);
        // No changed row means the course has none for that day yet. Updating first keeps it at
        // one row for each course and day.
        if (changed == 0)
            Insert(medal);
    }

    /// <summary>Ordered by day; plays of one day stay in the order in which they were saved.</summary>
    private Result[] Results(string condition, params object[] values) =>
    [
        .. _connection.Query<SQLiteQuery.UsrInGameResult>("SELECT * FROM UsrInGameResult WHERE " + condition, values)
            .Select(row => new Result(
                new InGameCategoryInfo(row.inGameCategory, row.fstSubCategory, row.sndSubCategory).GetCategory(), row.grade, row.stage, row.score, row.FinishedAt))
            .OrderBy(result => result.FinishedAt.Date),
    ];
}
