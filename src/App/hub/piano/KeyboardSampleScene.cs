/*
 * Builds the free piano screen: buttons and pictures above, a wide keyboard in a ScrollView below.
 * The scroller, the strip and the four-way layout of home, left, right and lock all meet in Build,
 * where the scroller and the strip are handed the same view. SamplePresenter is added for the
 * sound and touch settings that last as long as the screen.
 */
using Corvane2018.Sequence;
using Engine;
using InGame.corvane2018;
using SkiaSharp;

namespace Corvane2018.Keyboard;

/// <summary>The free piano: nothing to solve, every touch sounds.</summary>
public sealed class KeyboardSampleScene : Scene
{
    /// <summary>Of the 28 keys that are out of sight: about an octave.</summary>
    private const float Octave = 0.22f;

    protected override void Build()
    {
        // The piano is 3800 wide in a view of 1280, so 2520 of it is out of sight. Dragging the
        // view is off, which leaves a sliding finger to the keys.
        Canvas.Add(
            new Image("back/play"),
            Place(new IconButton("home") { Icon = "home", Clicked = { () => SequenceManager.Instance.Return() } }, 28, 20),
            Place(new IconButton("left") { Icon = "back" }.As(out var left), 216, 20),
            Place(new IconButton("right") { Icon = "next" }.As(out var right), 992, 20),
            Place(new IconButton("lock").As(out var padlock), 1180, 20),
            Place(new Image("cast/04-cat") { Size = (132, 182) }, 130, 106),
            Place(new Image("cast/06-frog") { Size = (132, 182) }, 1010, 106),
            new Label { Text = "すきな おとを ひいてみよう", Style = Look.Title with { Size = 36 }, At = (0, 168) },
            Place(new Box(Palette.WoodDeep) { Size = (1280, 442) }, 0, 278),
            Place(new Box(Palette.WoodDark) { Size = (1280, 6) }, 0, 278),
            Place(new Box(Palette.Curtain) { Size = (1280, 12) }, 0, 312),
            Place(new Box(new SKColor(0xff5f3520)) { Size = (1280, 12) }, 0, 708),
            Place(
                new ScrollView("keys")
                {
                    Size = (1280, 356),
                    Horizontal = true,
                    Vertical = false,
                    Draggable = false,
                    Clamped = true,
                    Content = new Node("piano")
                    {
                        Size = (3800, 356),
                        Pivot = (0, 0.5f),
                        Anchor = (0, 0.5f),
                        Children = [new Keyboard { Anchor = (0.5f, 1), At = (0, -2) }],
                    },
                }.As(out var view),
                0,
                316),
            Place(new KeyboardStrip { View = view, HasShades = true }, 304, 34));
        Canvas.Add(new KeyboardScroller { View = view, Left = left, Right = right, Lock = padlock, Step = Octave });
        Canvas.Add(new SamplePresenter());
        // Opens on the middle of the keyboard, with as much hidden on the left as on the right.
        view.Position = (0.5f, 0);
    }

    /// <summary>
    /// Takes x and y from the upper left corner, with y counted downwards, hence the minus: 28, 20
    /// becomes (28, -20). Anchor, pivot and place set earlier on the node are overwritten.
    /// </summary>
    private static Node Place(Node node, float x, float y)
    {
        (node.Anchor, node.Pivot, node.At) = ((0, 1), (0, 1), (x, -y));
        return node;
    }
}
