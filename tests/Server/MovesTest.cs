/*
 * Moves a family's archive from one device to another through the /move_data routes: push, upload
 * and push_completed on the sending side, then pop, download and pop_completed on the receiving
 * side. Home sends and Stranger receives; both come signed in from ServerFixture, and Key builds
 * the move_code that the two share. One test walks the whole way, the others skip, repeat or spoil
 * a step and check the status codes and what is left in the moves folder.
 */
using System.IO.Compression;
using System.Text;
using System.Text.Json.Nodes;

namespace Tests.Serving;

public sealed class MovesTest : ServerFixture
{
    private const string Password = "Pass23";

    /// <summary>
    /// Built anew at each use, because Home is replaced before every test. The parent code and the
    /// password are joined by a dot, which gives "HomeHome2345.Pass23" with the fixture's family.
    /// </summary>
    private object Key => new { move_code = $"{Home.ParentCode}.{Password}" };

    [Test]
    public async Task AFamilyMovesToAnotherDevice()
    {
        var archive = Archive("usr/kodomo/user.dat");
        var upload = await Push();
        Assert.That((await Home.Ask("POST", "/move_data/push_completed", Key)).Status, Is.EqualTo(404), "nothing has been uploaded");
        Assert.That((await Home.Transfer("PUT", upload, archive)).Status, Is.EqualTo(200));
        Assert.That((await Stranger.Ask("POST", "/move_data/pop", Key)).Status, Is.EqualTo(404), "the old device is not ready");
        await Home.Get("POST", "/move_data/push_completed", Key);

        var pop = await Stranger.Get("POST", "/move_data/pop", Key);
        Assert.That((string?)pop["parent_code"], Is.EqualTo(Home.ParentCode));
        Assert.That((await Stranger.Transfer("GET", (string)pop["local_data_url"]!, [])).Body, Is.EqualTo(archive));
        await Stranger.Get("POST", "/move_data/pop_completed", Key);

        Assert.That((await Stranger.Ask("GET", "/parent")).Status, Is.EqualTo(401), "the new device signs in again, now with the family's code");
        var moved = await new Device(Server, Home.ParentCode).SignIn();
        Assert.That((string?)(await moved.Get("GET", "/users/" + Child))["nickname"], Is.EqualTo("はな"));
        Assert.That((await Home.Ask("POST", "/move_data/cancel", Key)), Is.EqualTo((409, (JsonNode?)null)), "the old device stays locked");
    }

    [Test]
    public async Task OnlyTheReceiverMayFetchAgain()
    {
        await Home.Transfer("PUT", await Push(), Archive("x"));
        await Home.Get("POST", "/move_data/push_completed", Key);
        // No pop comes first here: the report alone makes Stranger the receiver. From then on
        // Stranger may pop again, while a third device with the same correct key gets 404.
        await Stranger.Get("POST", "/move_data/pop_completed", Key);

        await Stranger.SignIn(); // the last answer was lost, so it still has its old code
        await Stranger.Get("POST", "/move_data/pop", Key);
        var third = await new Device(Server, "Third2345678").SignIn();
        Assert.That((await third.Ask("POST", "/move_data/pop", Key)).Status, Is.EqualTo(404));
    }

    [Test]
    public async Task ACancelledMoveCannotBeFetched()
    {
        await Home.Transfer("PUT", await Push(), Archive("x"));
        await Home.Get("POST", "/move_data/push_completed", Key);
        // Knowing the key is not enough to cancel, since Stranger belongs to another family.
        Assert.That((await Stranger.Ask("POST", "/move_data/cancel", Key)).Status, Is.EqualTo(403));
        await Home.Get("POST", "/move_data/cancel", Key);

        Assert.That((await Stranger.Ask("POST", "/move_data/pop", Key)).Status, Is.EqualTo(404));
        Assert.That(Directory.GetFiles(Path.Combine(Data, "moves")), Is.Empty);
        await Home.Get("POST", "/move_data/cancel", Key); // the answer was lost: the device must open all the same
    }

    [Test]
    public async Task AWrongKeyOpensNothing()
    {
        await Home.Transfer("PUT", await Push(), Archive("x"));
        await Home.Get("POST", "/move_data/push_completed", Key);
        // In turn: wrong password, another family's code, empty password, no dot, nothing but the
        // dot. The answer is the same 404 without a body each time, so it does not tell which half
        // was wrong.
        foreach (var key in (string[])["HomeHome2345.wrong2", "Stranger2345.Pass23", "HomeHome2345.", "HomeHome2345", "."])
            Assert.That(await Stranger.Ask("POST", "/move_data/pop", new { move_code = key }), Is.EqualTo((404, (JsonNode?)null)), key);
    }

    [Test]
    public async Task ArchivesThatNoDeviceCouldUnpackAreRefused()
    {
        var whole = Archive("a.txt");
        // Nothing at all, a text that is no zip, a zip without its last 10 bytes, which cuts into
        // the end record that readers look for, and an entry whose path climbs out of the target
        // folder.
        foreach (var bad in (byte[][])[[], Encoding.UTF8.GetBytes("<html>502</html>"), whole[..^10], Archive("../a.txt")])
        {
            Assert.That((await Home.Transfer("PUT", await Push(), bad)).Status, Is.EqualTo(422));
            Assert.That((await Home.Ask("POST", "/move_data/push_completed", Key)).Status, Is.EqualTo(404));
        }

        // The archive itself is sound here, so the 404 comes from the address, which no push has
        // handed out.
        Assert.That((await Home.Transfer("PUT", Device.Host + "/move_data/archives/invented", whole)).Status, Is.EqualTo(404));
        Assert.That(Directory.GetFiles(Path.Combine(Data, "moves")), Is.Empty);
    }

    private async Task<string> Push() => (string)(await Home.Get("POST", "/move_data/push", Key))["presigned_url"]!;

    private static byte[] Archive(string entry)
    {
        var bytes = new MemoryStream();
        // The block must end before ToArray: ZipArchive writes its directory only when disposed.
        // MemoryStream.ToArray still works on the stream that this closes.
        using (var zip = new ZipArchive(bytes, ZipArchiveMode.Create))
        using (var content = zip.CreateEntry(entry).Open())
            content.Write(Encoding.UTF8.GetBytes(string.Join(' ', Enumerable.Range(0, 1000))));
        return bytes.ToArray();
    }
}
