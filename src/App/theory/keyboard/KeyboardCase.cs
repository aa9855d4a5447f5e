using Engine;
using SkiaSharp;

namespace InGame.corvane2018;

/// <summary>The wooden case in which a keyboard slides. Its box is that of the keys that are seen; wood and felt lie around it.</summary>
public sealed class KeyboardCase : Node
{
    private const float Wood = 14, WoodBelow = 26;

    /// <param name="keys">White keys in sight: eight go from C to C.</param>
    public KeyboardCase(Keyboard keyboard, int keys = 8)
        : base("case")
    {
        UsualKeys = keys;
        Size = keyboard.KeySize * (UsualKeys, 1);
        Keyboard = keyboard;
        keyboard.Anchor = (0.5f, 1);
        keyboard.At = (-Size.X / 2, -2);
        // black keys stand out above, pressed ones below
        Add(new Node("window") { Fill = new Rim(0, -2, 0, -10), ClipRadius = 0, Children = [keyboard] });
    }

    public Keyboard Keyboard { get; }

    internal int UsualKeys { get; }

    protected override bool HasLook => true;

    protected override Rim Overhang => new(Wood, Wood, Wood, WoodBelow);

    /// <summary>Takes the width of so many white keys, about the same middle. Songs of two octaves get narrower ones.</summary>
    internal void Show(int keys)
    {
        Size = Keyboard.KeySize * (keys, 1);
        Scale = (Math.Min(Scale.Y, (Canvas.Width - (2 * Wood)) / Size.X), Scale.Y);
        HideCutKeys();
    }

    protected override void OnCreate() => HideCutKeys();

    /// <summary>A black key between the last white one and the wood would be half a key.</summary>
    private void HideCutKeys()
    {
        foreach (var key in Keyboard.keys)
        {
            if (!key.IsBlack)
                continue;
            var middle = Math.Abs(PointFromWorld(key.PointToWorld(key.PointOf((0.5f, 0.5f)))).X);
            key.Active = Math.Abs(middle - (Size.X / 2)) >= key.Size.X / 2;
        }
    }

    protected override void OnDraw(SKCanvas canvas)
    {
        var wood = new SKRect(-Wood, -Wood, Size.X + Wood, Size.Y + WoodBelow);
        // the lower corners are those of the screen
        Brush.Rect(canvas, new(wood.Left, wood.MidY, wood.Right, wood.Bottom), 0, Palette.WoodDeep);
        Brush.Rect(canvas, wood, 20, Palette.WoodDark);
        Brush.Rect(canvas, new(wood.Left, wood.Top + 5, wood.Right, wood.Bottom), 20, Palette.WoodDeep);
        Brush.Rect(canvas, new(-2, -6, Size.X + 2, 4), 3, Palette.Curtain);
    }
}
