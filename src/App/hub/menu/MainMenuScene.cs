/*
 * Lays out the main menu and hands its parts to the presenter that brings them to life. Build
 * first adds every picture, button and label, catching those that are needed later in variables,
 * and then creates the MainMenuPresenter with them. Child, Small and Door make the repeated or
 * compound pieces and hold their measures. Apart from the back and debug buttons, which carry
 * their own behaviours, what the buttons do is wired in the presenter.
 */
using Corvane2018.BGM;
using Corvane2018.Sequence;
using Engine;
using SkiaSharp;

namespace Corvane2018.MainMenu;

/// <summary>The lobby with its four big doors, the chest with the collection, and a small button for everything else.</summary>
public sealed class MainMenuScene : Scene
{
    protected override void Build()
    {
        // Doors, small buttons, stamps and version all end at 1204 on the right, and the
        // collection is as wide as the first two doors with their gap, 76 to 628; moving one piece
        // breaks these lines. The back button starts at -14, so 64 of its 78 units are seen, which
        // keeps it clear of the doors at 76.
        Canvas.Add(
            new Image("back/lobby"),
            new Image("stage/valance").Lies(0, 0, 1280, 92),
            // out of the wings, where nobody touches it by chance: another child wants to play
            new CorvaneDefaultButton("back") { Icon = "back", IconSize = 36, Radius = 20, buttonSeType = ButtonSeType.CANCEL, Behaviours = [new ReturnButton()] }.Lies(-14, 302, 78, 84),
            Child().Lies(48, 92, 274, 88).As(out var child),
            new Pill("coins")
            {
                Children =
                [
                    new Image("coin") { Size = (48, 48), At = (-44, 0) },
                    new Label { Name = "count", Size = (92, 60), At = (26, 0), Style = Look.Button with { Size = 28 }, Wraps = false, LeastSize = 20 }.As(out var coins),
                ],
            }.Lies(338, 104, 156, 64),
            Small("operas", "opera", 0).As(out var operas),
            Small("month", "radar", 1).As(out var month),
            Small("graph", "graph", 2).As(out var graph),
            Small("calendar", "calendar", 3).As(out var calendar),
            Small("piano", "piano", 4).As(out var piano),
            Small("alarm", "bell", 5).As(out var alarm),
            Small("music", "note", 6).As(out var music),
            Small("parents", "parent", 7).As(out var parents),
            Door("reading", PaperKind.Blue, Palette.BlueGround, 0).As(out var reading),
            Door("sight", PaperKind.Blue, Palette.BlueGround, 1).As(out var sight),
            Door("rhythm", PaperKind.Red, Palette.RedGround, 2).As(out var rhythm),
            Door("listening", PaperKind.Red, Palette.RedGround, 3).As(out var listening),
            new ContentsCollectionButton().Lies(76, 534, 552, 140).As(out var collection),
            new StampLine().Lies(652, 534, 552, 140).As(out var stamps),
            new Label { Name = "version", Style = Look.Small with { Size = 18, Color = Palette.RedGround, Align = TextAnchor.MiddleRight } }.Lies(1004, 688, 200, 30).As(out var version),
            new CorvaneDefaultButton("debug") { Icon = "settings", IconSize = 34, Radius = 20, Behaviours = [new TransitionButton("MockLogin")] }.Lies(1214, 98, 56, 56).As(out var debug),
            WindowConfirmUseHanamaruCoin.Make(out var coinWindow));
        // Comes second because it needs the variables filled above. The four doors must go to the
        // matching properties: all have the same type, so a mix-up would compile and open the
        // wrong course. The debug button is always built, and the presenter shows it only on a
        // debug device.
        Canvas.Add(new MainMenuPresenter
        {
            _userButton = child.Need<UserButton>(),
            _haveCoin = coins,
            Stamps = stamps,
            _version = version,
            _debugMenuButton = debug,
            OperaListButton = operas,
            RadarChartButton = month,
            GraphButton = graph,
            CalendarButton = calendar,
            KeyboardButton = piano,
            AlertButton = alarm,
            BgmButton = music,
            ParentMenuButton = parents,
            ReadingButton = reading,
            FirstLookingButton = sight,
            RhythmButton = rhythm,
            ListeningButton = listening,
            CollectionButton = collection,
            windowConfirmUseHanamaruCoin = coinWindow,
        });
    }

    /// <summary>The child's own animal looks out of the sign with its name.</summary>
    private static Button Child()
    {
        // The inner parts are placed from the middle of the button: the avatar at -93 lies over
        // the left end of the sign, and the name at 45 keeps to the right of it.
        var button = new Button("child")
        {
            On =
            [
                new Pill { Size = (250, 64), At = (12, 0) },
                new Image { Name = "avatar", Size = (88, 88), At = (-93, 0) }.As(out var avatar),
                new Label { Name = "name", Size = (164, 60), At = (45, 0), Style = Look.Button with { Align = TextAnchor.MiddleLeft }, Wraps = false, LeastSize = 16 }.As(out var name),
            ],
        };
        // Build asks the finished button for this UserButton, so it has to be attached here. The
        // avatar is also the root of the animation, so the picture moves and the sign with the
        // name stays still.
        button.Add(new UserButton { icon = avatar, userName = name, animRoot = avatar });
        return button;
    }

    /// <summary>
    /// Places count from 0 at the left. Each step of 88 is a width of 72 and a gap of 16, so place
    /// 7 starts at 1132 and ends at 1204; an eighth step would run into the debug button at 1214.
    /// </summary>
    private static CorvaneDefaultButton Small(string name, string icon, int place) =>
        new CorvaneDefaultButton(name) { Icon = icon, IconSize = 44, Radius = 24 }.Lies(516 + (place * 88), 98, 72, 72);

    /// <summary>
    /// A step of 288 is a width of 264 and a gap of 24, which puts the doors at 76, 364, 652 and
    /// 940. The place sets only the position; which course a door opens depends on the presenter's
    /// property it is given to.
    /// </summary>
    private static StudyButton Door(string picture, PaperKind kind, SKColor ground, int place) =>
        new StudyButton(picture, kind, ground).Lies(76 + (place * 288), 196, 264, 296);
}
