using SkiaSharp;

namespace Engine;

/// <summary>
/// A text on a canvas. Without a size it is as large as its text; with a width alone it breaks its lines there and is as
/// high as they need. It lets touches through unless it has links.
/// </summary>
public sealed class Label : Node
{
    private TextBlock? _block;
    private Vec2 _blockBox;
    private LinkTouch? _links;

    /// <summary>May hold tags and readings, see <see cref="Markup"/>. What a person typed goes through <see cref="Markup.Escape"/>.</summary>
    public string Text { get; set => Set(ref field, value ?? ""); } = "";

    public TextStyle Style { get; set => Set(ref field, value); } = TextStyle.Default;

    /// <summary>False keeps every line of the text in one line, however long it is.</summary>
    public bool Wraps { get; set => Set(ref field, value); } = true;

    /// <summary>When set, a text that is too large for the box shrinks, down to this size.</summary>
    public float? LeastSize { get; set => Set(ref field, value); }

    /// <summary>How many characters are shown, for a text that appears letter by letter.</summary>
    public int Shown { get; set => Redraw(ref field, value); } = int.MaxValue;

    /// <summary>Called with the id of a link that was tapped.</summary>
    public Action<string>? OnLink
    {
        get => _links?.OnLink;
        set
        {
            _links ??= Add(new LinkTouch(this));
            _links.OnLink = value;
        }
    }

    public override Vec2 Size
    {
        get
        {
            var box = base.Size;
            return box.X > 0 && box.Y > 0 ? box : (box.X > 0 ? box.X : Block.Width, box.Y > 0 ? box.Y : Block.Height);
        }
        set => base.Size = value;
    }

    /// <summary>The width the text would like to have, with no line breaks but its own.</summary>
    public float PreferredWidth => Block.NaturalWidth;

    /// <summary>The height its lines take at the width it has.</summary>
    public float PreferredHeight => Block.Height;

    /// <summary>The text as it is laid out in the present box.</summary>
    public TextBlock Block
    {
        get
        {
            var box = base.Size;
            if (_block == null || (_blockBox != box && (Wraps || LeastSize != null)))
            {
                _blockBox = box;
                _block = new TextBlock(
                    Text, Style, box.X > 0 ? box.X : float.PositiveInfinity, box.Y > 0 ? box.Y : float.PositiveInfinity, Wraps, LeastSize ?? float.PositiveInfinity);
            }

            return _block;
        }
    }

    protected internal override bool HasLook => Text.Length > 0;

    protected internal override Rim Overhang
    {
        get
        {
            var (size, corner) = (Size, Corner);
            var around = (0.25f * Style.Size) + (Style.Outline is { } outline ? outline.Width + outline.Drop : 0);
            return new Rim(
                around + Math.Max(0, -corner.X),
                around + Math.Max(0, -corner.Y),
                around + Math.Max(0, corner.X + Block.Width - size.X),
                around + Math.Max(0, corner.Y + Block.Height - size.Y));
        }
    }

    private SKPoint Corner => Block.CornerIn(Size.X, Size.Y);

    /// <summary>
    /// The box of the character at a place in the raw text, in own units. Within a tag it is the empty box before the next character.
    /// </summary>
    public (Vec2 Center, Vec2 Size) BoxOf(int rawIndex)
    {
        var box = Block.BoxOf(rawIndex);
        var corner = PointOf((0, 1));
        return ((corner.X + Corner.X + box.MidX, corner.Y - Corner.Y - box.MidY), (box.Width, box.Height));
    }

    /// <summary>The id of the link at a point in own units.</summary>
    public string? LinkAt(Vec2 own)
    {
        var corner = PointOf((0, 1));
        return Block.LinkAt(own.X - corner.X - Corner.X, corner.Y - own.Y - Corner.Y);
    }

    protected internal override void OnDraw(SKCanvas canvas)
    {
        var corner = Corner;
        canvas.Translate(corner.X, corner.Y);
        Block.Shown = Shown;
        Block.Draw(canvas, Tint);
    }

    private void Set<T>(ref T field, T value)
    {
        if (!Redraw(ref field, value))
            return;
        _block = null;
        Moved();
    }
}
