/*
 * Uploads scores through the real client against a ScriptedServer and checks what goes out and how
 * failures come back. Each upload test first builds the server, because that sets the app's web
 * client, and then initializes the network manager before calling ApiResult.Send. The failure
 * cases matter because a caller takes silence for success. They also check that one failed upload
 * does not block the next.
 */
using Corvane2018.InGame;
using Tavik.API.APIClient;

namespace Tests.Storage;

public sealed class ScoreUploadTest
{
    private static readonly ApiUserScore_Send Plays = new()
    {
        parent_code = "parent",
        user_code = "child",
        score_datas = [new(new Result(Category.Reading, 1, 2, 30, new DateTime(2026, 4, 1, 10, 0, 0)))],
    };

    [Test]
    public async Task APlayTravelsWithItsCodes()
    {
        // The server has to exist before Connect, since its constructor puts itself behind the
        // app's HTTP client.
        using var server = new ScriptedServer(_ => (200, "{}"));
        await Connect();

        await ApiResult.Send(Plays);

        // A DateTime without a kind counts as local time, so the expected seconds depend on the
        // machine's time zone and are calculated here instead of written down.
        var finished = new DateTimeOffset(new DateTime(2026, 4, 1, 10, 0, 0)).ToUnixTimeSeconds();
        Assert.That(server.Requests.Single().Path, Is.EqualTo("/userdata/score"));
        // With two dollar signs single braces are plain JSON and only {{finished}} is filled in.
        // Removing the line endings joins the lines into the compact form that is sent.
        Assert.That(server.Requests.Single().Body, Is.EqualTo($$"""
            {"parent_code":"parent","user_code":"child","score_datas":[{
            "grade":1,"stage":2,"in_game_category":1000000,"fst_sub_category":1010000,"snd_sub_category":0,
            "medal":1,"score":30,"sub_category_stage":2,"progress":"G1-C2","finished_at":{{finished}},"content_ver":"1.0"}]}
            """.ReplaceLineEndings("")));
    }

    /// <summary>Rows are marked as sent when no failure comes: whatever was not surely taken must be one.</summary>
    [TestCase(500, """{"meta":{"status":500}}""")]
    [TestCase(404, "{}")]
    [TestCase(200, "<html>please sign in to the hotel's network</html>")]
    [TestCase(200, "")]
    [TestCase(200, "null")]
    public async Task AnUploadThatWasNotSurelyTakenFailsAndFreesTheWay(int status, string body)
    {
        // One answer for each upload: the bad one first, then a good one. A third request would
        // find the queue empty and throw.
        var answers = new Queue<(int, string)>([(status, body), (200, "{}")]);
        using var server = new ScriptedServer((_, _) =>
        {
            var (nextStatus, nextBody) = answers.Dequeue();
            // The cast is needed because a Task of a tuple holding StringContent does not convert
            // to one holding HttpContent.
            return Task.FromResult((nextStatus, (HttpContent)new StringContent(nextBody)));
        });
        await Connect();

        // Both uploads start before either is awaited, so the second is already under way when the
        // first one fails.
        var refused = ApiResult.Send(Plays);
        var taken = ApiResult.Send(Plays);

        Assert.That(() => refused, Throws.Exception);
        Assert.That(await taken, Is.Not.Null);
        // The refused task has ended by now, so its Exception is set, and InnerException takes the
        // real error out of the AggregateException. With status 200 only the failure itself is
        // checked, not its text.
        if (status != 200)
            Assert.That(refused.Exception!.InnerException!.ToString(), Does.EndWith(body));
    }

    [Test]
    public async Task ASilentServerHoldsTheNextUploadForAWhileOnly()
    {
        using var server = new ScriptedServer(async (_, cancel) =>
        {
            // This wait ends only when the client cancels the request, so the 20 milliseconds of
            // waitTime are what bring the TimeoutException.
            await Task.Delay(Timeout.Infinite, cancel);
            return default;
        });
        await CorvaneNetworkManager.Instance.Initialize(new HttpConnector { waitTime = TimeSpan.FromMilliseconds(20) }, "http://family.test", "v1/");

        var uploads = new[] { ApiResult.Send(Plays), ApiResult.Send(Plays) };

        Assert.That(() => uploads[0], Throws.InstanceOf<TimeoutException>());
        Assert.That(() => uploads[1], Throws.InstanceOf<TimeoutException>());
        // Two recorded requests show that the second upload did go out and did not fail merely
        // along with the first.
        Assert.That(server.Requests, Has.Count.EqualTo(2));
    }

    [Test]
    public async Task WithoutAServerNothingIsSent()
    {
        using var server = new ScriptedServer(_ => (200, "{}")) { IsGone = true };
        await Connect();

        // IsGone affects only the /version request, so a score that was sent would still be
        // answered with 200. The exception therefore comes from what Look found, and Look has to
        // run again after IsGone changes.
        await Reachability.Look();
        Assert.That(() => ApiResult.Send(Plays), Throws.Exception.With.Message.EqualTo("ConnectFailed Exception"));

        server.IsGone = false;
        await Reachability.Look();
        Assert.That(await ApiResult.Send(Plays), Is.Not.Null);
    }

    [TestCase("404 Not Found", true, 404)]
    [TestCase("Connection refused", false, 0)]
    public void AnErrorTellsWhetherTheServerAnswered(string error, bool answered, int status)
    {
        // An error text beginning with a status number means that the server answered: "404 Not
        // Found" gives 404. Without a number the status is 0, and ToString gives the text back
        // unchanged.
        var failure = new WebRequestErrorException(new HttpRequestMessage(), error, "");
        Assert.That((failure.HasResponse, (int)failure.StatusCode, failure.ToString()), Is.EqualTo((answered, status, error)));
    }

    private static Task Connect() => CorvaneNetworkManager.Instance.Initialize(new HttpConnector(), "http://family.test", "v1/");
}
