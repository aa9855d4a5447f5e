/*
 * Builds two samples in World: two pictures that FixedImageTest sizes and joins, and a third that
 * ScrollerTest moves. The out variables are set while Children is built, so Children has to come
 * before Behaviours, which uses them.
 */
using Engine;

/// <summary>For developers: pictures measured in world units, and one that moves with the music clock.</summary>
public sealed class WorldSampleScene : Scene
{
    protected override void Build()
    {
        World.Add(new Node("pictures")
        {
            Children = [Controller("cast/01-fox", 0).As(out var sprite), Controller("cast/02-bear", 0).As(out var sprite2)],
            Behaviours = [new FixedImageTest { sprite = sprite, sprite2 = sprite2 }],
        });
        World.Add(new Node("scroller")
        {
            Children =
            [
                Controller("cast/03-rabbit", -3).As(out var walker),
                new Node("anchor") { At = (-5, 0) }.As(out var anchor),
                new Node("goal") { At = (5, 0) }.As(out var goal),
            ],
            Behaviours = [new ScrollerTest { target = walker, anchor = anchor, goal = goal, time = new MusicTime(2, 0, 0) }],
        });
    }

    /// <summary>
    /// With y = 0 the picture starts at (0, 0); the rabbit, with y = -3, starts at (-4, -3).
    /// </summary>
    private static QuenteralFixedRatioImageControllerTrialVer Controller(string path, float y) =>
        new(Resources.Load<Picture>(path)!) { Name = path, At = (y == 0 ? 0 : -4, y) };
}
