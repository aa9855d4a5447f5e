/*
 * Plays each scene for a moment and gathers what FindStrays reports in a 1280 by 720 picture, so
 * that one failure lists the strays of all scenes together.
 */
using Engine;
using Preview;

namespace Tests.Playing;

public sealed class ReachTest
{
    [Test]
    public void NothingDrawsFurtherThanItSays()
    {
        using var player = new Player();
        var strays = new List<string>();
        foreach (var scene in Scenes.Names.ToArray())
        {
            player.Open(scene);
            player.Wait(0.2);
            strays.AddRange(new Painter().FindStrays(1280, 720).Distinct().Select(stray => $"{scene}: {stray}"));
        }

        Assert.That(strays, Is.Empty, "these need an Overhang, or leave traces where they move");
    }
}
