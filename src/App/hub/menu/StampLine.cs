/*
 * Shows the stamp card as a row of pictures with a written count above it. The constructor lays
 * out one image for each possible stamp, and Show fills in the count and chooses every picture.
 */
using System.Globalization;
using Engine;

namespace Corvane2018.MainMenu;

/// <summary>The stamp card at a glance.</summary>
public sealed class StampLine : Panel
{
    private const float Side = 68, Distance = 73;

    private readonly Label _count;
    private readonly Image[] _stamps = [.. Enumerable.Range(0, Defines.INGAME_OPERA_STAMP_MAX).Select(i => new Image { Size = (Side, Side), At = (-218 + (i * Distance), -14) })];

    public StampLine()
        : base("stamps")
    {
        Size = (552, 140);
        Children =
        [
            new Label { Text = LocalizationText.Get("42001"), Size = (300, 40), At = (-102, 44), Style = Look.Small with { Weight = TextWeight.Black, Align = TextAnchor.MiddleLeft } },
            new Label { Name = "count", Size = (140, 40), At = (182, 44), Style = Look.Small with { Weight = TextWeight.Black, Align = TextAnchor.MiddleRight } }.As(out _count),
            .. _stamps,
        ];
    }

    public void Show(int stamps)
    {
        _count.Text = string.Create(CultureInfo.InvariantCulture, $"{stamps} / {Defines.INGAME_OPERA_STAMP_MAX}");
        // Every place is set anew, so the number may also fall: with 3 stamps, places 0 to 2 get
        // the flower and the rest the slot.
        for (var i = 0; i < _stamps.Length; i++)
            _stamps[i].Picture = Resources.Load<Picture>(i < stamps ? "stamp/flower" : "stamp/slot");
    }
}
