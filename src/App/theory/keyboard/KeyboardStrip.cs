/*
 * Draws a small keyboard with a frame around the part that the linked view shows, and turns
 * touches into scroll positions. Press and drag both go through Follow, which sets the view's
 * position; the view's Scrolled signal then repaints the strip, so the frame also follows
 * scrolling that began elsewhere. DrawWindow and Follow are inverse calculations and must change
 * together.
 */
using Engine;
using SkiaSharp;

namespace InGame.corvane2018;

/// <summary>A whole keyboard in small, in place of a scroll bar: a frame shows the part in sight, and a finger moves it.</summary>
public sealed class KeyboardStrip : Node, ITouched, IDragged
{
    private readonly List<Pitch> _white;
    private ScrollView? _view;

    public KeyboardStrip(Pitch lowest = Pitch.C1, Pitch highest = Pitch.H6)
        : base("strip")
    {
        _white = PitchExtension.GetPitches(lowest, highest);
        Size = (672, 44);
    }

    /// <summary>The view that holds the large keyboard.</summary>
    public ScrollView View
    {
        init
        {
            _view = value;
            value.Scrolled.Add(Repaint);
        }
    }

    /// <summary>Lays a shade over what is out of sight.</summary>
    public bool HasShades { get; init; }

    /// <summary>The key to play, in yellow.</summary>
    public Pitch? Lit
    {
        get;
        set
        {
            field = value;
            Repaint();
        }
    }

    protected override bool HasLook => true;

    protected override Rim Overhang => new(22, 22, 22, 22);

    private float KeyWidth => Size.X / _white.Count;

    private float Rim => HasShades ? 8 : 6;

    /// <summary>As high as a finger.</summary>
    public override bool Contains(Vec2 own)
    {
        var fromMiddle = own - PointOf((0.5f, 0.5f));
        // Reaches 36 up and down from the middle, 72 in all, though the strip is only 44 high.
        return Math.Abs(fromMiddle.X) <= (Size.X / 2) + Rim && Math.Abs(fromMiddle.Y) <= 36;
    }

    public void OnPress(Touch touch) => Follow(touch);

    public void OnRelease(Touch touch) { }

    public void OnDragStart(Touch touch) { }

    public void OnDrag(Touch touch) => Follow(touch);

    public void OnDragEnd(Touch touch) { }

    protected override void OnDraw(SKCanvas canvas)
    {
        Brush.Rect(canvas, new(-Rim, -Rim, Size.X + Rim, Size.Y + Rim), HasShades ? 14 : 12, Palette.WoodDeep);
        for (var i = 0; i < _white.Count; i++)
            PaperKeys.Piece(canvas, new((i * KeyWidth) + 1, 0, ((i + 1) * KeyWidth) - 1, Size.Y), 4, _white[i] == Lit ? PaperKeys.Gold : PaperKeys.White);
        // Black keys come after the white ones because they lie over them. Neighbours two
        // semitones apart have a black key between them, one semitone above the left one; E and F
        // are one apart and get none.
        for (var i = 1; i < _white.Count; i++)
        {
            if (_white[i] - _white[i - 1] == 2)
                PaperKeys.Piece(canvas, new((i - 0.31f) * KeyWidth, 0, (i + 0.31f) * KeyWidth, Size.Y * 0.56f), 3, _white[i] - 1 == Lit ? PaperKeys.Gold : PaperKeys.Black);
        }

        if (_view != null)
            DrawWindow(canvas, _view.Seen.X, Math.Clamp(_view.Position.X, 0, 1));
    }

    private void DrawWindow(SKCanvas canvas, float seen, float place)
    {
        // The frame's left edge can travel only over the share out of sight. With a quarter seen
        // and place 1, on a width of 672, it runs from 504 to 672.
        var left = place * (1 - seen) * Size.X;
        var right = left + (seen * Size.X);
        if (HasShades)
        {
            var shade = Palette.Ink.WithAlpha(115);
            Brush.Rect(canvas, new(-Rim, -Rim, left, Size.Y + Rim), 14, shade);
            Brush.Rect(canvas, new(right, -Rim, Size.X + Rim, Size.Y + Rim), 14, shade);
        }

        var reach = HasShades ? 14 : 10;
        Brush.Frame(canvas, new(left - 7, -reach, right + 7, Size.Y + reach), HasShades ? 18 : 14, HasShades ? 7 : 6, Palette.Orange);
    }

    /// <summary>The middle of the frame goes where the finger is.</summary>
    private void Follow(Touch touch)
    {
        // With the whole keyboard in sight there is nothing to scroll, and the division below
        // would be by zero.
        if (_view is not { Seen.X: < 1 } view)
            return;
        var share = (touch.In(this) - PointOf(Vec2.Zero)).X / Size.X;
        // With a quarter seen, a finger at 0.5 gives (0.5 - 0.125) / 0.75 = 0.5; at 0.1 the result
        // is negative and becomes 0.
        view.Position = (Math.Clamp((share - (view.Seen.X / 2)) / (1 - view.Seen.X), 0, 1), view.Position.Y);
    }
}
