/*
 * Checks how parent accounts and their children are kept, guarded and recovered by the server.
 * Home and Stranger are two devices with different parent codes, and Child belongs to Home with
 * the nickname はな. Get insists on status 200, so refusals are checked through Ask, which returns
 * the status. The last two tests also stop or restart the server to look at, or damage, the files
 * it leaves in Data.
 */
using System.Text;

namespace Tests.Serving;

public sealed class AccountsTest : ServerFixture
{
    [Test]
    public async Task ANewParentIsEmptyUntilSavedAndThenKnowsItsCode()
    {
        var before = await Home.Get("GET", "/parent");
        Assert.That(before["code"], Is.Null, "without a code the client creates the parent");
        Assert.That((string?)before["last_name"], Is.Empty);

        await Home.Get("POST", "/parent", new { first_name = "太郎", last_name = "山田", email = "" });

        var after = await Home.Get("GET", "/parent");
        Assert.That(((string?)after["code"], (string?)after["last_name"]), Is.EqualTo((Home.ParentCode, "山田")));
        Assert.That((string?)(await Stranger.Get("GET", "/parent"))["last_name"], Is.Empty);
    }

    [Test]
    public async Task OldAndInventedTokensAreRefused()
    {
        var good = Home.Token;
        // An empty token, a made-up one, and the valid one without its last character.
        foreach (var bad in (string[])["", "invented", good[..^1]])
        {
            Home.Token = bad;
            Assert.That((await Home.Ask("GET", "/parent")).Status, Is.EqualTo(401), $"\"{bad}\"");
        }

        Home.Token = good;
        // Moves the test clock instead of waiting; now even the valid token is refused until Home
        // signs in again.
        Clock.Now += TimeSpan.FromHours(25);
        Assert.That((await Home.Ask("GET", "/parent")).Status, Is.EqualTo(401), "a day later");
        await Home.SignIn();
        Assert.That((string?)(await Home.Get("GET", "/users/" + Child))["nickname"], Is.EqualTo("はな"), "the same code opens the same account");
    }

    [TestCase("GET", "/users/kodomo")]
    [TestCase("POST", "/users")]
    [TestCase("PUT", "/users")]
    [TestCase("DELETE", "/users")]
    [TestCase("GET", "/enquetes/kodomo")]
    [TestCase("POST", "/enquetes")]
    [TestCase("PUT", "/enquetes")]
    [TestCase("POST", "/userdata/progress_patch2")]
    [TestCase("PUT", "/userdata/progress_patch2_completed")]
    [TestCase("POST", "/userdata/score")]
    public async Task NobodyElseReachesAChild(string method, string path)
    {
        // Gives the child a questionnaire and a progress entry, so the checks at the end can tell
        // whether the stranger changed or removed anything.
        await Home.Get("POST", "/enquetes", new { code = Child, company = "kojin" });
        Server.Correct(Child, "010", 2, 5);

        // One body serves all the routes: it names the child in each field a route may read,
        // beside the stranger's own parent code, which must not open the way.
        var body = new { code = Child, nickname = "x", company = "x", user_codes = new[] { Child }, patched_ids = new[] { 1 }, parent_code = Stranger.ParentCode, user_code = Child };
        var (status, data) = await Stranger.Ask(method, path, method == "GET" ? null : body);

        Assert.That((status, data), Is.EqualTo((403, (object?)null)));
        Assert.That((string?)(await Home.Get("GET", "/users/" + Child))["nickname"], Is.EqualTo("はな"));
        Assert.That((string?)(await Home.Get("GET", "/enquetes/" + Child))["company"], Is.EqualTo("kojin"));
        Assert.That((await Home.Get("POST", "/userdata/progress_patch2", body))[0]!["progresses"]!.AsArray(), Has.Count.EqualTo(1));
    }

    [Test]
    public async Task AChildSentAgainIsChangedAndOneDeletedAgainStaysGone()
    {
        await Home.Get("POST", "/enquetes", new { code = Child, company = "kojin" });
        // A POST with a known code changes that child rather than failing or adding a second one.
        await Home.Get("POST", "/users", new { code = Child, nickname = "はなちゃん", avatar = "04", slot_no = 2 });
        Assert.That((string?)(await Home.Get("GET", "/users/" + Child))["nickname"], Is.EqualTo("はなちゃん"));

        Assert.That((await Home.Ask("DELETE", "/users", new { code = Child })).Status, Is.EqualTo(200));
        // Deleting again answers 200 as well, so a client that repeats a request gets no error.
        Assert.That((await Home.Ask("DELETE", "/users", new { code = Child })).Status, Is.EqualTo(200));
        Assert.That((await Home.Ask("GET", "/users/" + Child)).Status, Is.EqualTo(404));

        // The child is created again under the same code, which shows that the old questionnaire
        // does not come back with it.
        await Home.Get("POST", "/users", new { code = Child, nickname = "新" });
        Assert.That((await Home.Ask("GET", "/enquetes/" + Child)).Status, Is.EqualTo(404), "the questionnaire went with the child");
    }

    [Test]
    public async Task WhatIsTooLargeIsNamedAndNotKept()
    {
        var name = new string('あ', 101);
        // Goes to Handle directly because Ask returns only the status and data, while this test
        // reads the whole answer. Both bad fields, code and nickname, must be named in that one
        // answer.
        using var answer = await Server.Handle(new("PUT", new Uri(Device.Host + "/users"), "Token " + Home.Token,
            new MemoryStream(Encoding.UTF8.GetBytes($$"""{ "code": "../x", "nickname": "{{name}}" }"""))));
        Assert.That(answer.Status, Is.EqualTo(422));
        Assert.That(await new StreamReader(answer.Body).ReadToEndAsync(), Does.Contain("\"code\":\"nickname\"").And.Contain("\"code\":\"code\""));

        // 2 << 20 is 2,097,152 characters, refused for size with 413. The next request is valid
        // JSON but a string instead of an object, which gives 400. Neither may touch the stored
        // nickname.
        Assert.That((await Home.Ask("PUT", "/users", new { code = Child, nickname = new string('x', 2 << 20) })).Status, Is.EqualTo(413));
        Assert.That((await Home.Ask("PUT", "/users", "no record")).Status, Is.EqualTo(400));
        Assert.That((string?)(await Home.Get("GET", "/users/" + Child))["nickname"], Is.EqualTo("はな"));
    }

    [Test]
    public async Task NoFileHoldsAParentCode()
    {
        // Sends the code in the body too, then restarts and signs in, so that several ways of
        // writing it to disk are tried before the search.
        await Home.Get("PUT", "/parent", new { code = Home.ParentCode, first_name = "太郎", last_name = "山田" });
        Restart();
        await new Device(Server, Home.ParentCode).SignIn();
        // Stops the server first, so the files are complete and can be read.
        Server.Dispose();

        foreach (var file in Directory.EnumerateFiles(Data, "*", SearchOption.AllDirectories))
            Assert.That(File.ReadAllBytes(file).AsSpan().IndexOf(Encoding.UTF8.GetBytes(Home.ParentCode)), Is.EqualTo(-1), file);
    }

    [Test]
    public async Task ADamagedDatabaseGivesWayToTheLastGoodOne()
    {
        Restart();
        await Home.SignIn(); // this start finds the child in a sound file, and keeps a copy
        Server.Dispose();
        File.WriteAllText(Path.Combine(Data, "server.sqlite3"), "not a database at all, but long enough to look like a file of some kind");
        // The write-ahead log may hold pages of the old database. Without it, only the kept copy
        // can bring the child back.
        File.Delete(Path.Combine(Data, "server.sqlite3-wal"));

        Restart();
        var again = await new Device(Server, Home.ParentCode).SignIn();

        Assert.That((string?)(await again.Get("GET", "/users/" + Child))["nickname"], Is.EqualTo("はな"));
        Assert.That(Log, Has.One.Contains("damaged"));
    }
}
