/*
 * Builds a closed help sheet with a scrolling list of pages, one for each entry in Pictures. The
 * constructor sizes the list by that number, lets Page make each row and hands the close button to
 * the caller, who has to connect it.
 */
using System.Globalization;
using Engine;

namespace Corvane2018.StartMenu;

/// <summary>What a new family wants to know, on one sheet.</summary>
public sealed class HelpView : Node
{
    private const int FirstText = 10100;
    private const float Row = 132;

    /// <summary>
    /// The order matters: a picture's index also picks its texts and its place in the list. A new
    /// picture at the end needs two more texts.
    /// </summary>
    private static readonly string[] Pictures = ["icon/parent", "avatar/07-panda", "course/sight", "stamp/flower", "coin", "icon/piano"];

    public HelpView(out Button back)
        : base("help")
    {
        Fill = Rim.None;
        Active = false;
        var list = new ScrollView("pages") { VerticalBar = new ScrollBar().Lies(1084, 168, 20, 440) }.Lies(176, 160, 896, 452);
        // Six rows of 132 make 792, against a view of 452, so 340 remains to scroll.
        list.Content.Size = (896, Pictures.Length * Row);
        for (var i = 0; i < Pictures.Length; i++)
            list.Content.Add(Page(i));
        // The scroll bar is a child of the sheet and not of the list, so it stays put while the
        // pages move.
        Children =
        [
            new Box(Palette.Dim) { Fill = Rim.None, BlocksTouch = true },
            new Panel("sheet").Lies(140, 76, 1000, 560),
            new Label { Text = Text("10021"), Style = Look.Heading with { Size = 36 } }.Lies(140, 92, 1000, 64),
            list,
            list.VerticalBar!,
            new CorvaneDefaultButton("helpBack") { Icon = "close", IconSize = 44, Radius = 24, buttonSeType = BGM.ButtonSeType.CANCEL }.Lies(1088, 52, 72, 72).As(out var close),
        ];
        back = close;
    }

    /// <summary>
    /// Texts come in pairs, heading first: page index 2 reads 10104 and 10105 and hangs 264 below
    /// the top. The line between pages is inactive on the first, which has nothing above it.
    /// </summary>
    private static Node Page(int number) => new Node("page" + (number + 1))
    {
        Size = (896, Row),
        Pivot = (0, 1),
        Anchor = (0, 1),
        At = (0, -number * Row),
        Children =
        [
            new Box(Palette.PaperRim) { Size = (860, 3), At = (0, Row / 2), Active = number > 0 },
            new Image(Pictures[number]) { Size = (92, 92), At = (-380, 0) },
            new Label { Text = Text(FirstText + (number * 2)), Size = (720, 44), At = (56, 34), Style = Look.Body with { Size = 28, Weight = TextWeight.Black, Align = TextAnchor.MiddleLeft } },
            new Label { Text = Text(FirstText + (number * 2) + 1), Size = (720, 84), At = (56, -24), Style = Look.Small with { Align = TextAnchor.MiddleLeft }, LeastSize = 18 },
        ],
    };

    private static string Text(int key) => Text(key.ToString(CultureInfo.InvariantCulture));

    private static string Text(string key) => LocalizationText.Get(key);
}
