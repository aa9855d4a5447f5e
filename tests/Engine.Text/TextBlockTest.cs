/*
 * Tests the layout and drawing of TextBlock: line breaks, readings above words, tags, shrinking
 * and showing letter by letter. LinesOf rebuilds the lines from the box of each character, and
 * InkOf draws the block ten times enlarged and finds the rectangle that one colour fills. BoxOf
 * takes an index into the raw string, with tags and readings counted, while CharacterCount counts
 * only letters shown. In the shared style a kana is ten units wide and a reading half of that.
 */
using System.Text;
using Engine;
using SkiaSharp;

namespace Tests.Engine;

public sealed class TextBlockTest
{
    private static readonly TextStyle Left = new() { Size = 10, Color = SKColors.White, Align = TextAnchor.UpperLeft };

    /// <summary>
    /// The width is given in letters, and a bar marks the start of a new line. In the case of 3.5,
    /// or 35 units, the six kana of the reading need 30, so neither the letters before nor the one
    /// after fit beside the word.
    /// </summary>
    [TestCase("むかし むかし ある ところに", 8, "むかし むかし |ある ところに", Description = "at spaces")]
    [TestCase("いました。おじいさん", 8, "いました。|おじいさん", Description = "behind marks")]
    [TestCase("はしって", 2, "は|しっ|て", Description = "never before small kana")]
    [TestCase("これは「はな」です", 4, "これは|「はな」|です", Description = "brackets cling to their words")]
    [TestCase("みて[長調:ちょうちょう]だ", 3.5f, "みて|長調|だ", Description = "a word stays with its reading")]
    [TestCase("がくふを1234567よむ", 4, "がくふを|1234567|よむ", Description = "numbers stay whole")]
    [TestCase("ab\n\nc", 9, "ab\n|\n|c", Description = "own line breaks")]
    public void LinesEndWhereJapaneseReadersExpectIt(string text, float sizes, string lines)
    {
        var block = new TextBlock(text, Left, sizes * Left.Size);
        Assert.That(LinesOf(text, block), Is.EqualTo(lines));
        Assert.That(block.LineCount, Is.EqualTo(lines.Split('|').Length));
    }

    [Test]
    public void WordTakesTheWidthOfItsReadingAndStandsInItsMiddle()
    {
        var block = new TextBlock("[変:へん]ロ[長調:ちょうちょう]", Left);
        Assert.That(block.Width, Is.EqualTo(10 + 10 + 30).Within(0.01));
        // The third word begins at 20 and is 30 wide because of its reading. Its own 20 units
        // stand in the middle, which leaves 5 on each side.
        Assert.That(block.BoxOf("[変:へん]ロ[".Length).Left, Is.EqualTo(25).Within(0.01));
        Assert.That(block.CharacterCount, Is.EqualTo(4));
    }

    [TestCase("きょうの問題<style=p4>もんだい</style>", "きょうの問題", 40, 60, Description = "a reading behind its word stands above the kanji alone")]
    [TestCase("<style=p1> </style>うた", "うた", 0, 0, Description = "a blank reading keeps room only")]
    public void ReadingsByStyleStandAboveTheirWord(string text, string shown, float left, float right)
    {
        var block = new TextBlock(text, Left);
        Assert.That(block.CharacterCount, Is.EqualTo(shown.Length));
        Assert.That(block.Height, Is.EqualTo(18).Within(0.01));
        // The area covers the top 6 units, where only readings stand. The result is in enlarged
        // pixels, hence the division by 10 below, and the tolerance of 2 allows for glyphs that do
        // not fill their boxes.
        var above = InkOf(block, new SKRectI(0, 0, 800, 60), SKColors.White);
        if (right > left)
            Assert.That((above.Left / 10f, above.Right / 10f), Is.EqualTo((left, right)).Using<(float L, float R)>((a, b) => Math.Abs(a.L - b.L) < 2 && Math.Abs(a.R - b.R) < 2));
        else
            Assert.That(above.IsEmpty);
    }

    [Test]
    public void TagsColourAndSizeWhatTheyEnclose()
    {
        var text = "<size=20><color=#FF0000FF>1[転:てん]</color></size>a <3 [x]";
        var block = new TextBlock(text, Left);
        Assert.That(block.BoxOf(text.IndexOf('転')).Height, Is.EqualTo(20));
        Assert.That(block.BoxOf(text.IndexOf('a')).Height, Is.EqualTo(10));
        Assert.That(block.CharacterCount, Is.EqualTo("1転a <3 [x]".Length), "what is no tag is text");
        Assert.That(InkOf(block, new SKRectI(0, 0, 400, 120), new SKColor(255, 0, 0)), Is.Not.EqualTo(SKRectI.Empty), "readings have the colour of their word");
    }

    [Test]
    public void TypedTextIsShownAsItIs()
    {
        // Ends in a kana followed by a combining voicing mark. The two must count as one letter,
        // as in the composed form expected below.
        const string name = "<b>[あ:い]か\u3099";
        Assert.That(new TextBlock(name, Left, isPlain: true).CharacterCount, Is.EqualTo("<b>[あ:い]が".Length));
        // Escaped text must come through between real tags unchanged, while the tags around it add
        // nothing to the count.
        Assert.That(new TextBlock("<b>" + Markup.Escape(name) + "</b>", Left).CharacterCount, Is.EqualTo("<b>[あ:い]が".Length));
    }

    [TestCase(100, 8, 10)]
    [TestCase(45, 5, 7.5f)]
    [TestCase(20, 8, 8)]
    public void TextShrinksToFitButNotBelowItsLeastSize(float width, float least, float size)
    {
        var block = new TextBlock("はじめる", Left, width, 100, wrap: false, leastSize: least);
        // Four letters of size 10 need 40 units, so widths of 100 and 45 leave the size at 10. A
        // width of 20 would ask for 5 and stops at the least size, 8.
        Assert.That(block.BoxOf(0).Height, Is.EqualTo(Math.Max(size, Math.Min(10, width / 4))).Within(0.05));
    }

    [Test]
    public void LettersAppearOneByOneWithTheirReadings()
    {
        var block = new TextBlock("あ[森:もり]", Left) { Shown = 1 };
        // The first letter fills the pixels up to 100, so anything further right would belong to
        // the word not yet shown.
        Assert.That(InkOf(block, new SKRectI(100, 0, 300, 180), SKColors.White).IsEmpty);
        block.Shown = 2;
        // The upper 60 pixels hold the reading alone, which must appear together with its word.
        Assert.That(InkOf(block, new SKRectI(100, 0, 300, 60), SKColors.White).IsEmpty, Is.False);
    }

    [Test]
    public void DrawingAgainAllocatesNothing()
    {
        using var surface = SKSurface.Create(new SKImageInfo(200, 100));
        var canvas = surface.Canvas;
        var block = new TextBlock("[森:もり]の <color=red><u>おと</u></color>", Left with { Outline = new(SKColors.Blue, 2, 3) });
        // The first drawing may build what later ones reuse, so it stays outside the count.
        block.Draw(canvas, SKColors.White);
        var before = GC.GetAllocatedBytesForCurrentThread();
        for (var i = 0; i < 10; i++)
            block.Draw(canvas, SKColors.White);
        Assert.That(GC.GetAllocatedBytesForCurrentThread() - before, Is.Zero);
    }

    /// <summary>
    /// Joins the visible letters of a text, with a bar wherever the layout begins a new line.
    /// </summary>
    private static string LinesOf(string text, TextBlock block)
    {
        var lines = new StringBuilder();
        // No comparison with NaN is true, so the first letter never puts a bar in front of itself.
        var bottom = float.NaN;
        for (var i = 0; i < text.Length; i++)
        {
            var box = block.BoxOf(i);
            // Tags and readings have boxes without width and are skipped. A line break is kept all
            // the same, since the expected text shows it.
            if (text[i] != '\n' && box.Width == 0)
                continue;
            // A lower bottom edge means the next line. In "ab\n\nc" the second break already
            // stands lower, so its bar comes before it.
            if (box.Bottom > bottom)
                lines.Append('|');
            bottom = box.Bottom;
            lines.Append(text[i]);
        }

        return lines.ToString();
    }

    /// <summary>Where, ten times enlarged, something of this colour is seen in an area.</summary>
    private static SKRectI InkOf(TextBlock block, SKRectI area, SKColor color)
    {
        // The area is in enlarged pixels measured from the block's origin, so a bitmap reaching to
        // its far corner is large enough.
        using var bitmap = new SKBitmap(area.Right, area.Bottom);
        using var canvas = new SKCanvas(bitmap);
        canvas.Scale(10);
        block.Draw(canvas, SKColors.White);
        var ink = SKRectI.Empty;
        for (var y = area.Top; y < area.Bottom; y++)
        {
            for (var x = area.Left; x < area.Right; x++)
            {
                // Only an exact match counts, which leaves out the blended pixels at the edges.
                // The first match replaces the empty rectangle, because a union with it would
                // stretch the result to the origin.
                if (bitmap.GetPixel(x, y) == color)
                    ink = ink.IsEmpty ? new SKRectI(x, y, x + 1, y + 1) : SKRectI.Union(ink, new SKRectI(x, y, x + 1, y + 1));
            }
        }

        return ink;
    }
}
