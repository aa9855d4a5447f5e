using System.Globalization;
using Engine;
using SkiaSharp;

namespace Tavik.Renewal;

/// <summary>One of the numbered places among which a family chooses.</summary>
public sealed class UserSeat : Button
{
    public UserSeat(int number)
        : base("seat" + number)
    {
        Size = (240, 340);
        On =
        [
            new UserIcon().As(out var icon),
            new Box(Palette.GoldDark) { Size = (58, 58), Radius = 29, At = (0, 153) },
            new Box(Palette.Paper) { Size = (58, 58), Radius = 29, LineWidth = 6.5f, LineColour = Palette.Gold, At = (0, 159) },
            new Label { Text = number.ToString(CultureInfo.InvariantCulture), Style = Look.Button with { Size = 32 }, At = (0, 160) },
        ];
        Icon = icon;
    }

    public UserIcon Icon { get; }

    /// <summary>The ring of the keyboard's focus; everything else are pictures.</summary>
    protected override bool HasLook => ShowsFocus;

    /// <summary>Nobody can be chosen here now.</summary>
    public void GrayOut()
    {
        Interactable = false;
        Opacity = 0.45f;
    }

    protected override void OnDraw(SKCanvas canvas) => Brush.Frame(canvas, new SKRect(-8, -8, Size.X + 8, Size.Y + 8), 40, 8, Palette.FocusRing);
}
