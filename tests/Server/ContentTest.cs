/*
 * Checks what the server hands out from its content folder: notices, shop archives and the master
 * lists. The first two tests write small files into Content and ask for them as a client would.
 * The last one starts a second server on the project's own content and checks that its lists and
 * notices fit together.
 */
using FamilyServer;
using Workshop;

namespace Tests.Serving;

public sealed class ContentTest : ServerFixture
{
    [Test]
    public async Task NoticesComeNewestFirstAndLoseTheirMarkForTheParentWhoReadThem()
    {
        Directory.CreateDirectory(Path.Combine(Content, "notices"));
        // A notice is a title, a date, an empty line and the body. The number that begins the file
        // name is its id in the address, here /informations/1.
        File.WriteAllText(Path.Combine(Content, "notices", "1 old.txt"), "いち\n2026-01-01\n\n本文\n\n二行目\n");
        File.WriteAllText(Path.Combine(Content, "notices", "2 new.txt"), "に\n2026-02-01\n\n本文");
        // Has no date or body, so it is left out of the list and its name appears in the log.
        File.WriteAllText(Path.Combine(Content, "notices", "3 broken.txt"), "only a title");

        // This request marks the notice as read for Home, so it must come before the list is
        // fetched. The empty line inside the body stays, and the line break at the end goes.
        Assert.That((string?)(await Home.Get("GET", "/informations/1"))["body"], Is.EqualTo("本文\n\n二行目"));

        var seen = (await Home.Get("GET", "/informations"))["informations"]!.AsArray();
        Assert.That(seen.Select(notice => ((string?)notice!["title"], (bool)notice["unread"]!)), Is.EqualTo(new[] { ("に", true), ("いち", false) }));
        var others = (await Stranger.Get("GET", "/informations"))["informations"]!.AsArray();
        Assert.That(others.Select(notice => (bool)notice!["unread"]!), Is.All.True);
        Assert.That(Log, Has.Some.Contains("3 broken.txt"));
    }

    [Test]
    public async Task OnlyArchivesThatAreThereHaveAnAddress()
    {
        Directory.CreateDirectory(Path.Combine(Content, "downloads"));
        File.WriteAllText(Path.Combine(Content, "operas.json"), """[{ "code": "0101", "base_name": "0101", "summary": "あらすじ" }, { "code": "0102" }]""");
        File.WriteAllText(Path.Combine(Content, "downloads", "p_0101.zip"), "the archive");
        // The answer spells the key "summay", while operas.json has "summary".
        Assert.That((string?)(await Home.Get("GET", "/shop/operas"))[0]!["summay"], Is.EqualTo("あらすじ"));

        // Only 0101 has an archive: 0102 is listed without a file, and 9999 is not listed, so one
        // entry comes back.
        var answer = await Home.Get("POST", "/shop/operas/download", new { codes = new[] { "0101", "0102", "9999" } });

        Assert.That((string?)answer["content_idx_url"], Is.Empty);
        Assert.That(answer["code_contents"]!.AsArray(), Has.Count.EqualTo(1));
        var address = (string)answer["code_contents"]![0]!["content_url_purchase"]!;
        // The address is already complete and the answer is the bare archive without an envelope,
        // so Transfer is used instead of Ask.
        Assert.That((await Home.Transfer("GET", address, [])).Body, Is.EqualTo("the archive"u8.ToArray()));
        // These try to leave the folder, plainly and with an encoded slash, then ask for a missing
        // archive and for no name. Uri folds the first into /operas.json before the server sees
        // it.
        foreach (var path in (string[])["../operas.json", "..%2Foperas.zip", "none.zip", ""])
            Assert.That((await Home.Ask("GET", "/downloads/" + path)).Status, Is.EqualTo(404), path);
    }

    /// <summary>What the project brings along: each list leads to the next, and no notice is dropped.</summary>
    [Test]
    public async Task TheOwnContentHangsTogether()
    {
        var sources = Path.Combine(Checkout.Find()!, "built", "server");
        using var server = new HomeServer(Path.Combine(Root, "own"), sources, Log.Add);
        var parent = await new Device(server, "Parent234567").SignIn();

        // Each triple is a list, the list above it and the field that joins them: the school_code
        // of a teacher must be a code in schools.
        foreach (var (list, above, link) in ((string, string, string)[])[
            ("school_groups", "companies", "company_code"), ("schools", "school_groups", "school_groups_code"), ("teachers", "schools", "school_code")])
        {
            // The empty code is added so that an entry may belong to nothing above it.
            var codes = (await parent.Get("GET", "/master/" + above)).AsArray().Select(entry => (string?)entry!["code"]).Append("").ToList();
            foreach (var entry in (await parent.Get("GET", "/master/" + list)).AsArray())
                Assert.That(codes, Does.Contain((string?)entry![link]), $"{list} {entry["code"]}");
        }

        var notices = (await parent.Get("GET", "/informations"))["informations"]!.AsArray();
        // An unreadable notice would be missing from the list, so comparing with the number of
        // files reveals it.
        Assert.That(notices, Has.Count.EqualTo(Directory.GetFiles(Path.Combine(sources, "notices")).Length));
        Assert.That(notices.Select(notice => ((string)notice!["title"]!).Length), Is.All.LessThan(28), "longer titles are cut in the list");
        Assert.That((string?)(await parent.Get("GET", "/version"))["required"], Is.Not.Empty);
    }
}
