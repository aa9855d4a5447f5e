/*
 * Draws a ribbon with folded tails behind a title. Setting Text measures the words and sizes the
 * ribbon, and setting Group picks the colours and repaints. One tail is described once as a pair
 * of static paths and drawn twice, the second time mirrored.
 */
using Corvane2018.InGame;
using Engine;
using SkiaSharp;

namespace InGame.corvane2019;

/// <summary>The ribbon above a play, in the colour of its course. It is as wide as its text needs.</summary>
public sealed class TitleRibbon : Node
{
    private const float LeastWidth = 256, MostWidth = 460, Tail = 36, Height = 62;

    /// <summary>
    /// Measured from the tail's outer tip. The last 34 of each shape lie under the face, and End
    /// has a notch at (16, 47).
    /// </summary>
    private static readonly SKPath End = Shape((0, 18), (Tail + 34, 18), (Tail + 34, 76), (0, 76), (16, 47)), Fold = Shape((Tail, 62), (Tail + 34, 62), (Tail + 34, 76));

    private readonly Label _text = new() { Name = "title", Wraps = false, LeastSize = 24 };

    public TitleRibbon()
        : base("ribbon") => Add(_text);

    /// <summary>Which course it is.</summary>
    public Group Group
    {
        get;
        set
        {
            field = value;
            _text.Style = Look.Heading with { Color = Kind.Text };
            Repaint();
        }
    }

    public string Text
    {
        get => _text.Text;
        set
        {
            _text.Size = Vec2.Zero;
            _text.Text = value;
            // Words 300 wide give a ribbon of 380 and a text box of 348. Words 500 wide would need
            // 580, are held at 460, and must fit into 428.
            Size = (Math.Clamp(_text.PreferredWidth + 80, LeastWidth, MostWidth), Height);
            _text.Size = (Size.X - 32, Height);
        }
    }

    /// <summary>
    /// Without words there is nothing to draw, not even the tails.
    /// </summary>
    protected override bool HasLook => Text.Length > 0;

    /// <summary>
    /// The tails are drawn outside the node's size: 36 to each side, and down to 76, which is 14
    /// below the height of 62.
    /// </summary>
    protected override Rim Overhang => new(Tail, 0, Tail, 18);

    private PaperKind Kind => Group.GetPaper();

    protected override void OnDraw(SKCanvas canvas)
    {
        DrawEnd(canvas);
        canvas.Save();
        // Mirrors about the ribbon's middle, so the same call draws the right tail. The face comes
        // afterwards, to cover the inner ends of both.
        canvas.Scale(-1, 1, Size.X / 2, 0);
        DrawEnd(canvas);
        canvas.Restore();
        Brush.Rect(canvas, new SKRect(0, 0, Size.X, Height), 8, Kind.Face);
        Brush.Line(canvas, 14, 8, Size.X - 14, 8, 4, SKColors.White.WithAlpha(77), round: true);
    }

    private static SKPath Shape(params (float X, float Y)[] corners)
    {
        using var path = new SKPathBuilder();
        path.MoveTo(corners[0].X, corners[0].Y);
        foreach (var (x, y) in corners[1..])
            path.LineTo(x, y);
        path.Close();
        return path.Detach();
    }

    private void DrawEnd(SKCanvas canvas)
    {
        canvas.Save();
        canvas.Translate(-Tail, 0);
        Brush.Path(canvas, End, Kind.Edge);
        Brush.Path(canvas, Fold, Palette.Mix(Kind.Edge, SKColors.Black, 0.35f));
        canvas.Restore();
    }
}
