/*
 * Draws the button that leads to the collection, with its picture, title, price in coins and lock.
 * The constructor builds all children once, and afterwards only SetLock changes the look. The menu
 * decides when the lock shows and what a click does; the button itself adds only the sound.
 */
using Corvane2018.BGM;
using Engine;
using SkiaSharp;

namespace Corvane2018.MainMenu;

/// <summary>The chest with the collection. It shows what a day costs; the lock only says that today is not paid for yet.</summary>
public sealed class ContentsCollectionButton : Button
{
    /// <summary>
    /// Step from one coin to the next: the first lies at -34, the second at 20, the third at 74.
    /// </summary>
    private const float Distance = 54;

    private readonly Node lockImage;

    public ContentsCollectionButton()
        : base("collection")
    {
        Size = (552, 140);
        Kind = PaperKind.Orange;
        Radius = 32;
        Clicked.Add(() => ButtonSounds.Play(ButtonSeType.OK));
        On =
        [
            new Dots { Size = (5, 106), At = (-77, -1) },
            new Image("course/collection") { Size = (184, 153), At = (-176, 16) },
            new Label { Text = LocalizationText.Get("2010000"), Size = (250, 50), At = (69, 33), Style = Look.Heading with { Size = 32, Align = TextAnchor.MiddleLeft } },
            new Node("price")
            {
                Children = [.. Enumerable.Range(0, Defines.INGAME_COLLECTION_USE_HANAMARU_COIN).Select(i => new Image("coin") { Size = (48, 48), At = (-34 + (i * Distance), -24) })],
            },
            new Box(Palette.Paper) { Name = "lock", Size = (56, 56), Radius = 28, At = (232, 26), Children = [new Image("icon/lock") { Size = (38, 38) }] }.As(out lockImage),
        ];
    }

    /// <summary>
    /// Only the picture changes; the button can still be clicked while locked, which is how the
    /// child gets to the question about paying.
    /// </summary>
    public void SetLock(bool isLocked) => lockImage.Active = isLocked;

    /// <summary>Where the ticket would be torn.</summary>
    private sealed class Dots : Node
    {
        protected override bool HasLook => true;

        protected override void OnDraw(SKCanvas canvas)
        {
            // A radius of 2.5 fills the width of 5. At a height of 106 the centres run from 2.5 to
            // 102.5, which makes eleven dots, the last ending at 105.
            for (var y = 2.5f; y < Size.Y; y += 10)
                Brush.Circle(canvas, Size.X / 2, y, 2.5f, Palette.Hex(0xffd08a));
        }
    }
}
