/*
 * Checks how HTTPClient behaves when the server refuses, stalls or breaks off. A ScriptedServer
 * answers from a callback and records what it was asked, so tests can compare the exact sequence
 * of requests. Listen collects the client's events in the order they are raised, and Fails
 * describes the expected exception. The client and its events are static, so each test sets up its
 * server before it sends anything.
 */
using System.Net;
using Tavik.API;
using Tavik.API.APIClient;
using Tavik.API.MoveData;

namespace Tests.Storage;

public sealed class HTTPClientTest
{
    private const string Empty = """{"data":{}}""";

    [Test]
    public async Task AnOldTokenIsRenewedOnceAndTheRequestRepeated()
    {
        // The login is matched by its path first, then the new token, and everything else is
        // refused. So /parent gets 401, the login yields "new", and the repeated /parent succeeds.
        using var server = new ScriptedServer(asked =>
            asked.Path == "/parent/authentication" ? (200, """{"data":{"token":"new"}}""")
            : asked.Token == "Token new" ? (200, """{"data":{"email":"a@b.c"}}""")
            : (401, ""));

        Assert.That((await Parent.Get())?.Email, Is.EqualTo("a@b.c"));
        Assert.That(server.Requests.Select(asked => asked.Path), Is.EqualTo(new[] { "/parent", "/parent/authentication", "/parent" }));
        Assert.That(server.Requests[1].Body, Does.Contain(QuenteralNative.GetParentCode()));
    }

    [Test]
    public void AServerThatTakesNoTokenIsNotAskedForEver()
    {
        // The login works but its token is refused too. The client renews once and gives up:
        // request, login, repeated request make 3.
        using var server = new ScriptedServer(asked => asked.Path == "/parent/authentication" ? (200, """{"data":{"token":"new"}}""") : (401, ""));

        Assert.That(Parent.Get, Fails("StatusCode:401", HttpStatusCode.Unauthorized));
        Assert.That(server.Requests, Has.Count.EqualTo(3));
    }

    [Test]
    public void ARefusedParentCodeEndsTheRequest()
    {
        // Here the login itself is refused, so there is nothing to repeat the request with and it
        // stays at 2.
        using var server = new ScriptedServer(_ => (401, ""));

        Assert.That(Parent.Get, Fails("StatusCode:401", HttpStatusCode.Unauthorized));
        Assert.That(server.Requests, Has.Count.EqualTo(2));
    }

    /// <summary>
    /// A GET answered with 404 has a message of its own; the others carry the number, as does a GET
    /// answered with 401 in the tests above.
    /// </summary>
    [TestCase("GET", 404, "ClientError")]
    [TestCase("POST", 422, "StatusCode:422")]
    [TestCase("DELETE", 500, "StatusCode:500")]
    [TestCase("GET", 503, "StatusCode:503")]
    public void ARefusalIsAFailureWithItsStatus(string method, int status, string message)
    {
        using var server = new ScriptedServer(_ => (status, Empty));
        var raised = Listen();

        Assert.That(() => method == "GET" ? Parent.Get() : HTTPClient.Send<Parent>("{}", "/parent", method), Fails(message, (HttpStatusCode)status));
        // A refusal raises no "success". Only 503 adds "unavailable", after "end", and sets
        // IsUnavailable.
        Assert.That(raised, Is.EqualTo(status == 503 ? ["start", "end", "unavailable"] : new[] { "start", "end" }));
        Assert.That(Server.Instance.IsUnavailable, Is.EqualTo(status == 503));
    }

    /// <summary>
    /// Both a 404 with null data and a 200 without a data member come back as null, so callers of
    /// the data move check for null where other requests throw.
    /// </summary>
    [TestCase(404, """{"data":null}""")]
    [TestCase(200, """{"meta":{}}""")]
    public async Task ADataMoveThatIsTurnedDownHasNoData(int status, string body)
    {
        using var server = new ScriptedServer(_ => (status, body));

        Assert.That(await HTTPClient.SendAndGetResponse<MoveDataPopRequest, MoveDataPopResponse>(new() { MoveCode = "wrong" }, "/move_data/pop"), Is.Null);
    }

    [Test]
    public async Task OneRequestAtATimeInTheOrderOfAsking()
    {
        var (inFlight, most) = (0, 0);
        using var server = new ScriptedServer(async (_, _) =>
        {
            // Counts the requests being answered at this moment and keeps the highest count. The
            // short delay holds each one open, so a second request sent too early would raise it
            // to 2.
            most = Math.Max(most, Interlocked.Increment(ref inFlight));
            await Task.Delay(2);
            Interlocked.Decrement(ref inFlight);
            return (200, new StringContent(Empty));
        });

        await Task.WhenAll(Enumerable.Range(1, 8).Select(number => HTTPClient.Get<Parent>("/" + number)));

        Assert.That(most, Is.EqualTo(1));
        Assert.That(string.Concat(server.Requests.Select(asked => asked.Path)), Is.EqualTo("/1/2/3/4/5/6/7/8"));
    }

    [Test]
    public async Task AServerThatFallsSilentOrDiesFreesTheWayForTheNextRequest()
    {
        using var server = new ScriptedServer(async (asked, cancel) =>
        {
            // Ends only when the client gives up and the token is cancelled.
            if (asked.Path == "/silent")
                await Task.Delay(Timeout.Infinite, cancel);
            // The status 200 arrives properly and the body breaks afterwards, so the failure
            // happens while reading the content.
            return (200, asked.Path == "/dying" ? new StreamContent(new BrokenStream("""{"data":{"email":"a@""")) : new StringContent(Empty));
        });
        HTTPClient.TimeOut = TimeSpan.FromMilliseconds(20);
        var raised = Listen();

        Assert.That(() => HTTPClient.Get<Parent>("/silent"), Throws.InstanceOf<HttpRequestException>());
        Assert.That(() => HTTPClient.Get<Parent>("/dying"), Throws.InstanceOf<HttpRequestException>());
        Assert.That(await Parent.Get(), Is.Not.Null);
        // Each of the two failures still raises "end", which is what listeners can rely on to undo
        // "start". In the good case "success" comes after "end".
        Assert.That(raised, Is.EqualTo(new[] { "start", "network", "end", "start", "network", "end", "start", "end", "success" }));
    }

    [Test]
    public async Task NoLogLineHoldsACode()
    {
        // Makes the client send every kind of secret: the first lookup has no body and gets 401,
        // the login carries the parent code in its body, and the token "hidden" is accepted from
        // then on.
        using var server = new ScriptedServer(asked => asked.Token == "Token hidden" ? (200, Empty) : asked.Body == "" ? (401, "") : (200, """{"data":{"token":"hidden"}}"""));

        await User.Find("abcdef");
        await new User { NickName = "Mia" }.Save();

        // Without this, a log that received nothing would pass the next check.
        Assert.That(server.Lines, Is.Not.Empty);
        Assert.That(string.Join("\n", server.Lines), Does.Not.Contain("abcdef").And.Not.Contain("hidden").And.Not.Contain("Mia").And.Not.Contain(QuenteralNative.GetParentCode()));
    }

    /// <summary>
    /// Call it before the first request; the list goes on filling after it is returned.
    /// </summary>
    private static List<string> Listen()
    {
        var raised = new List<string>();
        HTTPClient.OnStart += () => raised.Add("start");
        HTTPClient.OnSuccess += () => raised.Add("success");
        HTTPClient.OnNetworkError += () => raised.Add("network");
        HTTPClient.OnServiceUnavailable += () => raised.Add("unavailable");
        HTTPClient.OnEnd += () => raised.Add("end");
        return raised;
    }

    private static NUnit.Framework.Constraints.IResolveConstraint Fails(string message, HttpStatusCode status) =>
        Throws.InstanceOf<HttpRequestException>().With.Message.EqualTo(message).And.Property("StatusCode").EqualTo(status);

    /// <summary>Ends in the middle, as a connection does.</summary>
    private sealed class BrokenStream(string start) : MemoryStream(System.Text.Encoding.UTF8.GetBytes(start))
    {
        public override ValueTask<int> ReadAsync(Memory<byte> buffer, CancellationToken cancel = default) =>
            Position < Length ? base.ReadAsync(buffer, cancel) : throw new IOException("the connection broke off");

        /// <summary>
        /// Fails at once, so a reader that copies the body instead of reading it piece by piece
        /// meets the break as well.
        /// </summary>
        public override Task CopyToAsync(Stream destination, int bufferSize, CancellationToken cancel) =>
            throw new IOException("the connection broke off");
    }
}
