/*
 * Builds the start screen: a closed curtain carrying a cover and a loading group, the sign in
 * front of it, and a StartMenuPresenter that holds them all. The title is handed over as a
 * delegate, so its tree comes into being only when that delegate is called, and then goes in at
 * index 0, behind the curtain. The title node starts inactive, so it has to be activated before it
 * shows.
 */
using Corvane2018.BGM;
using Corvane2018.Sequence;
using Engine;
using Tavik.Renewal;

namespace Corvane2018.StartMenu;

/// <summary>The closed curtain, and the title behind it.</summary>
public sealed class StartMenuScene : Scene
{
    protected override void Build()
    {
        // The sign is a sibling of the curtain, not its child, so TitleTop.Enter can fly it to its
        // place and destroy it without touching the curtain. Added after the curtain, it lies in
        // front.
        Canvas.Add(
            new StageCurtain().As(out var curtain),
            new Image("logo") { Name = "sign" }.Lies(524, 202, 232, 232).As(out var sign));
        // Cover and loading group each bring their own Shade, a disc because its radius 212 is
        // half of 424. Its centre, 428 + 212 = 640, matches the sign's, 524 + 116.
        curtain.Add(
            new Node("cover") { Fill = Rim.None, Children = [Shade(), new TitleName(("おとのげきじょう", 254, 306)) { Scale = (0.6f, 0.6f), At = (0, -228) }] }.As(out var cover),
            Loader().As(out var loading));
        // Each call of the Title delegate builds and inserts another title, so one call per scene
        // is enough.
        Canvas.Add(new StartMenuPresenter
        {
            Curtain = curtain,
            Sign = sign,
            _coverImage = cover,
            _loading = loading,
            Title = () =>
            {
                // This calls the scene's static method, not the presenter's property of the same
                // name that is being set.
                var title = Title();
                Canvas.Insert(0, title.Node);
                return title;
            },
        });
    }

    /// <summary>
    /// The out variables garland and text are born inside Children, so Behaviours has to stay below
    /// it.
    /// </summary>
    private static Node Loader() => new Node("loading")
    {
        Fill = Rim.None,
        Active = false,
        Children =
        [
            Shade(),
            new Image("loading/garland").Lies(430, 108, 420, 420).As(out var garland),
            new Pill().Lies(500, 580, 280, 68),
            new Label { Name = "caption", Style = Look.Heading with { Align = TextAnchor.MiddleLeft }, Text = LocalizationText.Get(Defines.TXT_LOADING) }.Lies(546, 580, 230, 66).As(out var text),
        ],
        Behaviours = [new Loading { _imagesParentTransform = garland, _text = text }],
    };

    /// <summary>The sign stands out from the cloth.</summary>
    private static Box Shade() => new Box(Palette.CurtainDeep) { Radius = 212, Opacity = 0.45f }.Lies(428, 112, 424, 424);

    /// <summary>Still closed. The month's artwork comes to lie behind everything.</summary>
    private static TitlePresenter Title()
    {
        // The order counts: TitlePresenter.Login lets the players hop from first to last.
        Figure[] players =
        [
            new Figure("cast/02-bear", 0.3f).Stands(184, 388, 186, 256),
            new Figure("cast/01-fox", 1.2f).Stands(338, 364, 186, 256),
            new Figure("conductor/greeting", 0).Stands(532, 340, 224, 280),
            new Figure("cast/03-rabbit", 1.9f).Stands(732, 364, 186, 256),
            new Figure("cast/06-frog", 0.8f).Stands(890, 388, 186, 256),
        ];
        var login = new CorvaneDefaultButton("start") { Kind = PaperKind.Red, Icon = "play", IconSize = 38, Text = Text("10010"), Style = Look.Button with { Size = 34 }, buttonSeType = ButtonSeType.NONE }.Lies(500, 622, 280, 76);
        // Stays off until ResetButtonInteractable has seen whether the device has an account.
        login.Add(new StartButtonAction { Enabled = false }.As(out var beat));
        var more = new MoreWindow();
        var title = new TitlePresenter
        {
            _top = new TitleTop(),
            Players = players,
            _loginButton = login,
            _startButtonAction = beat,
            _loginSe = Resources.Load<Clip>("Se/login"),
            _parentMenuButton = new CorvaneDefaultButton("parents") { Icon = "parent", IconSize = 44, Radius = 24 }.Lies(28, 624, 72, 72),
            _accountDebugButton = new CorvaneDefaultButton("debug") { Icon = "edit", IconSize = 34, Radius = 20, Behaviours = [new TransitionButton("AccountDebug")] }.Lies(1188, 552, 56, 56),
            _windowDeleteOperaData = WindowConfirmDeleteOperaData.Make(),
            _helpScrollView = new HelpView(out var helpBack),
            HelpReturnButton = helpBack,
            _keyboardButton = more.Keyboard,
            _helpButton = more.Help,
            _movingMenuButton = more.Moving,
            _questionButton = more.Questions,
            _deleteOperaDataButton = more.DeleteStories,
            _privacyPolicyButton = more.Privacy,
            _termButton = more.Terms,
            _vertionText = more.Version,
        };
        // Empty at first; EasterEggStartMenu moves its notes in here. Its place among the children
        // puts them before the players but behind the buttons, and its size sets how far they
        // rise.
        var notes = new Node("notes") { Fill = Rim.None };
        // The node can be discarded because listing title under Behaviours ties the two together,
        // and title.Node leads back to it.
        _ = new Node("title")
        {
            Fill = Rim.None,
            Active = false,
            Children =
            [
                title._top,
                .. players,
                notes,
                login,
                title._parentMenuButton,
                new CorvaneDefaultButton("more") { Icon = "settings", IconSize = 44, Radius = 24, Clicked = { () => more.Active = true } }.Lies(1180, 624, 72, 72),
                title._accountDebugButton,
                more,
                title._windowDeleteOperaData,
                title._helpScrollView,
            ],
            Behaviours = [title, new EasterEggStartMenu { easterEggRoot = notes }],
        };
        return title;
    }

    private static string Text(string key) => LocalizationText.Get(key);
}
