/*
 * Tests how Label and WorldText take their size, answer a tap and hang on their anchor. The labels
 * use a style of size 10, in which a kana is ten units wide, so the expected numbers can be
 * counted in letters.
 */
using Engine;

namespace Tests.Engine;

public sealed class LabelTest : GameTest
{
    private static readonly TextStyle Ten = new() { Size = 10 };

    [Test]
    public void LabelIsAsLargeAsItsTextUnlessToldOtherwise()
    {
        var label = new Label { Text = "おと", Style = Ten };
        Assert.That(label.Size, Is.EqualTo(new Vec2(20, 14)));
        label.Text = "おとのげきじょう";
        Assert.That(label.Size.X, Is.EqualTo(80));
        label.Size = (40, 0);
        // The height 0 leaves it to the text: 80 units in a width of 40 make two lines of 14.
        // PreferredWidth still tells the unbroken width.
        Assert.That(label.Size, Is.EqualTo(new Vec2(40, 28)));
        Assert.That(label.PreferredWidth, Is.EqualTo(80));
    }

    [Test]
    public void TappedLinkTellsItsId()
    {
        var tapped = new List<string>();
        var label = new Label { Text = "あ<link=\"OnClickGraphic:tree\">き</link>", Style = Ten, At = (100, 50), OnLink = tapped.Add };
        Stage.Canvas.Add(label);
        Frames(1);
        Tap((96, 50));
        // The two letters span 90 to 110 around the label's middle, so 96 hits the plain one and
        // 104 the link.
        Tap((104, 50));
        Assert.That(tapped, Is.EqualTo(new[] { "OnClickGraphic:tree" }));
    }

    [Test]
    public void CharacterIsFoundByItsPlaceInTheRawText()
    {
        var label = new Label { Text = "<b>[音:おと]を</b>", Style = Ten with { Align = TextAnchor.MiddleLeft }, Size = (200, 100) };
        var (center, size) = label.BoxOf(label.Text.IndexOf('を'));
        // The box runs from -100 to 100. The word with its reading takes the first 10 units, so
        // the next letter has its middle at 15.
        Assert.That((center.X, size.X), Is.EqualTo((-100 + 15f, 10f)));
        Assert.That(center.Y, Is.LessThan(0), "a line with readings stands lower");
    }

    [TestCase(TextAnchor.UpperCenter, -1.5f, 1.5f, -1, 0)]
    [TestCase(TextAnchor.LowerLeft, 0, 3, 0, 1)]
    [TestCase(TextAnchor.MiddleRight, -3, 0, -0.5f, 0.5f)]
    public void WorldTextHangsOnItsAnchor(TextAnchor anchor, float left, float right, float low, float high)
    {
        var text = new WorldText { Text = "おとだ", FontSize = 100, CharacterSize = 0.1f, TextAnchor = anchor };
        // The corners (0, 0) and (1, 1) are the lower left and upper right. Three letters measure
        // three world units here, one each.
        var (lower, upper) = (text.PointOf((0, 0)), text.PointOf((1, 1)));
        Assert.That(new[] { lower.X, upper.X, lower.Y, upper.Y }, Is.EqualTo(new[] { left, right, low, high }).Within(0.001));
    }
}
