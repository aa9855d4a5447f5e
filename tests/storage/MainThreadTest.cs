/*
 * Runs requests inside the frame loop of GameTest, where work that awaits continues only while
 * Frames is called. One test checks the thread that events arrive on, the other that an abandoned
 * request does not block the queue.
 */
using Engine;
using Tavik.API;
using Tavik.API.APIClient;
using Tests.Engine;

namespace Tests.Storage;

public sealed class MainThreadTest : GameTest
{
    [Test]
    public void WhoListensToRequestsIsCalledBetweenFrames()
    {
        using var server = new ScriptedServer(async (_, _) =>
        {
            // Lets the answer come from a pool thread, so the events reach the test's thread only
            // if the client brings them back.
            await Task.Delay(1).ConfigureAwait(false);
            return (200, new StringContent("""{"data":{}}"""));
        });
        var threads = new List<int>();
        HTTPClient.OnStart += Note;
        HTTPClient.OnSuccess += Note;
        HTTPClient.OnEnd += Note;

        var requests = new[] { Parent.Get(), Parent.Get() };
        // Awaiting here would stop the frames the requests depend on. After 1000 rounds the loop
        // ends, so a stuck request fails the assertion instead of hanging.
        for (var patience = 1000; patience > 0 && !requests.All(request => request.IsCompleted); patience--)
        {
            Frames(1);
            Thread.Sleep(1);
        }

        // Two requests with start, success and end each make 6 calls.
        Assert.That(threads, Has.Count.EqualTo(6).And.All.EqualTo(Environment.CurrentManagedThreadId));

        void Note() => threads.Add(Environment.CurrentManagedThreadId);
    }

    [Test]
    public void ARequestWhoseScreenHasGoneLetsTheNextOnePass()
    {
        // Holds the first answer back until the screen is gone, so its request is surely
        // unfinished at that point.
        var answer = new TaskCompletionSource();
        using var server = new ScriptedServer(async (_, _) =>
        {
            await answer.Task.ConfigureAwait(false);
            return (200, new StringContent("""{"data":{}}"""));
        });
        var screen = Scenes.Spawn(new Node("screen"));
        screen.Run(() => Parent.Get());
        Frames(1);
        screen.DestroyNow();
        answer.SetResult();

        var next = Parent.Get();
        for (var patience = 1000; patience > 0 && !next.IsCompleted; patience--)
        {
            Frames(1);
            Thread.Sleep(1);
        }

        Assert.That(next.IsCompletedSuccessfully);
    }
}
