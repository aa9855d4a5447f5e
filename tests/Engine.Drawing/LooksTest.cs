using Engine;
using SkiaSharp;

namespace Tests.Engine.Drawing;

/// <summary>Looks and motions that are made of others, seen and played.</summary>
public sealed class LooksTest : GameTest
{
    [Test]
    public void AMeshIsSmoothAndWhole_AndShowsTheColoursOfItsCorners()
    {
        var mesh = new MeshNode { At = (20, -10) };
        mesh.Set([(-100, -50), (-100, 50), (100, 50), (100, -50)], [0, 1, 2, 0, 2, 3], [SKColors.Red, SKColors.Red, SKColors.Blue, SKColors.Blue]);
        Stage.Canvas.Add(mesh);
        using var picture = Draw();
        Assert.Multiple(() =>
        {
            Assert.That(picture.GetPixel(640 + 20 - 99, 360 + 10).Red, Is.GreaterThan(250));
            Assert.That(picture.GetPixel(640 + 20 + 98, 360 + 10).Blue, Is.GreaterThan(250));
            Assert.That(picture.GetPixel(640 + 20 - 102, 360 + 10), Is.EqualTo(SKColors.Black));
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
        Assert.That(picture.GetPixel(640 + 17, 360), Is.EqualTo(SKColors.White), "a world unit is 72 pixels here");
        Assert.That(picture.GetPixel(640 + 19, 360), Is.EqualTo(SKColors.Black));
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
        Frames(5, 0.1);
        Assert.That(hand.Turn, Is.EqualTo(20).Within(0.01), "the third round has turned it again");
        states.Play("drop", atEnd: true);
        Frames(3, 0.1);
        Assert.That((hand.At.Y, hand.Turn), Is.EqualTo((-100f, 20f)));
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
        Draw().Dispose();
        Frames(60);
        Assert.That(Game.NeedsDrawing, Is.False);
    }

    private static SKBitmap Draw()
    {
        var picture = new SKBitmap(new SKImageInfo(1280, 720, SKColorType.Bgra8888, SKAlphaType.Premul));
        using var canvas = new SKCanvas(picture);
        new Painter().Draw(canvas, picture.Width, picture.Height);
        return picture;
    }
}
