/*
 * Plays a game through to its result scene and checks what is shown there, in which order, and
 * where the buttons lead. Finish starts the play, answers its question and lets time pass until
 * the result scene is active. Watch then goes on second by second, noting the names in Events as
 * they come alive and pressing the given buttons, until the scene changes or 40 seconds are over.
 * Post stands in for the server and counts what is sent to it.
 */
using Corvane2018.InGame;
using Corvane2018.Sequence;
using Engine;

namespace Tests.Play;

public sealed class ResultTest : PlayTest
{
    /// <summary>
    /// Names that come alive within the same second are noted in this order, so it has to match the
    /// order in which they are expected.
    /// </summary>
    private static readonly string[] Events = ["certificate", "resultCard", "stageUp", "earned", "WindowRadar", "WindowStampCard", "DialogYesNo"];

    [Test]
    public void AGreatDayIsCelebratedOneThingAfterTheOther()
    {
        PrepareGreatDay();
        Finish(Category.Reading, 9999);

        Assert.That(Watch("close", "yes"), Is.EqualTo(new[] { "resultCard", "stageUp", "earned", "WindowRadar", "WindowStampCard", "DialogYesNo" }));
        Assert.That((Screen, SequenceManager.Instance.Histories.Single()), Is.EqualTo(("OperaList", "MainMenu")));
    }

    [Test]
    public void ComingBackFromTheGraphEarnsNothingMore()
    {
        PrepareGreatDay();
        Finish(Category.Reading, 9999);
        // The earlier name wins when several buttons can be used, so windows are closed and the
        // question is declined before the graph is opened.
        Watch("close", "no", "graph");
        Assert.That((Screen, SelectedCategory.Instance.Category), Is.EqualTo(("AchievementGraph", Category.Reading)));

        SequenceManager.Instance.Return();
        Pass(0.1);
        Assert.That(Watch("menu"), Is.EqualTo(new[] { "resultCard" }));
        // Coins and stamps are read only after the second visit, so anything awarded again on the
        // way back would change them.
        Assert.That((Screen, Child.HaveHanamaruCoin, Child.GetHanamaruStampCnt()), Is.EqualTo(("MainMenu", 7, 0)));
    }

    [Test]
    public void TheEndOfACourseIsCertifiedUntilTheChildHasTakenIt()
    {
        // Grade 3, stage 50 is where the course ends; the certificate comes even for 0 points.
        Child.StageUpdate(new InGameCategoryInfo(Category.Bongo), 3, 50);
        Finish(Category.Bongo, 0, grade: 3, stage: 50);
        // No button is pressed here, so the certificate stays up for the whole 40 seconds and the
        // result card never gets its turn. Not having been taken, it comes again after the next
        // play.
        Assert.That(Watch("nothing"), Is.EqualTo(new[] { "certificate" }));

        Finish(Category.Bongo, 0, grade: 3, stage: 50);
        Assert.That(Watch("take", "menu"), Is.EqualTo(new[] { "certificate", "resultCard" }));

        Finish(Category.Bongo, 0, grade: 3, stage: 50);
        Assert.That(Watch("menu"), Is.EqualTo(new[] { "resultCard" }));
    }

    [Test]
    public void ReachingTheLastStageIsNotYetTheEndOfTheCourse()
    {
        // The play of stage 49 lifts the child to 50, but a certificate needs a play of stage 50
        // itself, even when the result scene is opened again after the rise.
        Child.StageUpdate(new InGameCategoryInfo(Category.Bongo), 3, 49);
        Finish(Category.Bongo, 9999, grade: 3, stage: 49);
        Watch("graph");
        Assert.That(Child.GetCurrentStage(new InGameCategoryInfo(Category.Bongo))!.Stage, Is.EqualTo(50));
        SequenceManager.Instance.Return();
        Pass(0.1);
        Assert.That(Watch("menu"), Is.EqualTo(new[] { "resultCard" }));
    }

    /// <summary>
    /// A failed upload is tried once and leaves the result unmarked; the puzzle's result is stored
    /// but not sent at all.
    /// </summary>
    [TestCase(Category.Reading, true, 1, 1)]
    [TestCase(Category.Reading, false, 1, 0)]
    [TestCase(Category.ComposingPuzzle, true, 0, 0)]
    public async Task ResultsThatTheServerHasTakenAreMarked(Category game, bool answers, int uploads, int marked)
    {
        var server = new Post(answers);
        // The connector has to be in place before the play ends, or the result would not reach
        // this server.
        await CorvaneNetworkManager.Instance.Initialize(server, "", "");
        Finish(game, 10);
        Pass(0.5);
        Assert.That((server.Uploads, Child.IData.GetList<SQLiteQuery.UsrInGameResult>().Single().isSended), Is.EqualTo((uploads, marked)));
    }

    private void Finish(Category game, int points, int grade = 1, int stage = 5)
    {
        Begin(game, grade, stage);
        Asked.Answer(points);
        while (Screen != "InGameResult")
            Pass(0.1);
    }

    /// <summary>What the child gets to see for the first time, pressing these buttons as soon as they can be used.</summary>
    private List<string> Watch(params string[] buttons)
    {
        var seen = new List<string>();
        // The seconds are virtual, and the limit also ends the watch when no given button leads
        // out of the scene.
        for (var seconds = 0; Screen == "InGameResult" && seconds < 40; seconds++)
        {
            Pass(1);
            // Except leaves out what was noted before, so a window that stays open for several
            // seconds counts once.
            seen.AddRange(Events.Where(name => Scenes.FindNamed(name) is { IsLive: true }).Except(seen));
            PressOneOf(buttons);
        }

        return seen;
    }

    private sealed class Post(bool answers) : INetworkConnector
    {
        public int Uploads { get; private set; }

        public Task<INetworkConnector> Initialize(string url, string globalVersion) => Task.FromResult<INetworkConnector>(this);

        public Task<string> WebRequest(string method, string api, string body, IProgress<float>? reportProgress)
        {
            Uploads++;
            // The failure lies in the returned task, so the caller meets it on awaiting, as with a
            // broken connection.
            return answers ? Task.FromResult("{}") : Task.FromException<string>(new IOException("no answer"));
        }
    }
}
