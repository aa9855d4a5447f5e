/*
 * Checks how the server keeps play results and hands out stage corrections. Results posted to
 * /userdata/score are stored once even if sent again; corrections queued with Server.Correct come
 * back from progress_patch2 until progress_patch2_completed names their ids. Requests go out
 * through Home from ServerFixture, and the first test also reads the server's database file.
 */
using SQLite;

namespace Tests.Serving;

public sealed class PlaysTest : ServerFixture
{
    /// <summary>
    /// The results of one upload differ only in finished_at, so that alone tells them apart. The
    /// score of 80 is what the query on Points looks for.
    /// </summary>
    private static object Results(string parent, string child, params long[] finished) => new
    {
        parent_code = parent,
        user_code = child,
        score_datas = finished.Select(at => new { grade = 1, stage = 3, in_game_category = 1000000, fst_sub_category = 1010000, snd_sub_category = 0, medal = 2, score = 80, sub_category_stage = 3, progress = "G1-C3", finished_at = at, content_ver = "1.0" }),
    };

    [Test]
    public async Task APlaySentTwiceIsKeptOnce()
    {
        await Home.Get("POST", "/userdata/score?t=1", Results(Home.ParentCode, Child, 100, 200));
        await Home.Get("POST", "/userdata/score?t=2", Results(Home.ParentCode, Child, 200, 300));
        Assert.That((await Home.Ask("POST", "/userdata/score", Results("Nobody234567", Child, 400))).Status, Is.EqualTo(401));
        // 101 results in one upload are refused as a whole: none of the times 1000 to 1100 is in
        // the table below.
        Assert.That((await Home.Ask("POST", "/userdata/score", Results(Home.ParentCode, Child, [.. Enumerable.Range(1000, 101).Select(at => (long)at)]))).Status, Is.EqualTo(422));

        // Stopped early so that the file can be read by itself. Stop disposes the server once
        // more, so Dispose has to bear a second call.
        Server.Dispose();
        using var db = new SQLiteConnection(Path.Combine(Data, "server.sqlite3"));
        Assert.That(db.QueryScalars<long>("SELECT FinishedAt FROM Score WHERE ChildCode = ? AND Points = 80 ORDER BY 1", Child), Is.EqualTo(new long[] { 100, 200, 300 }));
    }

    [Test]
    public async Task ResultsBringBackAChildWhoseRecordWasLost()
    {
        // No step has created "lost23"; the upload alone makes the record, with "00" as its
        // avatar.
        await Home.Get("POST", "/userdata/score", Results(Home.ParentCode, "lost23", 100));
        Assert.That((string?)(await Home.Get("GET", "/users/lost23"))["avatar"], Is.EqualTo("00"));
    }

    [Test]
    public async Task ACorrectionWaitsUntilItIsReportedDone()
    {
        Assert.That(Server.Correct("nobody", "010", 2, 5), Is.False);
        Server.Correct(Child, "010", 2, 5);
        Server.Correct(Child, "040", 1, 9);

        var asked = new { user_codes = new[] { "nobody", Child } };
        var answer = (await Home.Get("POST", "/userdata/progress_patch2", asked)).AsArray();
        Assert.That(answer, Has.Count.EqualTo(1));
        Assert.That((string?)answer[0]!["user_code"], Is.EqualTo(Child));
        var first = answer[0]!["progresses"]![0]!;
        Assert.That(((string?)first["category"], (int)first["grade"]!, (int)first["stage"]!), Is.EqualTo(("010", 2, 5)));

        // Only the first id is reported, so the correction for "040" has to be handed out again.
        await Home.Get("PUT", "/userdata/progress_patch2_completed", new { patched_ids = new[] { (int)first["patch_id"]! } });
        var left = (await Home.Get("POST", "/userdata/progress_patch2", asked))[0]!["progresses"]!.AsArray();
        Assert.That(left.Select(correction => (string?)correction!["category"]), Is.EqualTo(new[] { "040" }));
    }
}
