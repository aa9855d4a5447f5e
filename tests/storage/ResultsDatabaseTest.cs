/*
 * Saves plays into a real user database and checks the queries of UserSQLiteDataService on them.
 * Play writes one result, the tests then ask for radar, days, counts, stamps or raw rows. The
 * clock stands still at 18:00 on Day, so what counts as today does not depend on when the tests
 * run. Many cases sit right on midnight because the day limits are the easiest thing to break.
 */
using Corvane2018.InGame;
using Engine;

namespace Tests.Storage;

public sealed class ResultsDatabaseTest : OwnFolders
{
    private static readonly DateTime Day = new(2026, 4, 10);
    private UserSQLiteDataService _results = null!;

    [SetUp]
    public void Open()
    {
        Clock.Calendar = () => Day.AddHours(18);
        // NUnit runs the base class's SetUp first, so the fresh folders and templates are there.
        // On the way out Close runs before the base deletes them.
        _results = new("usr/Abc123", Defines.USER_DB);
    }

    [TearDown]
    public void Close()
    {
        _results.Dispose();
        Clock.Calendar = () => DateTime.Now;
    }

    [Test]
    public void TheRadarShowsTheMedalOfTheDaysLatestPlay()
    {
        // Reading is played twice on Day, and the later Bronze replaces the Gold. ScaleMaker has
        // no axis, and the play at the next midnight is already outside.
        Play(Category.Reading, Day.AddHours(9), Medal.Gold);
        Play(Category.Bongo, Day.AddHours(10), Medal.Silver);
        Play(Category.Reading, Day.AddHours(11), Medal.Bronze);
        Play(Category.ScaleMaker, Day.AddHours(12), Medal.Gold);
        Play(Category.Reading, Day.AddDays(1), Medal.Gold);

        var radar = _results.GetRadar(Day, Day.AddDays(1));

        Assert.That(radar.Keys, Is.EqualTo(new[]
        {
            InGameStudyCategory.Reading, InGameStudyCategory.Rhythm, InGameStudyCategory.FirstLooking_R, InGameStudyCategory.FirstLooking_L, InGameStudyCategory.Listening,
        }));
        // Unplayed axes are present with zero medals. The max follows the days and not the plays:
        // 1 here, and 2 for the two-day range below, although that holds three plays of Reading.
        Assert.That(radar.Values.Select(axis => (axis.max, axis.medalGold, axis.medalSilver, axis.medalBronze)), Is.EqualTo(new[]
        {
            (1, 0, 0, 1), (1, 0, 1, 0), (1, 0, 0, 0), (1, 0, 0, 0), (1, 0, 0, 0),
        }));
        Assert.That(_results.GetRadar(Day, Day.AddDays(2))[InGameStudyCategory.Reading].max, Is.EqualTo(2));
    }

    [Test]
    public void ADayBeginsAtMidnight()
    {
        // The second before midnight is out and midnight itself is in; likewise the day's last
        // second is in and the next midnight out. ChordMaker lies within the day but is not among
        // these results.
        Play(Category.Reading, Day.AddSeconds(-1));
        Play(Category.Reading, Day);
        Play(Category.ChordMaker, Day.AddHours(1));
        Play(Category.Bongo, Day.AddDays(1).AddSeconds(-1));
        Play(Category.Reading, Day.AddDays(1));

        Assert.That(_results.GetTodayInGameCategoryStudyResults().Select(result => (result.Category, result.FinishedAt)), Is.EqualTo(new[]
        {
            (Category.Reading, Day), (Category.Bongo, Day.AddDays(1).AddSeconds(-1)),
        }));
    }

    [Test]
    public void ResultsComeByDayAndWithinADayAsTheyWereSaved()
    {
        // Saved deliberately out of order. Sorted by day, then by saving, scores 20 and 30 come
        // before 10, although 30 was played earlier than 20. The play at stage 4 is filtered out.
        Play(Category.Reading, Day.AddDays(1), score: 10);
        Play(Category.Reading, Day.AddHours(15), score: 20);
        Play(Category.Reading, Day.AddHours(9), score: 30);
        Play(Category.Reading, Day, score: 99, stage: 4);

        var code = new InGameCategoryInfo(Category.Reading);
        Assert.That(_results.GetResults(code, 1, 3, groupsByDate: false).Select(result => result.Score), Is.EqualTo(new[] { 20, 30, 10 }));
        // Grouping keeps the play saved last on each day, here 30, and dates it to midnight.
        Assert.That(_results.GetResults(code, 1, 3, groupsByDate: true).Select(result => (result.FinishedAt, result.Score)), Is.EqualTo(new[] { (Day, 30), (Day.AddDays(1), 10) }));
    }

    [Test]
    public void BothHandsOfSightReadingAreFoundTogetherAndCountedOnce()
    {
        Play(Category.FirstLookingRight, Day);
        Play(Category.FirstLookingLeft, Day);
        Play(Category.Reading, Day);

        Assert.That(_results.GetFirstLookingResults(1, 3).Select(result => result.Category), Is.EqualTo(new[] { Category.FirstLookingRight, Category.FirstLookingLeft }));
        // The two hands count as one and Reading as another, so three plays give 2.
        Assert.That(_results.GetCounts(), Is.EqualTo(new Dictionary<DateTime, int> { [Day] = 2 }));
    }

    [Test]
    public void OnlyWhatAnUploadCarriedIsMarkedAsSent()
    {
        for (var hour = 1; hour <= 3; hour++)
            Play(Category.Reading, Day.AddHours(hour));

        // Plays are identified by the second they finished. The empty list after it must mark
        // nothing, so the play at two o'clock stays unsent.
        _results.SendSuccess([Day.AddHours(1).ToUnixTimeSeconds(), Day.AddHours(3).ToUnixTimeSeconds()]);
        _results.SendSuccess([]);

        Assert.That(_results.GetList<SQLiteQuery.UsrInGameResult>().Where(row => row.isSended != 1).Select(row => row.FinishedAt), Is.EqualTo(new[] { Day.AddHours(2) }));
    }

    [Test]
    public void ADayHasOneStamp()
    {
        _results.AddHanamaruStamp(Day.AddHours(8));
        _results.AddHanamaruStamp(Day.AddHours(20));
        _results.AddHanamaruStamp(Day.AddDays(1));
        _results.AddHanamaruStamp(Day.AddDays(2));

        // Two stamps on one day merge into one dated to midnight. The end date is included here,
        // unlike in GetRadar.
        Assert.That(_results.GetHanamaruStamps(Day, Day.AddDays(1)), Is.EqualTo(new[] { Day, Day.AddDays(1) }));
    }

    [Test]
    public void StagesAndDatesOfAGameNeverPlayedHaveNeutralAnswers()
    {
        Play(Category.ScaleMaker, Day.AddDays(-9), stage: 2);
        var never = new InGameCategoryInfo(Category.Reading);
        var played = new InGameCategoryInfo(Category.ScaleMaker);

        Assert.That((_results.GetMaxGrade(never), _results.GetMinStage(never, 1), _results.GetMaxStage(never, 1)), Is.EqualTo((0, 0, 0)));
        Assert.That((_results.GetMaxGrade(played), _results.GetMinStage(played, 1), _results.GetMaxStage(played, 1)), Is.EqualTo((1, 2, 2)));
        // The ScaleMaker play of nine days ago does not count for this date, so the answer is the
        // clock's present time. GetCounts leaves it out as well.
        Assert.That(_results.GetOldestResultDate(), Is.EqualTo(Day.AddHours(18)));
        Assert.That(_results.GetCounts(), Is.Empty);
    }

    [Test]
    public void AStoredPlayKeepsWhatItWas()
    {
        Play(Category.PlaceNote, Day, Medal.Silver, score: 120, stage: 7);

        var row = _results.GetList<SQLiteQuery.UsrInGameResult>().Single();
        Assert.That((row.inGameCategory, row.fstSubCategory, row.sndSubCategory, row.grade, row.stage, row.score), Is.EqualTo((1000000, 1040000, 1040003, 1, 7, 120)));
        // Silver is stored as 2, and progress joins grade 1 and stage 7 into "G1-C7". A new row
        // starts as not sent.
        Assert.That((row.medal, row.progress, row.content_ver, row.isSended), Is.EqualTo((2, "G1-C7", Defines.CONTENTS_VERSION, 0)));
    }

    /// <summary>
    /// The grade is fixed at 1, which the queries above ask for. The medal has to be set before
    /// Save, since the row is written from the result at that moment.
    /// </summary>
    private void Play(Category game, DateTime at, Medal medal = Medal.Bronze, int score = 50, int stage = 3)
    {
        var result = new Result(game, 1, stage, score, at);
        result.SetMedal(medal);
        _results.Save(result);
    }
}
