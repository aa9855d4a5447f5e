/*
 * Shows hint pages on a paper panel above a dimmed layer. The constructor builds the fixed parts
 * and keeps the ones that change; each call of Show then fills them for one page. The window
 * stores no page number: the two actions it is given choose the page and call Show again.
 */
using Engine;

namespace InGame.corvane2019.FirstLooking;

/// <summary>The sheet of paper on which a game is explained.</summary>
public sealed class HintWindow : Node
{
    private readonly Node _paper, _picture = new("place") { At = Places.From(640, 268) }, _dots = new("dots") { At = Places.From(640, 514) };
    private readonly Label _title = new Label { Name = "title", Style = Look.Title with { Size = 40 } }.Lies(248, 86, 784, 60);
    private readonly Label _text = new Label { Name = "words", Style = Look.Body }.Lies(248, 396, 784, 100);
    private readonly PaperButton _back, _next;

    public HintWindow(Action back, Action next)
        : base("hintWindow")
    {
        Fill = Rim.None;
        Children =
        [
            new Box(Palette.Dim) { Fill = Rim.None, BlocksTouch = true },
            new Node("paper")
            {
                Fill = Rim.None,
                Children =
                [
                    new Panel("panel").Lies(200, 64, 880, 592),
                    _title,
                    _picture,
                    _text,
                    _dots,
                    new CorvaneDefaultButton("back") { Icon = "back", IconSize = 40, Text = "もどる", Clicked = { back } }.Lies(248, 548, 240, 76).As(out _back),
                    new CorvaneDefaultButton("next") { Kind = PaperKind.Red, IconSize = 40, IconLast = true, Clicked = { next } }.Lies(688, 548, 344, 76).As(out _next),
                ],
            }.As(out _paper),
        ];
    }

    public void Show(IReadOnlyList<HintPage> pages, int at, bool isLeft)
    {
        // Must match the test in FirstLookingHint.OnClickNextButton, which closes the window on
        // the page where the button says so.
        var isLast = at == pages.Count - 1;
        _title.Text = pages[at].Title;
        _text.Text = pages[at].Text;
        _picture.DestroyChildren();
        _picture.Add(new HintPicture(pages[at], isLeft));
        (_next.Text, _next.Icon) = isLast ? ("とじる", null) : ("つぎのページ", "next");
        // The back action just subtracts one from the page number, so the button has to be off on
        // page 0.
        _back.Interactable = at > 0;

        _dots.DestroyChildren();
        for (var i = 0; i < pages.Count && pages.Count > 1; i++)
        {
            var size = i == at ? 28 : 16;
            // Dots stand 44 apart around the middle: three pages give -44, 0 and 44, two give -22
            // and 22.
            _dots.Add(new Box(i == at ? Palette.Orange : Palette.PaperEdge) { Size = (size, size), Radius = size / 2f, At = ((i - ((pages.Count - 1) / 2f)) * 44, 0) });
        }
    }

    protected override void OnEnable()
    {
        _paper.Scale = (0.92f, 0.92f);
        // Real time is needed because FirstLookingHint stops the play before it opens this window.
        _paper.ScaleTo(1, 0.22f, Ease.OutBack, onRealTime: true);
    }
}
