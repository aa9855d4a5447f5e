using System.IO.Compression;
using Engine;
using Tavik.API.APIClient;

/// <summary>An archive of bundles on its way to the device. The old files stay until all new ones are there and whole.</summary>
internal static class BundleArchive
{
    /// <summary>A download that stands still for so long is given up; one that is only slow is not.</summary>
    private static readonly TimeSpan Patience = TimeSpan.FromSeconds(20);

    /// <param name="wanted">The files that are taken; whatever else the archive holds is left alone.</param>
    public static async Task Fetch(string address, string archive, params string[] wanted)
    {
        var path = Path.Combine(Directory.CreateDirectory(Folders.Cache).FullName, Path.GetFileName(archive));
        await Worker.Run(async () =>
        {
            await Receive(address, path);
            Unpack(path, wanted);
            return true;
        });
        Log.Line("Download finish:" + Path.GetFileName(archive));
    }

    private static async Task Receive(string address, string path)
    {
        using var patience = new CancellationTokenSource(Patience);
        using var answer = await Web.Client.GetAsync(address, HttpCompletionOption.ResponseHeadersRead, patience.Token);
        answer.EnsureSuccessStatusCode();
        await using var from = await answer.Content.ReadAsStreamAsync(patience.Token);
        await using var to = File.Create(path);
        var buffer = new byte[1 << 16];
        for (int count; (count = await from.ReadAsync(buffer, patience.Token)) > 0;)
        {
            await to.WriteAsync(buffer.AsMemory(0, count), patience.Token);
            patience.CancelAfter(Patience);
        }
    }

    /// <summary>On the disk of the bundles, so that each can take its place in one step.</summary>
    private static void Unpack(string path, string[] wanted)
    {
        var scratch = Directory.CreateDirectory(AssetBundleLoader.BundleFolder + ".new").FullName;
        try
        {
            using (var zip = ZipFile.OpenRead(path))
            {
                foreach (var entry in zip.Entries.Where(entry => wanted.Contains(entry.FullName)))
                    entry.ExtractToFile(Path.Combine(scratch, entry.Name), overwrite: true);
            }

            foreach (var file in Directory.GetFiles(scratch))
                File.Move(file, Path.Combine(AssetBundleLoader.BundleFolder, Path.GetFileName(file)), overwrite: true);
        }
        finally
        {
            Directory.Delete(scratch, recursive: true);
            File.Delete(path);
        }
    }
}
