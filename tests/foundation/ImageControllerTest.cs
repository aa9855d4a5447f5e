/*
 * Checks that position, edges and size of a picture in the world stay consistent whichever of them
 * is set.
 */
using Engine;
using Tests.Engine;

namespace Tests.Foundation;

public sealed class ImageControllerTest : GameTest
{
    [Test]
    public void EdgesAndSizes_FollowEachOther_AndTheShapeStays()
    {
        var image = new QuenteralFixedRatioImageControllerTrialVer();
        image.set(Picture.Record("wide", 200, 100, _ => { }), Stage.World);
        Assert.That((image.width, image.height, image.aspectRatio), Is.EqualTo((2f, 1f, 0.5f)));
        image.top = 3;
        image.left = 0;
        // Top 3 less height 1 gives bottom 2 and centre 2.5; left 0 plus width 2 gives right 2 and
        // centre 1.
        Assert.That((image.At, image.bottom, image.right), Is.EqualTo(((Vec2)(1, 2.5f), 2f, 2f)));
        image.width = 4;
        Assert.That(image.height, Is.EqualTo(2));
        image.height = 0.5f;
        image.resetSprite(Picture.Record("small", 10, 10, _ => { }));
        Assert.That((image.width, image.Scale), Is.EqualTo((1f, (Vec2)(0.5f, 0.5f))));
    }
}
