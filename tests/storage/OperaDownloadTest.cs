/*
 * Downloads an opera through OperaAssetBundle from a scripted shop and looks at what is left in
 * the bundle folder. Download plays the three answers (catalogue, address list, archive), and
 * Archive builds the zip.
 */
using System.IO.Compression;
using Engine;

namespace Tests.Storage;

public sealed class OperaDownloadTest : OwnFolders
{
    /// <summary>
    /// The sort keys run against the order of the list, so 0201 must come first once the catalogue
    /// is loaded.
    /// </summary>
    private const string Catalogue = """{"data":[{"id":1,"code":"0101","title":"まてき","num_of_stories":3,"sort_key":2},{"id":2,"code":"0201","sort_key":1}]}""";

    /// <summary>
    /// Worked out at each use, because the folders change with every test.
    /// </summary>
    private static string Bundle => Path.Combine(AssetBundleLoader.BundleFolder, "p_0101.ab");

    [Test]
    public async Task AnOperaAndTheCatalogueTakeThePlaceOfTheOldOnes()
    {
        // The second entry's name climbs out of the target folder; it must not be written anywhere
        // under Root.
        await Download(200, Archive(("p_0101.ab", "new"), ("../../escaped.txt", "no")));

        Assert.That(File.ReadAllText(Bundle), Is.EqualTo("new"));
        Assert.That(Directory.GetFiles(Root, "escaped.txt", SearchOption.AllDirectories), Is.Empty);
        await Account.Instance.Load();
        Assert.That(Account.Instance.AllOperaTable.Select(opera => opera.cd), Is.EqualTo(new[] { "0201", "0101" }));
    }

    /// <summary>
    /// Once a good archive with a refusing status, once a good status with three bytes that are no
    /// zip. In both cases the download has to return without throwing.
    /// </summary>
    [TestCase(404, "p_0101.ab")]
    [TestCase(200, null)]
    public async Task WhatArrivesBrokenLeavesTheOldOne(int status, string? entry)
    {
        File.WriteAllText(Bundle, "old");
        await Download(status, entry == null ? [1, 2, 3] : Archive((entry, "new")));

        Assert.That(File.ReadAllText(Bundle), Is.EqualTo("old"));
    }

    private async Task Download(int status, byte[] archive)
    {
        // Read before the server is created and put back after it, so the download writes to the
        // same folders that Bundle looks in.
        var (data, databases, cache) = (Folders.Data, Folders.Databases, Folders.Cache);
        using var server = new ScriptedServer((asked, _) => Task.FromResult<(int, HttpContent)>(asked.Path switch
        {
            "/shop/operas" => (200, new StringContent(Catalogue)),
            "/shop/operas/download" => (200, new StringContent("""{"data":{"code_contents":[{"code":"0101","content_url_purchase":"http://family.test/p_0101.zip"}]}}""")),
            _ => (status, new ByteArrayContent(archive)),
        }));
        (Folders.Data, Folders.Databases, Folders.Cache) = (data, databases, cache);
        Game.Begin();
        // Without a context, awaits continue on the thread pool; nothing here runs frames that
        // would carry them on.
        SynchronizationContext.SetSynchronizationContext(null);
        try
        {
            await OperaAssetBundle.Download("0101");
        }
        finally
        {
            Game.End();
        }
    }

    private static byte[] Archive(params (string Name, string Text)[] files)
    {
        var bytes = new MemoryStream();
        using (var zip = new ZipArchive(bytes, ZipArchiveMode.Create))
        {
            foreach (var (name, text) in files)
            {
                // A zip being created allows one open entry at a time, so each is closed before
                // the next begins.
                using var entry = new StreamWriter(zip.CreateEntry(name).Open());
                entry.Write(text);
            }
        }

        return bytes.ToArray();
    }
}
