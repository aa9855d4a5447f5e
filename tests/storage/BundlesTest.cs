/*
 * Follows content from its source files through the build into the app's loaders. Set-up points
 * the app's folders at a temporary root, writes a first picture and text and publishes them. Write
 * puts down a source; Download runs the builder on the root and unpacks the archives where
 * AssetBundleLoader reads them. Tests that change sources must call Download again before they ask
 * the loaders, or they see the edition before.
 */
using System.IO.Compression;
using Engine;
using Workshop;

namespace Tests.Storage;

/// <summary>Content on its way from its sources through the server's archives into the app.</summary>
public sealed class BundlesTest
{
    private string _root = "";

    private static AssetBundleLoader Bundles => AssetBundleLoader.Instance;

    [SetUp]
    public void Publish()
    {
        _root = Directory.CreateTempSubdirectory("bundles").FullName;
        Folders.Under(_root);
        Write("operaicons/0101.svg", """<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 30 20"><rect width="30" height="20"/></svg>""");
        Write("p_0101/st01.txt", "むかしむかし");
        Download();
    }

    [TearDown]
    public void Clean()
    {
        // Log.Sink is static and one test replaces it, so it is set back to the error stream.
        Log.Sink = Console.Error.WriteLine;
        Directory.Delete(_root, recursive: true);
    }

    [Test]
    public async Task PicturesAndTextsArriveByName()
    {
        var icons = (await AtlasManager.Instance.Get("operaicons"))!;
        Assert.That((icons.GetSprite("0101")?.Width, icons.GetSprite("0102")), Is.EqualTo((30f, (Picture?)null)));

        // The bundle is fetched before the deletion and asked after it: then it has nothing to
        // give, while the icons already loaded keep their pictures.
        var opera = Bundles.GetAssetBundle("p_0101.ab")!;
        Bundles.DeleteAllAssetBundle();
        Assert.That(await opera.Load<TextAsset>("st01"), Is.Null);
        Assert.That((Bundles.IsExists("manifest.json"), Bundles.AssetBundleManifestJsonEntity, icons.Sprites[0].Width), Is.EqualTo((false, (AssetBundleManifestJsonEntity?)null, 30f)));
    }

    [Test]
    public async Task ANewEditionIsSeenWithoutARestart()
    {
        Assert.That(await Story(), Is.EqualTo("むかしむかし"));
        var old = Bundles.AssetBundleManifestJsonEntity!.Get("p_0101.ab")!;
        Assert.That(Bundles.IsExists(old.name, old.crc), Is.True);

        Write("p_0101/st01.txt", "あるところに");
        Write("operaicons/0102.svg", """<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 9 9"><rect width="9" height="9"/></svg>""");
        // idx.zip alone brings the new manifest and icons, but not the opera. The crc in the
        // manifest then no longer fits the file on disk, which is how an old opera is told from a
        // new one.
        Download("idx.zip");
        var renewed = Bundles.AssetBundleManifestJsonEntity!.Get("p_0101.ab")!;
        Assert.That(Bundles.IsExists(renewed.name, renewed.crc), Is.False, "the old opera is still there");
        Assert.That((await AtlasManager.Instance.Get("operaicons"))!.Sprites, Has.Count.EqualTo(2));

        Download();
        Assert.That(Bundles.IsExists(renewed.name, renewed.crc), Is.True);
        Assert.That(await Story(), Is.EqualTo("あるところに"));

        // Asks for the bundle afresh at each call, so the second reading would show an old one
        // still held in memory.
        static async Task<string?> Story() => (await Bundles.GetAssetBundle("p_0101.ab")!.Load<TextAsset>("st01"))?.Text;
    }

    [Test]
    public async Task ATextAndAPictureMakeAnOpera()
    {
        const string Lake = """<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 48 36"><rect width="48" height="36"/></svg>""";
        Write("../operas/closed.svg", Lake);
        Write("../operas/0301 swan/opera.txt", "はくちょう\n\nみずうみの おはなし。");
        // The folder's first word is the opera's code and the number of the text file its storyId.
        // The first line becomes the title and the story begins after it; the link names the
        // picture after its colon.
        Write("../operas/0301 swan/1 lake.txt", "みずうみ\n\nしずかな [夜:よる]。\n\n<link=\"OnClickGraphic:lake\">みて</link>。");
        Write("../operas/0301 swan/1 lake.svg", Lake);
        Write("../../built/resources/Bgm/theme.ogg", "the theatre's theme");
        Download();

        await Account.Instance.LoadAllOperaStoriesData();
        // Single also shows that p_0101 from the set-up, which has no opera.txt, makes no entry in
        // the table.
        var story = Account.Instance.AllOperaStoryTable.Single();
        var opera = Bundles.GetAssetBundle(OperaAssetBundle.GetOperaName("0301"))!;
        Assert.That((story.mstOperaCd, story.storyId, story.storyTitle, story.playDataName), Is.EqualTo(("0301", 1, "みずうみ", "")));
        Assert.That((await opera.Load<TextAsset>(story.storyDataName))?.Text, Does.StartWith("しずかな"));
        Assert.That(new[] { await opera.Load<Picture>(story.graphicsDataNames!.Single()), await opera.Load<Picture>("tex") }, Has.All.Not.Null);
        Assert.That((await AtlasManager.Instance.Get("operaicons"))!.Sprites.Select(icon => icon.Name), Is.SupersetOf(new[] { "0301", "0301_s", "opera_s" }));
        Assert.That(File.ReadAllText(Path.Combine(_root, "built", "server", "operas.json")), Does.Contain("はくちょう"));
    }

    [TestCase("manifest.json")]
    [TestCase("operaicons.ab")]
    public async Task ADamagedFileIsOneClearLineAndNothingMore(string file)
    {
        var lines = new List<string>();
        Log.Sink = lines.Add;
        File.WriteAllText(Path.Combine(AssetBundleLoader.BundleFolder, file), "damaged");

        var manifest = Bundles.AssetBundleManifestJsonEntity;
        var icons = await AtlasManager.Instance.Get("operaicons");

        // A damaged manifest gives null and leaves the icons whole; a damaged icon archive gives
        // an atlas that is empty, not null, and leaves the manifest whole.
        Assert.That((manifest == null, icons!.Sprites.Count == 0), Is.EqualTo((file == "manifest.json", file == "operaicons.ab")));
        Assert.That(lines, Has.Count.EqualTo(1));
    }

    private void Write(string path, string text)
    {
        // A path may climb out: ../operas lands in content/operas, and ../../built in the root's
        // built folder.
        var file = Path.Combine(_root, "content", "bundles", path);
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        File.WriteAllText(file, text);
    }

    private void Download(string archives = "*.zip")
    {
        Assert.That(new Builder(_root, Path.Combine(_root, "cache"), [new Workshop.Bundles()], _ => { }).Run(), Is.True);
        // Overwriting is needed from the second download on, as the earlier edition's files are
        // already unpacked there.
        foreach (var archive in Directory.GetFiles(Path.Combine(_root, "built", "server", "downloads"), archives))
            ZipFile.ExtractToDirectory(archive, AssetBundleLoader.BundleFolder, overwriteFiles: true);
    }
}
