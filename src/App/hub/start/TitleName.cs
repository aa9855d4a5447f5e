using Engine;
using SkiaSharp;

namespace Corvane2018.StartMenu;

/// <summary>The app's name in thick paper letters, each a little askew. All rims lie below all letters, so none cuts into its neighbour.</summary>
public sealed class TitleName : Node
{
    private const float Size0 = 108, Usual = 0.97f, Small = 0.8f;

    private static readonly float[] Lifts = [6, -4, 4, -2, 6], Turns = [-5, 3, -3, 4, -3];
    private static readonly SKColor Light = Palette.Hex(0xffe08c);

    private readonly List<(Node Rim, Node Letter)> _letters = [];

    /// <param name="lines">Each with the upper left corner of its first letter.</param>
    public TitleName(params (string Text, float X, float Y)[] lines)
        : base("name")
    {
        Fill = Engine.Rim.None;
        foreach (var (i, line) in lines.Index())
            Write(line.Text, line.X, line.Y, i);
        foreach (var (rim, _) in _letters)
            Add(rim);
        foreach (var (_, letter) in _letters)
            Add(letter);
    }

    /// <summary>The letters hop onto the stage, one after the other.</summary>
    public void Enter(float wait)
    {
        foreach (var (i, (rim, letter)) in _letters.Index())
        {
            Hop(rim, wait + (i * 0.06f));
            Hop(letter, wait + (i * 0.06f));
        }
    }

    private static void Hop(Node part, float wait)
    {
        var place = part.At;
        (part.At, part.Scale) = (place - (0, 40), Vec2.Zero);
        _ = new Chain(new Pause(wait), new Together(part.MoveTo(place, 0.32f, Ease.OutBack), part.ScaleTo(1, 0.26f, Ease.OutBack)));
    }

    private void Write(string line, float x, float y, int first)
    {
        foreach (var (i, letter) in line.Index())
        {
            var width = Size0 * ("ょゃゅっ".Contains(letter) ? Small : Usual);
            var style = Look.Title with { Size = Size0, Color = (i + first) % 2 == 1 ? Light : Palette.Paper };
            _letters.Add((Place(style with { Color = Palette.Ink, Outline = new TextOutline(Palette.Ink, 11, 8) }), Place(style)));

            Label Place(TextStyle style) => new()
            {
                Text = letter.ToString(),
                Style = style,
                At = Places.From(x + (width / 2), y + Lifts[i % 5] + (Size0 / 2)),
                Turn = -Turns[(i + first) % 5],
            };

            x += width;
        }
    }
}
