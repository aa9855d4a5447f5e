/*
 * Holds the partial redraw of Screen against full redraws, and checks that it does no needless
 * work. Open makes a fresh bitmap, a Bands over its memory and a Screen for each test; Close
 * disposes them in the opposite order, because the bands point into the bitmap. In the long test
 * RandomScene makes a change, the window is refreshed, and Compare draws the whole picture
 * elsewhere and matches the two. The other tests count draws and allocated bytes.
 */
using System.Runtime.InteropServices;
using Engine;
using SkiaSharp;
using Tests.Engine;

namespace Tests.Engine.Drawing;

/// <summary>The window draws only what has changed. These tests hold it against the whole picture, pixel by pixel.</summary>
public sealed class ScreenTest : GameTest
{
    private const int Width = 640, Height = 400;

    private static readonly SKImageInfo Info = new(Width, Height, SKColorType.Bgra8888, SKAlphaType.Premul);

    private SKBitmap _pixels = null!;
    private Bands _window = null!;
    private Screen _screen = null!;

    [SetUp]
    public void Open()
    {
        _pixels = new SKBitmap(Info);
        // The bands write straight into the bitmap's memory, so _pixels shows what the window
        // holds after each Refresh.
        _window = new Bands(Info, _pixels.GetPixels(), Info.RowBytes);
        _screen = new Screen();
    }

    [TearDown]
    public void Close()
    {
        _screen.Dispose();
        _window.Dispose();
        _pixels.Dispose();
    }

    [Test]
    public void NoPixelIsEverStale([Range(1, 8)] int seed)
    {
        var random = new RandomScene(seed);
        for (var change = 0; change < 150; change++)
        {
            var what = random.Change();
            Frames(1);
            _screen.Refresh(_window);
            // The same screen draws everything into a second bitmap. A difference means that
            // Refresh passed over something the change had touched.
            Compare(_screen.DrawAll, $"change {change}, {what}");
            if (change % 10 != 9)
                continue;
            // Refreshes until nothing is pending, since only a picture at rest can be matched with
            // that of a new screen, which has kept nothing from earlier frames.
            while (Game.NeedsDrawing)
                _screen.Refresh(_window);
            using var fresh = new Screen();
            Compare(window => fresh.Refresh(window), $"at rest after change {change}, {what}");
            // The limit is 256 of the 256,000 pixels.
            Assert.That(OffPlain(), Is.LessThan(Width * Height / 1000), $"a picture drawn by the plain painter differs after change {change}, {what}");
        }
    }

    [Test]
    public void OnlyWhatHasChangedIsDrawn_AndNothingWhenNothingHas()
    {
        var (still, moving) = (new Ink { At = (-200, 0) }, new Ink { At = (200, 0) });
        Stage.Canvas.Add(still, moving);
        Assert.That(_screen.Refresh(_window), Is.True);
        Assert.That(Game.NeedsDrawing, Is.False);
        Assert.That(_screen.Refresh(_window), Is.False);
        moving.At = (210, 0);
        Assert.That(_screen.Refresh(_window), Is.True);
        // The changed area must begin right of column 320, the middle, and so leave out the half
        // in which the still node stands.
        Assert.That(_screen.Changed.Bounds.Left, Is.GreaterThan(Width / 2));
        Assert.That(still.Drawn, Is.EqualTo(1));
        Assert.That(moving.Drawn, Is.EqualTo(1), "what slides over whole pixels keeps its own");
    }

    [Test]
    public void ASteadyFrameAllocatesNothing()
    {
        for (var i = 0; i < 40; i++)
            Stage.Canvas.Add(new Ink { At = (i * 10, i), Opacity = i % 2 == 0 ? 1 : 0.5f });
        var nodes = Stage.Canvas.Children;
        void Play(int frame)
        {
            for (var i = 0; i < nodes.Count; i++)
                nodes[i].Turn = (frame * 7) + i;
            Game.Frame(1 / 60d);
            _screen.Refresh(_window);
        }

        // The first hundred frames let one-time work such as compiling and filling caches happen
        // before the count starts.
        for (var frame = 0; frame < 100; frame++)
            Play(frame);
        var before = GC.GetAllocatedBytesForCurrentThread();
        for (var frame = 0; frame < 100; frame++)
            Play(frame);
        Assert.That(GC.GetAllocatedBytesForCurrentThread() - before, Is.Zero);
    }

    /// <summary>How many pixels differ to the eye from those of the plain painter: some on the edges of curves may.</summary>
    private int OffPlain()
    {
        using var plain = new SKBitmap(Info);
        using var canvas = new SKCanvas(plain);
        new Painter().Draw(canvas, Width, Height);
        var (count, shown, right) = (0, _pixels.Pixels, plain.Pixels);
        for (var i = 0; i < shown.Length; i++)
        {
            // Adds up the differences of three channels: 3 in each makes 9 and passes, 4 + 3 + 3
            // makes 10 and counts.
            if (Math.Abs(shown[i].Red - right[i].Red) + Math.Abs(shown[i].Green - right[i].Green) + Math.Abs(shown[i].Blue - right[i].Blue) > 9)
                count++;
        }

        return count;
    }

    private void Compare(Action<Bands> drawAll, string when)
    {
        using var whole = new SKBitmap(Info);
        using var bands = new Bands(Info, whole.GetPixels(), Info.RowBytes);
        drawAll(bands);
        var shown = MemoryMarshal.Cast<byte, uint>(_pixels.GetPixelSpan());
        var right = MemoryMarshal.Cast<byte, uint>(whole.GetPixelSpan());
        // The length of the equal beginning is also the index of the first wrong pixel: 1290 would
        // be column 10 of row 2. Equal pictures give the full length.
        var at = shown.CommonPrefixLength(right);
        if (at < right.Length)
            Assert.Fail($"{when}: pixel ({at % Width}, {at / Width}) is {shown[at]:x8} in place of {right[at]:x8}");
    }
}
