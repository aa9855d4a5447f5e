/*
 * Times how long frames take when they are drawn into a bitmap in memory. The scene named by the
 * first argument is loaded and drawn once, then Measure repeats 300 frames for each kind of
 * movement, from a still picture to a fading screen. Each movement is undone before the next
 * begins, so that the figures don't mix. The game is ended before KeyToSound opens its own window
 * and FirstPicture starts the app as another process.
 */
using System.Diagnostics;
using Bench;
using Corvane2018;
using Engine;
using SkiaSharp;

// Measures what a frame costs without a GPU. The figures hold for this machine only.
var name = args.Length > 0 ? args[0] : "Demo";
var (width, height) = (1280, 720);
// Comes before the game begins, so that it starts with an empty temporary folder.
Folders.Under(Directory.CreateTempSubdirectory("bench").FullName);
Game.Begin();
AppStart.Begin();
Scenes.Load(name);
Game.Frame(1 / 60d);
using var pixels = new SKBitmap(new SKImageInfo(width, height, SKColorType.Bgra8888, SKAlphaType.Opaque));
using var memory = new Bands(pixels.Info, pixels.GetPixels(), pixels.RowBytes);
using var screen = new Screen();
var watch = Stopwatch.StartNew();
screen.Refresh(memory);
Console.WriteLine($"{name} at {width} x {height}: first picture {watch.Elapsed.TotalMilliseconds:0.0} ms");

Measure("nothing moves", _ => { });

var crowd = new Canvas("crowd", Canvas.Dialogs);
Scenes.Spawn(crowd);
string[] pictures = ["coin", "mark/right", "mark/wrong", "stamp/flower", "icon/bell"];
// Fourteen in a row, 88 apart: number 15 is in column 1 of row 1, at (-482, -212).
for (var i = 0; i < 100; i++)
    crowd.Add(new Image(pictures[i % pictures.Length]) { Size = (64, 64), Opacity = 0.9f, At = ((i % 14 * 88) - 570, (i / 14 * 88) - 300) });
Measure("100 things turn and drift over it", frame =>
{
    foreach (var thing in crowd.Children)
    {
        thing.Turn += 2;
        thing.At += (MathF.Sin((frame + thing.At.Y) / 20), MathF.Cos(frame / 30f));
    }
});
// Set upright again, so that the next measurement has the drift without the turning.
foreach (var thing in crowd.Children)
    thing.Turn = 0;
Measure("100 things drift over it", frame =>
{
    foreach (var thing in crowd.Children)
        thing.At += (MathF.Sin((frame + thing.At.Y) / 20), MathF.Cos(frame / 30f));
});
// The crowd goes, and one frame passes, before the page itself is measured.
crowd.Destroy();
Game.Frame(1 / 60d);
var page = Scenes.Active.Canvas;
Measure("the whole screen slides", frame => page.At = (MathF.Sin(frame / 20f) * 300, 0));
page.At = Vec2.Zero;
// The scale swings between 0.1 and 1.1.
Measure("the whole screen grows and shrinks", frame => page.Scale = Vec2.One * (0.6f + (0.5f * MathF.Sin(frame / 20f))));
page.Scale = Vec2.One;
Measure("the whole screen fades", frame => page.Opacity = 0.6f + (0.4f * MathF.Sin(frame / 20f)));
page.Opacity = 1;
Game.End();

KeyToSound.Measure();
FirstPicture.Measure();

void Measure(string what, Action<int> move)
{
    const int Frames = 300;
    var times = new double[Frames];
    // Thirty frames to warm up, not counted. Their numbers run from -30 to -1, so the movement
    // goes on into frame 0 without a jump.
    for (var frame = -30; frame < 0; frame++)
        Play(frame);
    // Read after the warm-up. The bytes are those of this thread alone, the processor time that of
    // the whole process.
    var (drawn, before, worked) = (0, GC.GetAllocatedBytesForCurrentThread(), Environment.CpuUsage.TotalTime);
    for (var frame = 0; frame < Frames; frame++)
    {
        var from = Stopwatch.GetTimestamp();
        drawn += Play(frame) ? 1 : 0;
        times[frame] = Stopwatch.GetElapsedTime(from).TotalMilliseconds;
    }

    var work = (Environment.CpuUsage.TotalTime - worked).TotalMilliseconds / Frames;
    var bytes = (GC.GetAllocatedBytesForCurrentThread() - before) / Frames;
    Array.Sort(times);
    Console.WriteLine($"{what,-36} {times[Frames / 2],6:0.00} ms median, {times[Frames * 95 / 100],6:0.00} ms at 95 %, {work,5:0.0} ms of all processors, {drawn} of {Frames} pictures drawn, {bytes} bytes a frame");

    bool Play(int frame)
    {
        move(frame);
        Game.Frame(1 / 60d);
        // Refresh is skipped when nothing needs drawing, so a still scene can show fewer pictures
        // than frames.
        return Game.NeedsDrawing && screen.Refresh(memory);
    }
}
