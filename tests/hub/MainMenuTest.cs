/*
 * Checks the main menu from the child's side: which doors are open, what a day of the collection
 * costs, when the old month is offered and what happens if the server stays silent. A test first
 * writes results and settings to disk with Prepare, then opens the menu and compares what is on
 * screen with the child's data. The order matters, because the menu is meant to find these things
 * when it opens. Clock, scenes and web client are shared statics that single tests replace for
 * their own case.
 */
using Corvane2018.InGame;
using Engine;
using Tavik.API.APIClient;

namespace Tests.Hub;

public sealed class MainMenuTest : Visit
{
    /// <summary>
    /// Midnight at the start of the current day, read anew from the clock at each use, so it
    /// follows a clock that a test replaces.
    /// </summary>
    private static DateTime Today => Clock.Calendar().Date;

    /// <summary>
    /// Minutes count from today's midnight: 0 is the first moment of today and shuts the door, -1
    /// is 23:59 yesterday and shuts none. Two categories share the listening door, and ScaleMaker
    /// touches none of the four.
    /// </summary>
    [TestCase(Category.Reading, 0, "reading")]
    [TestCase(Category.Reading, -1, null)]
    [TestCase(Category.FirstLookingRight, 0, "sight")]
    [TestCase(Category.Bongo, 0, "rhythm")]
    [TestCase(Category.PlayingPiano, 0, "listening")]
    [TestCase(Category.ListeningMelody, 0, "listening")]
    [TestCase(Category.ScaleMaker, 0, null)]
    public void ACourseRestsFromItsPlayToMidnight(Category played, int minutesFromMidnight, string? rests)
    {
        Prepare(results => results.Save(new Result(played, 1, 1, 50, Today.AddMinutes(minutesFromMidnight))));
        Open("MainMenu");

        string[] doors = ["reading", "sight", "rhythm", "listening"];
        // Compares the whole list of shut doors, so a second door that shuts by mistake fails the
        // case too.
        Assert.That(doors.Where(door => !IsOpen(door)), Is.EqualTo(rests == null ? [] : new[] { rests }));
    }

    [Test]
    public void TheDoorsOpenAgainAtMidnight()
    {
        // The coin time is set to today beside the play, so the collection counts as paid and
        // shows no lock until the day changes.
        Prepare(results => results.Save(new Result(Category.Reading, 1, 1, 50, Today)), json => json.lastUseCollectionHanamaruCoin = Today.ToUnixTimeSeconds());
        Open("MainMenu");
        Assert.That((IsOpen("reading"), Player.Has("lock")), Is.EqualTo((false, false)));

        var calendar = Clock.Calendar;
        // The old delegate is kept in a local first, since a lambda that read Clock.Calendar
        // itself would call itself without end. The menu stays open and has to notice the new day
        // on its own.
        Clock.Calendar = () => calendar().AddDays(1);
        Player.Wait(0.1);
        Assert.That((IsOpen("reading"), Player.Has("lock")), Is.EqualTo((true, true)));
    }

    [Test]
    public void ADoorLeadsToTheStageThatItShows()
    {
        Prepare(file: json => (json.Reading.grade, json.Reading.stage) = (2, 7));
        Open("MainMenu");
        Assert.That(Player.TextOf("reading/stage"), Is.EqualTo("B・ステージ 7"));

        // The tap hands grade and stage over through the shared DataInterface, so it is read after
        // the tap.
        Player.Tap("reading");
        var play = DataInterface.Instance;
        Assert.That((play.Category, play.Grade, play.Stage), Is.EqualTo((Category.Reading, 2, 7)));
    }

    [TestCase(6, true)]
    [TestCase(5, false)]
    public void ADayOfTheCollectionCostsSixCoinsOnce(int coins, bool opens)
    {
        // An empty scene under this name is enough for the menu to offer the payment; the next
        // test shows that without it there is no pay button.
        Scenes.Register("Collection", () => new Room());
        Prepare(file: json => json.hanamaruCoin = coins);
        Open("MainMenu");
        Player.Tap("collection");
        Player.Wait(0.6);
        Player.Tap("pay");
        Player.Tap("pay");
        // Right after both taps the coins are still untouched; they go during the next two
        // seconds. With 6 coins 0 remain and the title is left behind, with 5 everything stays as
        // it was.
        Assert.That(Child.HaveHanamaruCoin, Is.EqualTo(coins));
        Player.Wait(2);

        Assert.That((Child.HaveHanamaruCoin, Child.IsCanPlayCollection(), Player.Has("title")), Is.EqualTo((opens ? 0 : coins, opens, !opens)));
    }

    [Test]
    public void NobodyPaysForACollectionThatIsNotThere()
    {
        // If the scene is registered after all, the test ends as inconclusive instead of failing.
        Assume.That(Scenes.Knows("Collection"), Is.False);
        Prepare(file: json => json.hanamaruCoin = 6);
        Open("MainMenu");
        Player.Tap("collection");
        Player.Wait(1);
        Assert.That((Player.Has("pay"), Child.HaveHanamaruCoin), Is.EqualTo((false, 6)));
    }

    /// <summary>
    /// The month decides, not the days gone by: 31 March asks and 1 April does not, which fits a
    /// clock in April 2019. Null is stored as 0, a child who was never here, and a date in the
    /// future does not ask.
    /// </summary>
    [TestCase(null, false)]
    [TestCase("2019-04-01", false)]
    [TestCase("2019-03-31", true)]
    [TestCase("2018-12-31", true)]
    [TestCase("2020-05-15", false, Description = "the clock was put back")]
    public void TheOldMonthIsShownOnceInTheNewOne(string? last, bool asks)
    {
        Prepare(file: json => json.lastLoginMainMenu = last == null ? 0 : DateTime.Parse(last).ToUnixTimeSeconds());
        Open("MainMenu");
        Assert.That(Player.Has("DialogYesNo"), Is.EqualTo(asks));

        // The first visit has stored its own date, so the second finds the current month even
        // where the dialog was due.
        Open("MainMenu");
        Assert.That(Player.Has("DialogYesNo"), Is.False);
    }

    [Test]
    public void WhoHasReadEverythingHearsOfNewOperas()
    {
        using (var catalogue = Account.OpenOperas())
        {
            // One opera with a single story remains, and the release below gives the child just
            // that story, so nothing unread is left.
            catalogue.Execute($"DELETE FROM {nameof(MstOpera)}");
            catalogue.Insert(new MstOpera { id = 1, cd = "0101", storyMax = 1 });
        }

        Prepare(results => results.AddOperaRelease("0101", 1));
        Open("MainMenu");
        Assert.That(Child.CurrentOperaId, Is.Not.Empty);
        Assert.That(AssetBundleLoader.Instance.IsExists(OperaAssetBundle.GetOperaName(Child.CurrentOperaId)));
    }

    [Test]
    public void AServerThatNeverAnswersKeepsNobodyFromPlaying()
    {
        Prepare();
        var silence = new Silence();
        Web.Reset();
        Web.Client = new HttpClient(silence);
        Player.Open("MainMenu");
        // Each frame sleeps a millisecond so that work on other threads can reach the handler.
        // After 2000 frames the loop gives up, and IsAsked in the last check turns that into a
        // failure.
        for (var patience = 2000; patience > 0 && !silence.IsAsked; patience--)
            Frame();

        Scenes.FindAll<Button>().Find(door => door.Name == "reading")!.Click();
        for (var i = 0; i < 30; i++)
            Frame();
        // The request fails only after half a second of frames, when the play should be on screen,
        // and must not pull the child out of it.
        silence.End.SetException(new HttpRequestException());

        Assert.That((silence.IsAsked, Screen), Is.EqualTo((true, "InGame")));

        static void Frame()
        {
            Game.Frame(1 / 60d);
            Thread.Sleep(1);
        }
    }

    private sealed class Silence : HttpMessageHandler
    {
        /// <summary>
        /// The test holds the end of the request: the task given to the client stays open until
        /// somebody completes this source.
        /// </summary>
        public TaskCompletionSource<HttpResponseMessage> End { get; } = new();

        public bool IsAsked { get; private set; }

        protected override Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken cancel)
        {
            IsAsked = true;
            return End.Task;
        }
    }

    private sealed class Room : Scene
    {
        protected override void Build() { }
    }
}
