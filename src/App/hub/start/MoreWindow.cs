/*
 * Builds a closed sheet with seven buttons, a version label and a close button. The buttons are
 * public so that the caller can connect what they do; the constructor itself only makes each of
 * them close the window. Entry creates them and works out their places in two columns.
 */
using Corvane2018.BGM;
using Engine;

namespace Corvane2018.StartMenu;

/// <summary>What a family needs now and then, out of the way of small fingers.</summary>
public sealed class MoreWindow : Node
{
    public MoreWindow()
        : base("moreWindow")
    {
        Fill = Rim.None;
        Active = false;
        // The buttons and the label listed here exist already, because property initializers run
        // before the constructor's body.
        Children =
        [
            new Box { Name = "ground", Fill = Rim.None, BlocksTouch = true }.As(out var ground),
            new Node("paper")
            {
                Fill = Rim.None,
                Children =
                [
                    new Panel("panel").Lies(240, 104, 800, 512),
                    new Label { Text = LocalizationText.Get("10020"), Style = Look.Heading with { Size = 36 } }.Lies(240, 120, 800, 64),
                    Keyboard, Help, Moving, Questions, DeleteStories, Privacy, Terms,
                    Version,
                ],
            }.As(out var paper),
            new CorvaneDefaultButton("close") { Icon = "close", IconSize = 44, Radius = 24, buttonSeType = ButtonSeType.CANCEL }.Lies(988, 80, 72, 72).As(out var close),
        ];
        // Has to follow the children, since ground, paper and close are caught while those are
        // built.
        var window = Add(new WindowBase { bgImage = ground, animationRoot = paper, closeButton = close });
        foreach (var entry in (Button[])[Keyboard, Help, Moving, Questions, DeleteStories, Privacy, Terms])
            entry.Clicked.Add(window.OnClose);
    }

    public Button Keyboard { get; } = Entry(0, "keyboard", "piano", "10015");

    public Button Help { get; } = Entry(1, "howTo", "help", "10021");

    public Button Moving { get; } = Entry(2, "moving", "send", "10012");

    public Button Questions { get; } = Entry(3, "questions", "letter", "10022");

    public Button DeleteStories { get; } = Entry(4, "delete", "trash", "10023");

    public Button Privacy { get; } = Entry(5, "privacy", "lock", "10014");

    public Button Terms { get; } = Entry(6, "terms", "paper", "10016");

    /// <summary>
    /// Takes the eighth place of the grid, right column and fourth row, where Entry would put place
    /// 7. Its text is left to the caller.
    /// </summary>
    public Label Version { get; } = new Label { Name = "version", Style = Look.Small with { Color = Palette.IdleText } }.Lies(652, 488, 348, 76);

    /// <summary>
    /// The remainder gives the column and the whole division the row: place 5 lands at x 280 + 372
    /// = 652 and y 200 + 2 * 96 = 392.
    /// </summary>
    private static CorvaneDefaultButton Entry(int place, string name, string icon, string text) =>
        new CorvaneDefaultButton(name) { Icon = icon, IconSize = 36, Text = LocalizationText.Get(text), Style = Look.Button with { Size = 26 } }
            .Lies(280 + (place % 2 * 372), 200 + (place / 2 * 96), 348, 76);
}
