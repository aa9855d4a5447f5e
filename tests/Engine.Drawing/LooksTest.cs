/*
 * Draws the stage into a bitmap of 1280 by 720 and looks at single pixels, or lets time pass with
 * Frames and looks at what the motions have done. Draw paints the stage as it is at that moment,
 * so a changed node shows only in a picture drawn afterwards. Canvas places count from the centre,
 * pixel (640, 360), with y upwards, while pixel rows count downwards.
 */
using Engine;
using SkiaSharp;

namespace Tests.Engine.Drawing;

/// <summary>Looks and motions that are made of others, seen and played.</summary>
public sealed class LooksTest : GameTest
{
    [Test]
    public void TheWorldIsDrawnByOrderThenDepth_AndCanvasesAboveItByTheirLayers()
    {
        // The boxes all cover the centre, so this one pixel tells which of them was drawn last.
        SKColor Middle()
        {
            using var picture = Draw();
            return picture.GetPixel(640, 360);
        }

        var far = new Box(SKColors.Red) { Size = (1, 1), Depth = 3 };
        var near = new Box(SKColors.Green) { Size = (1, 1), Depth = 1 };
        // The near box is added first: if the order of adding decided, red would cover it.
        Stage.World.Add(near, far);
        Assert.That(Middle(), Is.EqualTo(SKColors.Green), "smaller depths are nearer");
        var camera = new Camera { FromBehind = true };
        Stage.World.Add(new Node { Behaviours = [camera] });
        Assert.That(Middle(), Is.EqualTo(SKColors.Red), "from behind it is the other way round");
        camera.Enabled = false;
        // With the camera off, depth alone would show green again; red can now only come from the
        // order.
        far.Order = 1;
        Assert.That(Middle(), Is.EqualTo(SKColors.Red), "an order counts more than any depth");
        Scenes.Spawn(new Canvas("dialog", Canvas.Dialogs) { Children = [new Box(SKColors.Blue) { Size = (50, 50) }] });
        // Added after the dialog, yet drawn below it: the layer counts, not the time.
        Stage.Canvas.Add(new Box(SKColors.Yellow) { Size = (50, 50) });
        Assert.That(Middle(), Is.EqualTo(SKColors.Blue));
    }

    [Test]
    public void WhatStandsBehindTheWorldStaysAsItIs_WhateverTheCamera()
    {
        Scenes.Spawn(new Canvas("back", Canvas.Backdrop) { Children = [new Box(SKColors.Blue) { Size = (1280, 720) }] });
        Stage.World.Add(new Box(SKColors.Red) { Size = (1, 1) }, new Node { At = (9, 0), Behaviours = [new Camera { Size = 10 }] });
        using var picture = Draw();
        // A camera of size 10 shows 20 units in 720 pixels, 36 to the unit. Standing at x = 9 it
        // sees the red box 324 pixels left of the centre, while the backdrop still fills the
        // corner.
        Assert.That((picture.GetPixel(5, 5), picture.GetPixel(640, 360), picture.GetPixel(640 - (9 * 36), 360)), Is.EqualTo((SKColors.Blue, SKColors.Blue, SKColors.Red)));
    }

    [Test]
    public void AFadedTreeIsOnePicture_AndAClipCutsWhatLiesBelowIt([Values] bool inWorld)
    {
        var tree = new Node
        {
            Size = (100, 100),
            Opacity = 0.5f,
            ClipRadius = 0,
            Children = [new Box { Size = (300, 60) }, new Box { Size = (60, 300) }],
        };
        // Brings 100 units in the world down to 100 pixels, so that both cases can check the same
        // pixels.
        if (inWorld)
            tree.Scale = (1 / 72f, 1 / 72f);
        (inWorld ? Stage.World : Stage.Canvas).Add(tree);
        using var picture = Draw();
        var half = Palette.Mix(Palette.House, SKColors.White, 0.5f).Red;
        // If each box were faded by itself, their crossing would be three quarters white instead
        // of half.
        Assert.That(picture.GetPixel(640, 360).Red, Is.EqualTo(half).Within(1), "where they overlap nothing shines through");
        Assert.That(picture.GetPixel(640 + 48, 360).Red, Is.EqualTo(half).Within(1));
        // The tree reaches 50 pixels from the centre and its box 150, so the pixel at 52 is inside
        // the box but cut off.
        Assert.That(picture.GetPixel(640 + 52, 360), Is.EqualTo(Palette.House));
    }

    [Test]
    public void AMeshIsSmoothAndWhole_AndShowsTheColoursOfItsCorners()
    {
        var mesh = new MeshNode { At = (20, -10) };
        // Two triangles that share the diagonal from the lower left corner to the upper right one.
        mesh.Set([(-100, -50), (-100, 50), (100, 50), (100, -50)], [0, 1, 2, 0, 2, 3], [SKColors.Red, SKColors.Red, SKColors.Blue, SKColors.Blue]);
        Stage.Canvas.Add(mesh);
        using var picture = Draw();
        Assert.Multiple(() =>
        {
            // The mesh is centred on pixel (660, 370) and its left edge is at 560: 561 lies
            // inside, 558 outside.
            Assert.That(picture.GetPixel(640 + 20 - 99, 360 + 10).Red, Is.GreaterThan(250));
            Assert.That(picture.GetPixel(640 + 20 + 98, 360 + 10).Blue, Is.GreaterThan(250));
            Assert.That(picture.GetPixel(640 + 20 - 102, 360 + 10), Is.EqualTo(Palette.House));
            // Walks along the shared diagonal, which rises one pixel for two across. Red and blue
            // hold no green, so any green would be the background showing through.
            for (var x = -90; x < 90; x++)
                Assert.That(picture.GetPixel(660 + x, 370 - (x / 2)).Green, Is.Zero, "no seam between the triangles");
        });
    }

    [Test]
    public void ASpriteHas100PixelsToTheUnit()
    {
        var sprite = new Sprite { Picture = Picture.Record("square", 50, 50, canvas => canvas.Clear(SKColors.White)) };
        Stage.World.Add(sprite);
        using var picture = Draw();
        Assert.That(sprite.Size, Is.EqualTo(new Vec2(0.5f, 0.5f)));
        // 50 pixels make half a unit, 36 pixels on the screen: 18 to each side, so 17 is inside
        // and 19 outside.
        Assert.That(picture.GetPixel(640 + 17, 360), Is.EqualTo(SKColors.White), "a world unit is 72 pixels here");
        Assert.That(picture.GetPixel(640 + 19, 360), Is.EqualTo(Palette.House));
    }

    [Test]
    public void AnimatorPlaysOneStateAtATime_AndCanShowItsEndAtOnce()
    {
        var hand = new Node();
        var states = new Animator
        {
            States =
            {
                ["wave"] = () => new Repeat(() => new Chain(hand.TurnTo(20, 0.1f, Ease.Linear), hand.TurnTo(0, 0.1f, Ease.Linear))),
                ["drop"] = () => hand.MoveTo((0, -100), 0.5f),
            },
        };
        hand.Add(states);
        Stage.Canvas.Add(hand);
        states.Play("wave");
        // A round takes 0.2 seconds. After 0.5 two are over and the third is halfway, at its full
        // turn.
        Frames(5, 0.1);
        Assert.That(hand.Turn, Is.EqualTo(20).Within(0.01), "the third round has turned it again");
        states.Play("drop", atEnd: true);
        Frames(3, 0.1);
        // The drop would need 0.5 seconds and only 0.3 have passed, so -100 comes from being set
        // to its end. The turn stays at 20 because the wave has stopped.
        Assert.That((hand.At.Y, hand.Turn), Is.EqualTo((-100f, 20f)));
        // An unknown state does not throw: it gives null and leaves a line in the log.
        Assert.That(states.Play("fly"), Is.Null);
        Assert.That(LogLines, Has.Exactly(1).Contains("fly"));
    }

    [Test]
    public void PaperBitsFallForAWhile_AndThenNothingIsDrawnAnyMore()
    {
        var burst = new PaperBurst();
        Stage.Canvas.Add(burst);
        burst.Play();
        Frames(60);
        using var picture = Draw();
        Assert.That(picture.Pixels.Distinct().Count(), Is.GreaterThan(6));
        Frames(60);
        // Drawn once more before the last frames pass: bits that were still falling would then ask
        // to be drawn again.
        Draw().Dispose();
        Frames(60);
        Assert.That(Game.NeedsDrawing, Is.False);
    }

    /// <summary>
    /// The caller owns the bitmap and has to dispose of it; the canvas is needed only while
    /// painting.
    /// </summary>
    private static SKBitmap Draw()
    {
        var picture = new SKBitmap(new SKImageInfo(1280, 720, SKColorType.Bgra8888, SKAlphaType.Premul));
        using var canvas = new SKCanvas(picture);
        new Painter().Draw(canvas, picture.Width, picture.Height);
        return picture;
    }
}
