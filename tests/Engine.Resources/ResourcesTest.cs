/*
 * Tests loading by path and kind from a folder and from a zip bundle, and the drawing of the
 * pictures loaded. Before each test WriteSomeContent fills a new temporary folder with good and
 * broken files and points Log.Sink at a list, so that a test can count what was reported. Clean
 * points the sink at standard error and deletes the folder. Tests of drawing go through ColorOf,
 * which paints on a small white bitmap and reads one pixel.
 */
using System.IO.Compression;
using System.Text;
using Engine;
using SkiaSharp;

namespace Tests.ResourceLoading;

public sealed class ResourcesTest
{
    private string _folder = "";
    private List<string> _log = [];

    [SetUp]
    public void WriteSomeContent()
    {
        _folder = Directory.CreateTempSubdirectory("resources").FullName;
        Write("icon/Bell.picture", RedSquare());
        // Shares its path with the picture above, so only the kind asked for tells the two apart.
        Write("icon/Bell.txt", "ding");
        Write("icon/b10.txt", "ten");
        Write("icon/a.txt", "a");
        Write("icon/small/b.txt", "deeper");
        Write("broken.picture", "no picture");
        // The kind spells out the nested class Songs below, so renaming that class means changing
        // this text too. The comment inside the JSON has to be accepted by the reader.
        Write("songs.json", """{ "kind": "ResourcesTest.Songs", /* for a test */ "rows": [{ "title": "さくら", "mood": "Calm" }] }""");
        Write("typo.json", """{ "kind": "ResourcesTest.Songs", "rowz": [] }""");
        _log = [];
        Log.Sink = _log.Add;
    }

    [TearDown]
    public void Clean()
    {
        Log.Sink = Console.Error.WriteLine;
        Directory.Delete(_folder, recursive: true);
    }

    [Test]
    public void SamePathAndKindGiveTheSameInstanceWhateverTheCase()
    {
        using var set = ResourceSet.FromFolder(_folder);

        Assert.That(set.Load<TextAsset>("ICON/bell")!.Text, Is.EqualTo("ding"));
        Assert.That(set.Load<Picture>("icon/bell"), Is.Not.Null.And.SameAs(set.Load<Picture>("Icon/BELL")));
    }

    [Test]
    public void WhatIsMissingOrOfAnotherKindIsNothing()
    {
        using var set = ResourceSet.FromFolder(_folder);

        Assert.That(set.Load<Picture>("icon/none"), Is.Null);
        Assert.That(set.Load<Picture>("icon/a"), Is.Null);
        Assert.That(set.LoadAll<Picture>("nowhere"), Is.Empty);
        // Something missing is an ordinary answer and is not logged, unlike a file that cannot be
        // read.
        Assert.That(_log, Is.Empty);
    }

    [Test]
    public void FolderGivesItsOwnFilesOfOneKindInTheOrderOfNames()
    {
        using var set = ResourceSet.FromFolder(_folder);

        // The order ignores case: a, b10, Bell. By plain character codes the capital B would come
        // first. The file in icon/small is left out, as it lies a folder deeper.
        Assert.That(set.LoadAll<TextAsset>("Icon").Select(text => text.Text), Is.EqualTo(new[] { "a", "ten", "ding" }));
    }

    [TestCase("broken", "broken.picture")]
    [TestCase("typo", "rowz")]
    public void BrokenFileIsOneLineThatNamesItAndTheRestGoesOn(string path, string named)
    {
        using var set = ResourceSet.FromFolder(_folder);

        Assert.That(set.Load<object>(path), Is.Null);
        // The second request must give null again without a second line in the log.
        Assert.That(set.Load<object>(path), Is.Null);
        Assert.That(_log, Has.Count.EqualTo(1));
        Assert.That(_log[0], Does.Contain(path).And.Contain(named));
        Assert.That(set.Load<Songs>("songs")!.Rows, Is.EqualTo(new[] { new Song("さくら", Mood.Calm) }));
    }

    [Test]
    public void MountedBundleComesFirstAndLeavesWhatWasTakenFromIt()
    {
        var file = Path.Combine(_folder, "story.ab");
        // The archive has to be closed before FromBundle opens it, because a zip file gets its
        // directory only on disposal. The entry, declared later, is closed first.
        using (var zip = ZipFile.Open(file, ZipArchiveMode.Create))
        {
            using var entry = zip.CreateEntry("cover.picture").Open();
            entry.Write(RedSquare());
        }

        var bundle = ResourceSet.FromBundle(file);
        Resources.Mount(bundle);
        var cover = Resources.Load<Picture>("cover");
        Resources.Unmount(bundle);
        bundle.Dispose();

        // The path is unknown again once the bundle is unmounted, yet the picture taken from it
        // must still draw after the bundle is disposed.
        Assert.That(Resources.Load<Picture>("cover"), Is.Null);
        Assert.That(ColorOf(canvas => cover!.Draw(canvas, new SKRect(0, 0, 20, 20), SKColors.White)), Is.EqualTo(SKColors.Red));
    }

    [Test]
    public void TintMultipliesAndAlphaFades()
    {
        using var set = ResourceSet.FromFolder(_folder);
        var bell = set.Load<Picture>("icon/bell")!;
        var half = new SKColor(128, 255, 255);

        // Each channel is multiplied by the tint: red 255 × 128 / 255 gives 128, while green and
        // blue stay 0.
        Assert.That(ColorOf(canvas => bell.Draw(canvas, new SKRect(0, 0, 20, 20), half)), Is.EqualTo(new SKColor(128, 0, 0)));
        Assert.That(ColorOf(canvas => bell.Draw(canvas, new SKRect(0, 0, 20, 20), SKColors.White.WithAlpha(0))), Is.EqualTo(SKColors.White));
    }

    [Test]
    public void FrameKeepsItsRimAndStretchesItsMiddle()
    {
        // A blue picture of 30 by 30 with a red square from 10 to 20, so that a rim of 10 holds
        // only blue.
        var box = Picture.Record("box", 30, 30, canvas =>
        {
            canvas.Clear(SKColors.Blue);
            using var inner = new SKPaint { Color = SKColors.Red };
            canvas.DrawRect(10, 10, 10, 10, inner);
        });
        void Draw(SKCanvas canvas) => box.DrawFrame(canvas, new SKRect(0, 0, 60, 60), 10, SKColors.White);

        Assert.That(ColorOf(Draw, 5, 30), Is.EqualTo(SKColors.Blue));
        // With the rim kept, the red middle covers 10 to 50. Plain stretching to double size would
        // show the source point (7.5, 22.5) here, which is blue.
        Assert.That(ColorOf(Draw, 15, 45), Is.EqualTo(SKColors.Red));
    }

    /// <summary>
    /// The default point is the middle of the 20 by 20 square that callers draw into.
    /// </summary>
    private static SKColor ColorOf(Action<SKCanvas> draw, int x = 10, int y = 10)
    {
        using var bitmap = new SKBitmap(64, 64);
        using var canvas = new SKCanvas(bitmap);
        canvas.Clear(SKColors.White);
        draw(canvas);
        return bitmap.GetPixel(x, y);
    }

    /// <summary>
    /// The bytes are a picture in Skia's serialized form, which is what the loader is given under
    /// the ending .picture.
    /// </summary>
    private static byte[] RedSquare()
    {
        using var recorder = new SKPictureRecorder();
        recorder.BeginRecording(new SKRect(0, 0, 10, 10)).Clear(SKColors.Red);
        using var picture = recorder.EndRecording();
        return picture.Serialize().ToArray();
    }

    private void Write(string file, string text) => Write(file, Encoding.UTF8.GetBytes(text));

    private void Write(string file, byte[] bytes)
    {
        var path = Path.Combine(_folder, file);
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        File.WriteAllBytes(path, bytes);
    }

    public enum Mood
    {
        Merry,
        Calm,
    }

    public sealed record Song(string Title, Mood Mood);

    public sealed class Songs : TableAsset
    {
        public List<Song> Rows { get; init; } = [];
    }
}
