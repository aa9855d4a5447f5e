/*
 * Checks the way from the title screen to the menu, the title's artwork and seasons, and the
 * sending of stored results. Whole journeys are read from step files and played by a Script, while
 * the other tests open the StartMenu directly or look at the artwork without a screen. Network
 * behaviour comes from two message handlers: Host serves or refuses an artwork bundle, and Mailbox
 * counts the results in each letter. They are put into Web.Client after Web.Reset and before the
 * screen opens, so that its requests reach them.
 */
using System.IO.Compression;
using System.Net;
using System.Text.Json;
using Corvane2018.StartMenu;
using Engine;
using Preview;
using Tavik.API.APIClient;
using Workshop;

namespace Tests.Hub;

public sealed class StartTest : Visit
{
    [Test]
    public void AFamilysFirstWayLeadsToTheMainMenu()
    {
        Follow("first-day.steps");
        Player.Wait(1);
        // A missing opera gives null for the count and so fails the comparison instead of
        // throwing.
        Assert.That((Screen, IsOpen("operas"), Child.CurrentOpera?.operaStoryList.Count), Is.EqualTo(("MainMenu", true, 3)));
        Assert.That(AssetBundleLoader.Instance.IsExists(OperaAssetBundle.GetOperaName(Child.CurrentOperaId)), "the first story waits for a full card");
    }

    [Test]
    public void WhoGoesBackEverywhereIsNeverStuck()
    {
        Follow("back-everywhere.steps");
        // The time scale is checked as well, since a pause left behind on the way would keep the
        // app standing still.
        Assert.That((Screen, IsOpen("start"), Time.Scale), Is.EqualTo(("StartMenu", true, 1)));
    }

    [Test]
    public void AKnownFamilyIsAtTheTitleWithinFiveSecondsAndThenChoosesAChild()
    {
        Player.Open("StartMenu");
        Player.Wait(4);
        Assert.That((IsOpen("start"), IsOpen("parents"), Player.Has("curtain")), Is.EqualTo((true, true, false)));

        Player.Tap("start");
        // A second tap while the screen is already changing must do no harm.
        Player.Tap("start");
        Player.Wait(2.5);
        Assert.That(Screen, Is.EqualTo("UserSelect"));
    }

    [Test]
    public void NobodyPlaysWhileTheChildrenMoveToAnotherDevice()
    {
        // The stored move code is what shuts both buttons, so it has to be there before the title
        // opens.
        QuenteralNative.SaveMoveCode("code");
        Player.Open("StartMenu");
        Player.Wait(4);

        Assert.That((IsOpen("start"), IsOpen("parents")), Is.EqualTo((false, false)));
    }

    [Test]
    public void EveryDayOfTheYearHasTwoThingsOfItsSeasonOnTheStage()
    {
        // 2020 is a leap year, so 29 February is looked at too.
        for (var day = new DateTime(2020, 1, 1); day.Year == 2020; day = day.AddDays(1))
        {
            var artwork = TitleBundle.Own(day)!.Build(Resources.Load<Picture>);
            var shown = artwork.Get<Decoration>()!._elements.Where(element => element.IsInSeason(day)).Select(element => element._go).ToArray();

            Assert.That(shown, Has.Length.EqualTo(2), day.ToString("d MMMM"));
            // The artwork itself is added to the two seasonal nodes, so a missing ground picture
            // is found as well as a missing decoration.
            Assert.That(shown.Append(artwork).SelectMany(node => node.Children.OfType<Image>()), Has.All.Property(nameof(Image.Picture)).Not.Null);
        }
    }

    [Test]
    public void ArtworkFromItsHostIsShownAndKeptForTheDayOnWhichTheHostIsGone()
    {
        // The three calls build on each other. The first fetches title-12 and leaves it in the
        // cache, the second has no host and must take it from there, and the third finds the
        // cached file spoiled and falls back to title-04.
        Assert.That(Ground(new Host("""{ "kind": "TitleArtwork", "ground": "back/title-12" }""")), Is.EqualTo("title-12"));
        Assert.That(Ground(new Host(null)), Is.EqualTo("title-12"));

        // Single also demands that exactly one title file was kept.
        File.WriteAllText(Directory.GetFiles(Folders.Cache, "title-*").Single(), "broken");
        Assert.That(Ground(new Host(null)), Is.EqualTo("title-04"));

        string Ground(Host host)
        {
            Start(host);
            return Scenes.Find<Decoration>()!.Node.Below<Image>()!.Picture!.Name;
        }
    }

    /// <summary>
    /// The text is spliced in before the closing brace, so it brings its own comma; the empty one
    /// leaves valid JSON without logos.
    /// </summary>
    [TestCase("", true)]
    [TestCase(""", "logos": [{ "picture": "logo" }]""", false)]
    public void TheSignStandsOnTheTitleUnlessTheArtworkHasOne(string logos, bool stands)
    {
        Start(new Host($$"""{ "kind": "TitleArtwork", "ground": "back/title-12"{{logos}} }"""));
        Assert.That((Player.Has("top"), Scenes.FindNamed("sign") != null), Is.EqualTo((stands, stands)));
        Player.Wait(1);
        Assert.That(Player.Has("sign"), Is.False);
    }

    private void Start(Host host)
    {
        // Title and web are reset before the new handler is set, so that several starts within one
        // test each deal with their own host.
        TitleBundle.Forget();
        Web.Reset();
        Web.Client = new HttpClient(host);
        Player.Open("StartMenu");
        Player.Wait(3);
    }

    /// <summary>
    /// Both ends belong to the season, 20 December to 10 January. All four days are taken in 2020,
    /// so the begin lies after the end within the year and a plain test for lying between the two
    /// would find none of them.
    /// </summary>
    [TestCase("12-19", false)]
    [TestCase("12-20", true)]
    [TestCase("01-10", true)]
    [TestCase("01-11", false)]
    public void ASeasonMayBeginInTheOldYearAndEndInTheNewOne(string day, bool isSeen) =>
        Assert.That(new Decoration.DecorationElement(new(12, 20), new(1, 10), new Node()).IsInSeason(DateTime.Parse("2020-" + day)), Is.EqualTo(isSeen));

    [Test]
    public void ResultsThatNobodyHasSentGoInHundredsAndOnlyWhatArrivedCounts()
    {
        var from = Clock.Calendar().AddDays(-1);
        // Stores 251 results with scores 0 to 250, one second apart. Marking the first time as
        // sent takes out score 0 and leaves 250 to send.
        Prepare(results => results.AllOrNothing(() =>
        {
            for (var i = 0; i < 251; i++)
                results.Insert(new UsrInGameResult(1000000, 1010000, 0, 1, i, 1, 1, 1, from.AddSeconds(i).ToUnixTimeSeconds(), "1.0"));
            results.SendSuccess([from.ToUnixTimeSeconds()]);
        }));
        var server = new Mailbox();
        Web.Reset();
        Web.Client = new HttpClient(server);
        Player.Open("StartMenu");
        Player.Wait(4);

        // The letters hold scores 1 to 100, 101 to 200 and 201 to 250. The second is refused, yet
        // the third still goes out, and just 101 to 200 stay unsent; Range takes a start and a
        // count.
        Assert.That(server.Sizes, Is.EqualTo(new[] { 100, 100, 50 }));
        using var database = new UserSQLiteDataService(Path.Combine(Defines.BACKUP_NAME, Hana), Defines.USER_DB);
        var unsent = database.GetList<SQLiteQuery.UsrInGameResult>().Where(row => row.isSended != 1).Select(row => row.score);
        Assert.That(unsent, Is.EqualTo(Enumerable.Range(101, 100)));
    }

    /// <summary>Does the steps of a file, on a device that nobody has used yet.</summary>
    private void Follow(string steps)
    {
        // The setup has already entered a child, who must go again to make the device look unused.
        using (var family = Account.OpenAccounts())
            family.Clear<AccAccountUser>();
        Player.Open("StartMenu");
        var script = new Script(Player, _ => { });
        foreach (var line in File.ReadLines(Path.Combine(Checkout.Find()!, "tests", "steps", steps)))
            script.Do(line);
    }

    /// <summary>Refuses the second letter.</summary>
    private sealed class Mailbox : HttpMessageHandler
    {
        public List<int> Sizes { get; } = [];

        protected override async Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken cancel)
        {
            // Other requests get a 404 and are not counted, so they cannot shift which letter is
            // the second.
            if (!request.RequestUri!.AbsolutePath.EndsWith("/userdata/score", StringComparison.Ordinal))
                return new HttpResponseMessage(HttpStatusCode.NotFound);
            using var letter = JsonDocument.Parse(await request.Content!.ReadAsStringAsync(cancel));
            // The size is noted before the answer is chosen, so a count of 2 means the letter in
            // hand.
            Sizes.Add(letter.RootElement.GetProperty("score_datas").GetArrayLength());
            return new HttpResponseMessage(Sizes.Count == 2 ? HttpStatusCode.InternalServerError : HttpStatusCode.OK) { Content = new StringContent("{}") };
        }
    }

    /// <summary>Has a bundle with the artwork of April, or is gone.</summary>
    private sealed class Host(string? april) : HttpMessageHandler
    {
        protected override Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken cancel)
        {
            // Throws as a lost connection would, both for a host that is gone and for any path but
            // the bundle's.
            if (april == null || request.RequestUri!.AbsolutePath != "/android/title.ab")
                throw new HttpRequestException("no route");
            var bundle = new MemoryStream();
            // The archive writes its directory when it is disposed, so the bytes are taken after
            // this block; leaveOpen keeps the stream usable until then.
            using (var zip = new ZipArchive(bundle, ZipArchiveMode.Create, leaveOpen: true))
            using (var table = new StreamWriter(zip.CreateEntry("April.json").Open()))
                table.Write(april);
            return Task.FromResult(new HttpResponseMessage { Content = new ByteArrayContent(bundle.ToArray()) });
        }
    }
}
