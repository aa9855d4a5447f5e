/*
 * Draws a round avatar picture as a button whose chosen state is kept only in the Active flag of
 * its check node. Setting IsChosen flips that flag and asks for a repaint, and OnDraw reads it
 * back to paint the disc. A button knows nothing of its neighbours, so its owner has to take the
 * mark from the earlier choice.
 */
using Engine;
using SkiaSharp;

namespace Tavik.Renewal;

/// <summary>One of the animals to choose from; the chosen one lies on an orange disc and has a check.</summary>
public sealed class AvatarButton : Button
{
    private const float Rim = 7;

    private readonly Node _check;

    public AvatarButton(string avatar)
        : base("avatar" + avatar)
    {
        Size = (104, 104);
        On =
        [
            new Image { Picture = Avatars.Round(avatar), Fill = Engine.Rim.None },
            new Node("check")
            {
                Active = false,
                At = (42, -38),
                Children =
                [
                    new Box(Palette.On) { Size = (40, 40), Radius = 20, LineWidth = 4, LineColour = Palette.Paper },
                    new Image("icon-white/check") { Size = (24, 24) },
                ],
            }.As(out _check),
        ];
    }

    public bool IsChosen
    {
        get => _check.Active;
        set
        {
            _check.Active = value;
            Repaint();
        }
    }

    protected override bool HasLook => IsChosen || ShowsFocus;

    protected override void OnDraw(SKCanvas canvas)
    {
        // The button is 104 wide, so middle is 52, the orange disc has a radius of 59 and the
        // focus ring one of 66. The ring comes first: drawn later, it would cover the smaller
        // disc.
        var middle = Size.X / 2;
        if (ShowsFocus)
            Brush.Circle(canvas, middle, middle, middle + Rim + 7, Palette.FocusRing);
        if (IsChosen)
            Brush.Circle(canvas, middle, middle, middle + Rim, Palette.Orange);
    }
}
