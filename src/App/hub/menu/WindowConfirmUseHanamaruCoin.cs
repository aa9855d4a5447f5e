/*
 * Builds a closed window that shows the coins a child has, marks those to be spent and passes the
 * answer on through two signals. Make puts the nodes together and hands out the behaviour that
 * runs them; OnCreate adds the row of coins and joins the buttons to the signals. SetHanamaruCoin
 * prepares the row for a balance and a price, and Pay then animates coins of that same row, so it
 * belongs after it.
 */
using Corvane2018.BGM;
using Engine;
using SkiaSharp;

namespace Corvane2018.MainMenu;

/// <summary>Asks whether the child wants to pay for a day of the collection, and shows with the coins themselves what that means.</summary>
public sealed class WindowConfirmUseHanamaruCoin : WindowBase
{
    private const float Side = 50, Distance = 56, FirstX = -251, Row = 6, Flight = 0.25f, Gap = 0.08f;

    private readonly Image[] _coins = [.. Enumerable.Range(0, Defines.MAX_STACK_HANAMARU_COIN).Select(_ => new Image { Size = (Side, Side) })];

    public required Button cancelButton { get; init; }

    public required Button okButton { get; init; }

    public required Label nowCoinText { get; init; }

    public required Label useCoinText { get; init; }

    /// <summary>Lies under the coins that would be spent.</summary>
    public required Box Price { get; init; }

    public required Node Coins { get; init; }

    public Signal onClickCancel { get; } = new();

    public Signal onClickOk { get; } = new();

    /// <summary>The whole window, closed.</summary>
    public static Node Make(out WindowConfirmUseHanamaruCoin window)
    {
        var text = Look.Body with { Align = TextAnchor.MiddleCenter };
        var paper = new Node("paper")
        {
            Fill = Rim.None,
            Children =
            [
                new Image("course/collection").Lies(528, 40, 224, 187),
                new Panel("panel").Lies(340, 216, 600, 388),
                new Label { Text = LocalizationText.Get("39912"), Style = Look.Heading }.Lies(340, 240, 600, 60),
                new Box(Palette.Marker) { Radius = 30 }.As(out var price),
                new Node("coins") { Fill = Rim.None }.As(out var coins),
                new Node { Size = (560, 56), At = Places.From(640, 428), Behaviours = [new Row { Spacing = 10 }], Children = [new Label { Name = "now", Style = text }.As(out var now), new Label { Name = "use", Style = text }.As(out var use)] },
                new CorvaneDefaultButton("cancel") { Text = LocalizationText.Get("131"), Style = Look.Button with { Size = 32 }, buttonSeType = ButtonSeType.CANCEL }.Lies(380, 492, 248, 76).As(out var cancel),
                new CorvaneDefaultButton("pay") { Kind = PaperKind.Red, Icon = "unlock", IconSize = 40, Text = LocalizationText.Get("39913"), Style = Look.Button with { Size = 32 }, buttonSeType = ButtonSeType.OK }.Lies(652, 492, 248, 76).As(out var ok),
            ],
        };
        window = new WindowConfirmUseHanamaruCoin
        {
            cancelButton = cancel,
            okButton = ok,
            nowCoinText = now,
            useCoinText = use,
            Price = price,
            Coins = coins,
            bgImage = new Box { Name = "ground", Fill = Rim.None, BlocksTouch = true },
            animationRoot = paper,
        };
        return new Node("coinWindow") { Fill = Rim.None, Active = false, Children = [window.bgImage, paper], Behaviours = [window] };
    }

    public void SetHanamaruCoin(int now, int use)
    {
        nowCoinText.Text = LocalizationText.Get("39910", now);
        useCoinText.Text = LocalizationText.Get("39911", use);
        Price.Active = use > 0;
        Price.Size = (use * Distance, 60);
        // The marker spans the first coins of the row: for a use of 2 it is 112 wide and centred
        // on -223, halfway between the coins at -251 and -195.
        Price.At = (FirstX + ((use - 1) * Distance / 2), Row);
        // Flying leaves a coin moved, shrunk and inactive, so place, scale and state are put back
        // here along with the picture. Without that, coins paid earlier would still be missing the
        // next time.
        for (var i = 0; i < _coins.Length; i++)
        {
            _coins[i].Picture = Resources.Load<Picture>(i < now ? "coin" : "coin-slot");
            (_coins[i].At, _coins[i].Scale, _coins[i].Active) = ((FirstX + (i * Distance), Row), Vec2.One, true);
        }
    }

    /// <summary>The coins fly into the chest, one after the other.</summary>
    public Motion Pay(int count) => new Together([.. Enumerable.Range(0, count).Select(i => Flying(_coins[count - 1 - i], i * Gap))]);

    protected override void OnCreate()
    {
        base.OnCreate();
        Coins.Add(_coins);
        // The buttons only report the choice here; paying is left to whoever listens to the
        // signals.
        cancelButton.Clicked.Add(onClickCancel.Raise);
        okButton.Clicked.Add(onClickOk.Raise);
    }

    /// <summary>
    /// Pay gives each coin its own wait, from the right end of the price to the left: for a count
    /// of 3, coins 2, 1 and 0 start after 0, 0.08 and 0.16 seconds, and the last lands after about
    /// 0.41. Move and shrink run together, and the coin is switched off only after both.
    /// </summary>
    private static Chain Flying(Node coin, float wait) => new(
        new Pause(wait),
        new Together(coin.MoveTo((0, 190), Flight, Ease.InOut), coin.ScaleTo(0.5f, Flight, Ease.In)),
        new Call(() => coin.Active = false));
}
