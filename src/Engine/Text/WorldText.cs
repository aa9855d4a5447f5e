using SkiaSharp;

namespace Engine;

/// <summary>
/// A text in the world. One line is <see cref="FontSize"/> × <see cref="CharacterSize"/> ÷ 10 world units high.
/// It is drawn white and coloured by its tint.
/// </summary>
public sealed class WorldText : Node
{
    /// <summary>Lines stand this many sizes apart; above the first and below the last the text takes no more than its size.</summary>
    private const float LineDistance = 1.2f;

    private TextBlock? _block;

    public string Text { get; set => Set(ref field, value ?? ""); } = "";

    public float FontSize { get; set => Set(ref field, value); } = 100;

    public TextWeight Weight { get; set => Set(ref field, value); } = TextWeight.Bold;

    public TextAlignment Alignment { get; set => Set(ref field, value); } = TextAlignment.Center;

    /// <summary>Can be moved in a tween: the text keeps its layout.</summary>
    public float CharacterSize
    {
        get;
        set
        {
            field = value;
            Moved();
            Repaint();
        }
    } = 0.1f;

    /// <summary>The point of the text that stands at the node's place.</summary>
    public TextAnchor TextAnchor
    {
        get;
        set
        {
            field = value;
            Pivot = ((int)value % 3 / 2f, 1 - ((int)value / 3 / 2f));
        }
    } = TextAnchor.MiddleCenter;

    public override Vec2 Size => Text.Length == 0 ? Vec2.Zero : new Vec2(Block.Width, Block.Height - ((LineDistance - 1) * FontSize)) * Unit;

    protected internal override bool HasLook => Text.Length > 0;

    protected internal override Rim Overhang => FontSize * Unit / 2;

    private float Unit => CharacterSize / 10;

    private TextBlock Block => _block ??= new TextBlock(
        Text, new TextStyle { Size = FontSize, Weight = Weight, Color = SKColors.White, LineDistance = LineDistance, Align = (TextAnchor)Alignment });

    protected internal override void OnDraw(SKCanvas canvas)
    {
        canvas.Scale(Unit);
        canvas.Translate(0, -(LineDistance - 1) / 2 * FontSize);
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
