/*
 * Stands in for a child's database and its results, so that MockLoginPresenter can set up a
 * situation before it opens a screen. Releases and earnings are tables of the base class; stamps
 * and results are plain fields. The interface's saving methods do nothing, so results and stamps
 * change only through the setters and resets that the presenter calls.
 */
using Corvane2018.InGame;
using Engine;

/// <summary>What a dummy child has played and earned, in memory and as a developer wants it. Every question gets the same answer.</summary>
public sealed class MockUserDataService : MockDataService, IResultDataService
{
    private readonly List<UsrOperaRelease> usrOperaReleases;
    private readonly List<DateTime> hanamaruStamps = [];
    private List<Result> userResults = [];

    /// <summary>
    /// Passes a new list to the private constructor, which gives the same instance to the base
    /// class and to the field. A release added through the field is therefore found by GetList too.
    /// </summary>
    public MockUserDataService()
        : this([])
    {
    }

    private MockUserDataService(List<UsrOperaRelease> releases)
        : base(releases, new List<UsrEarnings>()) => usrOperaReleases = releases;

    public void Save(Result saveResult)
    {
    }

    public void SendSuccess(long[] savedTimeStamps)
    {
    }

    /// <summary>
    /// A stamp saved by the app is dropped; the overload without a date is the one that adds.
    /// </summary>
    public void AddHanamaruStamp(DateTime saveDate)
    {
    }

    public void AddHanamaruStamp() => hanamaruStamps.Add(Clock.Calendar());

    public void AddOperaRelease(string mstOperaCd, int storyCnt) => usrOperaReleases.Add(new(mstOperaCd, storyCnt));

    public int GetMaxGrade(InGameCategoryInfo inGameCategoryInfo) => 3;

    public int GetMinStage(InGameCategoryInfo inGameCategoryInfo, int grade) => 1;

    public int GetMaxStage(InGameCategoryInfo inGameCategoryInfo, int grade) => 4;

    /// <summary>A whole day of study, so that the stamps alone decide whether the day still earns one.</summary>
    public IReadOnlyList<Result> GetTodayInGameCategoryStudyResults() =>
    [
        .. new[] { Category.Reading, Category.FirstLookingRight, Category.FirstLookingLeft, Category.Bongo, Category.PlaceNote }.Select(game => new Result(game, 1, 1, 200)),
    ];

    /// <summary>
    /// Category, grade, stage and grouping are ignored: whichever stage is asked about gets the
    /// same plays.
    /// </summary>
    public IReadOnlyList<Result> GetResults(InGameCategoryInfo inGameCategoryInfo, int grade, int stage, bool groupsByDate) => userResults;

    public IReadOnlyList<Result> GetFirstLookingResults(int grade, int stage) => [];

    /// <summary>
    /// The range is not applied, so stamps outside it are returned as well.
    /// </summary>
    public IReadOnlyList<DateTime> GetHanamaruStamps(DateTime beginDate, DateTime endDate) => hanamaruStamps;

    public Dictionary<InGameStudyCategory, RadarAxisInfo> GetRadar(DateTime beginDate, DateTime endDate) => new()
    {
        [InGameStudyCategory.Reading] = new(1, 1, 0, 0),
        [InGameStudyCategory.Rhythm] = new(1, 0, 1, 0),
        [InGameStudyCategory.Listening] = new(1, 0, 0, 0),
        [InGameStudyCategory.FirstLooking_R] = new(1, 0, 0, 1),
        [InGameStudyCategory.FirstLooking_L] = new(1, 1, 0, 0),
    };

    public Dictionary<DateTime, int> GetCounts() => [];

    /// <summary>
    /// Zero seconds is the start of 1970, so no later result is older.
    /// </summary>
    public DateTime GetOldestResultDate() => 0L.FromSecondsSinceUnixEpoch();

    public void Delete()
    {
    }

    /// <summary>Four good plays of one stage.</summary>
    public void SetSameResults(InGameCategoryInfo code, int stage) => userResults = [.. Enumerable.Range(0, 4).Select(_ => new Result(code.GetCategory(), 1, stage, 500))];

    /// <summary>With them goes what the last play has earned.</summary>
    public void ResetResults()
    {
        userResults = [];
        // Empties the earnings list that the constructor passed to the base class, where Insert
        // puts such rows.
        Clear<UsrEarnings>();
    }

    public void ResetOperaRelease() => usrOperaReleases.Clear();

    public void ResetHanamaruStamp() => hanamaruStamps.Clear();
}
