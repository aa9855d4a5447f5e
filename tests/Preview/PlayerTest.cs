/*
 * Checks that textual script steps, game time, recorded sound and pictures of a Player behave
 * predictably, using the small scene Doors. Open and Close give each test a fresh Player, and the
 * pixel test also calls them itself to get a second run. Do passes steps to a Script on the shared
 * _player, and a step that cannot be done throws StepException. The scene holds a target for each
 * kind of failing tap: far away, inactive, or under a curtain.
 */
using Engine;
using Preview;
using SkiaSharp;

namespace Tests.Playing;

public sealed class PlayerTest
{
    private Player _player = null!;

    [SetUp]
    public void Open()
    {
        _player = new Player();
        Scenes.Register("Doors", () => new Doors());
        _player.Open("Doors");
    }

    [TearDown]
    public void Close() => _player.Dispose();

    [Test]
    public void StepsPlayTheSceneAndSeeWhatItSays()
    {
        // The door says "open" 0.4 seconds after the tap, so waiting 0.5 is enough. The last step
        // finds the same door by its path.
        Do("expect left shut", "tap left", "wait 0.5", "expect left open", "expect canvas/left open");

        Assert.That(() => Do("expect left shut"), Throws.TypeOf<StepException>().With.Message.Contains("\"open\""));
    }

    /// <summary>
    /// Each case pairs a failing step with a part of the message that helps: the nearest name for a
    /// misspelt one, or the form of a valid step for an unknown verb.
    /// </summary>
    [TestCase("tap lefd", "left")]
    [TestCase("tap hidden", "covered by")]
    [TestCase("tap far", "outside")]
    [TestCase("tap asleep", "switched off")]
    [TestCase("jump left", "tap NAME")]
    public void StepThatCannotBeDoneSaysWhatWould(string step, string hint) =>
        Assert.That(() => Do(step), Throws.TypeOf<StepException>().With.Message.Contains(hint));

    [Test]
    public void DragMovesByCanvasUnits()
    {
        Do("drag handle 100 -50");

        Assert.That(Scenes.FindNamed("handle")!.At, Is.EqualTo(new Vec2(100, -50)));
    }

    [Test]
    public void TimeStandsStillDuringRealWork()
    {
        var from = Time.Now;
        var found = 0.0;
        Scenes.FindNamed("left")!.Run(async () =>
        {
            // Sleeps 60 ms of real time, yet less than 50 ms of game time may pass. If the
            // continuation had not run within the wait, found would still be 0 and the lower bound
            // would fail.
            await Worker.Run(() => Thread.Sleep(60));
            found = Time.Now;
        });
        _player.Wait(0.1);

        Assert.That(found - from, Is.GreaterThan(0).And.LessThan(0.05));
    }

    [Test]
    public void SoundHoldsWhatWasHeardSinceTheLastOne()
    {
        var file = Path.Combine(Folders.Data, "heard.wav");
        // The first step closes off what was heard before; the second overwrites the file with
        // just the half second in between.
        Do("sound " + file, "wait 0.5", "sound " + file);
        using var heard = new WavFile(File.OpenRead(file));

        Assert.That(heard.Frames / (double)Mixer.Rate, Is.EqualTo(0.5).Within(0.02));
    }

    [Test]
    public void SameSettingsGiveTheSamePixels()
    {
        byte[] Look()
        {
            using var picture = _player.Picture();
            using var png = picture.Encode(SKEncodedImageFormat.Png, 100);
            return png.ToArray();
        }

        var first = Look();
        // A new Player builds the scene anew, and the place of left is drawn from Chance. Equal
        // bytes therefore need the same draws in both runs.
        Close();
        Open();

        Assert.That(Look(), Is.EqualTo(first));
    }

    private void Do(params string[] steps)
    {
        var script = new Script(_player, _ => { });
        foreach (var step in steps)
            script.Do(step);
    }

    private sealed class Doors : Scene
    {
        /// <summary>
        /// The curtain has the same centre as hidden, is larger and is added after it, so it takes
        /// the touch.
        /// </summary>
        protected override void Build() => Canvas.Add(
            new Door("left") { At = (Chance.Range(-500f, -400f), 0) },
            new Door("far") { At = (900, 0) },
            new Door("asleep") { Active = false },
            new Door("hidden") { At = (300, 0) },
            new Node("curtain") { At = (300, 0), Size = (200, 200), BlocksTouch = true },
            new Handle { Name = "handle", Size = (50, 50) });
    }

    private sealed class Door : Node, IClicked
    {
        public Door(string name)
            : base(name) => Size = (80, 120);

        public string Text { get; private set; } = "shut";

        protected override bool HasLook => true;

        public void OnClick(Touch touch) => StartRoutine(Open());

        protected override void OnDraw(SKCanvas canvas) => canvas.DrawCircle(20, 20, 10, new SKPaint { Color = SKColors.Red });

        private IEnumerator<object?> Open()
        {
            yield return Wait.Seconds(0.4f);
            Text = "open";
        }
    }

    private sealed class Handle : Node, IDragged
    {
        public void OnDragStart(Touch touch) { }

        /// <summary>
        /// Sets the whole way since the touch began rather than adding a step, which fits only
        /// because the handle starts at (0, 0).
        /// </summary>
        public void OnDrag(Touch touch) => At = touch.Place - touch.Start;

        public void OnDragEnd(Touch touch) { }
    }
}
