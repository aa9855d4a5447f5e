/*
 * Checks that Device hands only web addresses to the page opener, and that Chance repeats its
 * numbers from a seed and gives up a draw that cannot succeed. The opener is replaced by a list,
 * so no browser starts.
 */
using Engine;

namespace Tests.Engine;

public sealed class DeviceTest : GameTest
{
    [TestCase("https://example.com/a?b=c", true)]
    [TestCase("file:///etc/passwd", false)]
    [TestCase("javascript:alert(1)", false)]
    [TestCase("no address", false)]
    public void OnlyWebPagesAreOpened(string address, bool isOpened)
    {
        var (before, opened) = (Device.OpenPage, new List<string>());
        Device.OpenPage = page => opened.Add(page.AbsoluteUri);
        Device.OpenWebPage(address);
        // Put back before the assertion, so that a failing one cannot leave the list in place for
        // later tests.
        Device.OpenPage = before;
        // A refused address is not dropped in silence: it leaves one line in the log.
        Assert.That((opened.Count, LogLines.Count), Is.EqualTo(isOpened ? (1, 0) : (0, 1)));
    }

    [Test]
    public void ChanceCanBeSeeded_AndADrawThatNothingFitsComesToAnEnd()
    {
        var before = Chance.Source;
        int[] Draw()
        {
            Chance.Seed(7);
            return [.. Enumerable.Range(0, 20).Select(_ => Chance.Draw(() => Chance.Below(100), number => number % 2 == 0))];
        }

        var drawn = Draw();
        Assert.That(drawn, Is.EqualTo(Draw()).And.All.Matches<int>(number => number % 2 == 0));
        // No number can meet this condition, so the draw has to end by itself, and still with a
        // number from the range.
        Assert.That(Chance.Draw(() => Chance.Below(3), _ => false), Is.InRange(0, 2));
        Chance.Source = before;
    }
}
