/*
 * Runs the stamp card window from one stamp count to another and checks the card it ends with.
 */
using Engine;
using Tests.Engine;

namespace Tests.Play;

public sealed class StampCardTest : GameTest
{
    private static readonly OperaData Flute = new() { MstOperaCd = "010", name = "まてき", storyOpenCnt = 3, storyCurrentMax = 4 };
    private static readonly OperaData Carmen = new() { MstOperaCd = "020", name = "カルメン", storyCurrentMax = 4 };

    /// <summary>The stamps that are seen, the opera's name, and whether the card is back in its place.</summary>
    [TestCase(3, 4, "010", 4, "まてき")]
    [TestCase(6, 0, "010", 7, "まてき")]
    [TestCase(6, 0, "020", 0, "")]
    public void AStampComesAndTheLastStoryBringsANewCard(int before, int after, string next, int stamps, string name)
    {
        var window = WindowStampCard.Make();
        Scenes.Spawn(new Canvas()).Add(window.Node);
        window.Node.Active = true;
        // Going from 6 to 0 means that the seventh stamp filled the card. It stays full while the
        // opera is the same; with another opera it ends empty and without a name.
        window.Set(Flute, next == Flute.MstOperaCd ? Flute : Carmen, before, after);
        // Only the state after these 720 frames is checked, so the whole show must be over by
        // then.
        Frames(60 * 12);

        var card = window.Node.Below<StampCard>()!;
        // A place keeps its flower node even when empty; only an active flower is a stamp.
        Assert.That(card.AllBelow<HanamaruStamp>().Count(place => place.Find("flower")!.Active), Is.EqualTo(stamps));
        Assert.That((((Label)card.Find("opera")!).Text, card.At), Is.EqualTo((name, Vec2.Zero)));
    }
}
