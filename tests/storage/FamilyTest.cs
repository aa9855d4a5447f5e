/*
 * Plays whole scenarios of the client API, first with no host at all and then with a HomeServer
 * behind a loopback host, as the constructor argument says. Start gives each test a temporary
 * folder and tells Server which address to use, and Stop undoes this in reverse dependency order.
 * The tests go through the client's own classes for family, children, questionnaires, plays and
 * the data move, so both ways of reaching the server must give the same answers. Folders, Web and
 * Server hold static state, which is why the order in Start and Stop matters.
 */
using System.Net;
using Corvane2018.InGame;
using Engine;
using FamilyServer;
using Microsoft.AspNetCore.Builder;
using ServerHost;
using Tavik.API;
using Tavik.API.APIClient;
using Tavik.API.Master;
using Tavik.API.MoveData;
using Workshop;

namespace Tests.Storage;

/// <summary>The app against its real server: inside the process, and over HTTP as several devices reach it.</summary>
[TestFixture(false)]
[TestFixture(true)]
public sealed class FamilyTest(bool overHttp)
{
    /// <summary>
    /// Read when the fixture is constructed, before Start points Folders.Content at the built
    /// files, so Stop can put the earlier value back.
    /// </summary>
    private readonly string _contentBefore = Folders.Content;
    private string _folder = "";
    private HomeServer? _server;
    private WebApplication? _host;

    [SetUp]
    public async Task Start()
    {
        _folder = Directory.CreateTempSubdirectory("family").FullName;
        Folders.Under(_folder);
        Folders.Content = Path.Combine(Checkout.Find()!, "built");
        if (overHttp)
        {
            _server = new HomeServer(Folders.Server, Path.Combine(Folders.Content, "server"), Log.Line);
            _host = await Loopback.Open(_server, 0);
        }

        // Without a host the address is an empty string. With one, Single throws unless the host
        // listens on exactly one address.
        Server.UseAddress(_host?.Urls.Single() ?? "");
    }

    [TearDown]
    public async Task Stop()
    {
        Folders.Content = _contentBefore;
        Web.Reset();
        // The host goes before the server it passes requests to, and the folder is deleted last,
        // when neither runs any more. In the run without HTTP both are null and are skipped.
        if (_host != null)
            await _host.DisposeAsync();
        _server?.Dispose();
        Directory.Delete(_folder, recursive: true);
    }

    [Test]
    public async Task AFamilySettlesIn()
    {
        var parent = (await Parent.Get())!;
        parent.LastName = "山田";
        parent.Email = "yamada@example.org";
        await parent.Save();
        // Fetches the parent again instead of looking at the object in hand, so the name must have
        // reached the server.
        Assert.That((await Parent.Get())?.LastName, Is.EqualTo("山田"));

        // The first Save gives the child its ID, and the second one changes that same child.
        // Avatar is set in between so that the lookup below shows an update and not just a
        // creation.
        var child = new User { NickName = "はな", SlotNo = 1 };
        await child.Save();
        child.Avatar = "03";
        await child.Save();
        var known = (await User.Find(child.ID!))!;
        Assert.That((known.NickName, known.Avatar, known.SlotNo), Is.EqualTo(("はな", "03", 1)));

        // Must come before the questionnaire is saved: asking for one that does not exist is a
        // failure with this message, not a null.
        Assert.That(() => Enquete.Find(child.ID!), Throws.InstanceOf<HttpRequestException>().With.Message.EqualTo("ClientError"));
        var questionnaire = new Enquete { Company = (await Company.All())[0].ID };
        questionnaire.SetID(child.ID!);
        await questionnaire.Save();
        Assert.That((await Enquete.Find(child.ID!))?.Company, Is.EqualTo(questionnaire.Company));
    }

    [Test]
    public async Task TheListsThatScreensShowAreThere()
    {
        // The product is positive only if none of the three lists is empty; lengths of 3, 0 and 5
        // would give 0.
        Assert.That((await School.All()).Length * (await SchoolGroup.All()).Length * (await Teacher.All()).Length, Is.Positive);
        var notices = (await HTTPClient.Get<Informations>())!.Data!;
        // A date that was never filled in has the year 1, so this catches a publication date lost
        // on the way.
        Assert.That(notices[0].PublishedAt.Year, Is.GreaterThan(2000));
        var operas = await Opera.All();
        // Each opera needs its own download entry. Not.Empty is there because 0 entries for 0
        // operas would also have equal counts.
        Assert.That((await OperaDownloadInfoList.Get([.. operas.Select(opera => opera.Code!)]))!.CodeContents, Has.Count.EqualTo(operas.Length).And.Not.Empty);
        await Server.Instance.CheckRequiredVersion();
        Assert.That(Server.Instance.AcceptsClientVersion, Is.True);
    }

    [Test]
    public async Task FinishedPlaysAreTakenFromTheirFamilyOnly()
    {
        var child = new User { NickName = "はな", SlotNo = 1 };
        await child.Save();
        await CorvaneNetworkManager.Instance.Initialize(new HttpConnector(), Defines.NETWORK_URL, Defines.NETWORK_VERSION);
        var plays = new ApiUserScore_Send
        {
            parent_code = QuenteralNative.GetParentCode(),
            user_code = child.ID!,
            score_datas = [new(new Result(Category.Reading, 1, 2, 30, new DateTime(2026, 4, 1)))],
        };

        Assert.That(await ApiResult.Send(plays), Is.Not.Null);

        // Nothing but the parent code changes, so the refusal can only come from the child not
        // belonging to that family. HasResponse tells an answer of the server from a broken
        // connection.
        plays.parent_code = "somebodyElse";
        Assert.That(() => ApiResult.Send(plays), Throws.InstanceOf<WebRequestErrorException>().With.Property("HasResponse").True);
    }

    [Test]
    public async Task AFamilyMovesToAnotherDevice()
    {
        var oldCode = QuenteralNative.GetParentCode();
        var key = oldCode + ".abc234";
        // The move has a fixed order: push yields an upload address, the archive is put there,
        // push_completed closes the upload, and then pop can hand it out.
        var upload = await HTTPClient.SendAndGetResponse<MoveDataPushRequest, MoveDataPushResponse>(new() { MoveCode = key }, "/move_data/push");
        var archive = Archive();
        using (var taken = await Web.Client.PutAsync(upload!.PresignedURL, new ByteArrayContent(archive)))
            Assert.That(taken.StatusCode, Is.EqualTo(HttpStatusCode.OK));
        Assert.That(await HTTPClient.SendAndGetResponse<MoveDataPushCompletedRequest, MoveDataPushCompletedResponse>(new() { MoveCode = key }, "/move_data/push_completed"), Is.Not.Null);

        // From here on this is the new device.
        QuenteralNative.SaveParentCode("NewDevice234");
        // The wrong key keeps the right parent code and differs only after the dot. It is tried
        // first, so a failed attempt must not use up the archive.
        Assert.That(await Pop(oldCode + ".wrong2"), Is.Null);
        var found = (await Pop(key))!;
        Assert.That(await Web.Client.GetByteArrayAsync(found.LocalDataUrl), Is.EqualTo(archive));
        Assert.That(found.ParentCode, Is.EqualTo(oldCode));

        static Task<MoveDataPopResponse?> Pop(string key) =>
            HTTPClient.SendAndGetResponse<MoveDataPopRequest, MoveDataPopResponse>(new() { MoveCode = key }, "/move_data/pop");
    }

    private static byte[] Archive()
    {
        var bytes = new MemoryStream();
        // The zip's directory is written when the ZipArchive is disposed, so the bytes are taken
        // after this block. MemoryStream.ToArray still works on the closed stream.
        using (var zip = new System.IO.Compression.ZipArchive(bytes, System.IO.Compression.ZipArchiveMode.Create))
            zip.CreateEntry("usr/child/user.dat").Open().Dispose();
        return bytes.ToArray();
    }
}
