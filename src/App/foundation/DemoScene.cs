/*
 * Builds a showroom of three pages that lie in the same place, each with a tab that turns it on
 * and off. Widgets sets out the controls once per state, in columns; Texts shows lettering, a list
 * and entry fields; Music shows written notes and a keyboard. Build makes all the pages at the
 * start, so a tab only changes which one is active. Page parts are placed through From, while
 * parts inside a panel count from that panel's middle, with y up.
 */
using Engine;
using InGame.corvane2018;
using InGame.corvane2018.FirstLooking;
using QuenteralMusicalScore;
using SkiaSharp;
using Piano = InGame.corvane2018.Keyboard;

namespace Corvane2018;

/// <summary>Everything that screens are made of, in all its states: the place to try a widget and to copy it from.</summary>
public sealed class DemoScene : Scene
{
    /// <summary>
    /// The order is the order of the columns: Column looks a state up here, while Widgets pairs the
    /// headings with it by position. Whoever moves or adds a state must do the same with the names
    /// there, since Zip stops at the shorter list.
    /// </summary>
    private static readonly WidgetState[] States = [WidgetState.Normal, WidgetState.Highlighted, WidgetState.Pressed, WidgetState.Selected, WidgetState.Disabled];

    private readonly ToggleGroup _tabs = new();

    protected override void Build() => Canvas.Add(
        new Image("back/play") { Fill = Rim.None },
        Page("widgets", "ぶひん", 0, Widgets()),
        Page("texts", "もじ", 1, Texts()),
        Page("music", "おんぷ", 2, Music()));

    /// <summary>A place as the drawings of the look give it: from the upper left corner, y down.</summary>
    private static Vec2 From(float x, float y) => (x - (Canvas.Width / 2), (Canvas.Height / 2) - y);

    /// <summary>A page with its tab; the tabs are a group, so that one page is open.</summary>
    private Node Page(string name, string title, int number, Node[] parts)
    {
        var page = new Node(name) { Fill = Rim.None, Active = number == 0, Children = [.. parts] };
        // The handler joins after IsOn has been set, so the first value does not reach it; that is
        // why the page gets its own Active above. Tabs stand at 760, 928 and 1096, which leaves 16
        // between papers 152 wide.
        var tab = new Tab(name + "-tab", title) { At = From(760 + (number * 168), 48), Group = _tabs, IsOn = number == 0, Changed = { isOn => page.Active = isOn } };
        // The tab is the page's sibling: as its child it would vanish with the page and could not
        // open it again.
        return new Node { Fill = Rim.None, Children = [page, tab] };
    }

    /// <summary>
    /// The state goes in through Pose, so that all five looks stand side by side at once. The
    /// switch is off in the Highlighted column alone, so that both its positions can be seen.
    /// </summary>
    private static Node[] Widgets() =>
    [
        new Label { Text = "ぶひんの [見本:みほん]", Style = Look.Title with { Align = TextAnchor.MiddleLeft }, At = From(48, 48), Pivot = (0, 0.5f) },
        .. States.Zip(["ふつう", "マウス", "おす", "キーボード", "つかえない"], (state, name) =>
            new Label { Text = name, Style = Look.Number, At = From(Column(state), 110) }),
        .. States.SelectMany(state => new Node[]
        {
            new PaperButton { Kind = PaperKind.Red, Icon = "play", Text = "はじめる", Pose = state, Size = (208, 72), At = From(Column(state), 172) },
            new PaperButton { Kind = PaperKind.Blue, Icon = "note", Text = "よむ", Pose = state, Size = (208, 72), At = From(Column(state), 268) },
            new PaperButton { Kind = PaperKind.Orange, Icon = "opera", Text = "あつめる", Pose = state, Size = (208, 72), At = From(Column(state), 364) },
            new PaperButton { Kind = PaperKind.Plain, Icon = "close", Text = "やめる", Pose = state, Size = (208, 72), At = From(Column(state), 460) },
            new IconButton { Icon = "settings", Pose = state, At = From(Column(state) - 64, 558) },
            new Switch { IsOn = state != WidgetState.Highlighted, Pose = state, At = From(Column(state) + 44, 558) },
            new Slider { Value = 0.35f, Pose = state, Size = (208, 72), At = From(Column(state), 650) },
        }),
    ];

    /// <summary>
    /// Gives 160, 400, 640, 880 and 1120 for the five states. One missing from States has index -1
    /// and lands at -80, off the left edge.
    /// </summary>
    private static float Column(WidgetState state) => 160 + (240 * Array.IndexOf(States, state));

    private static Node[] Texts()
    {
        var list = new ScrollView("songs") { Size = (400, 352), At = From(260, 396), VerticalBar = new ScrollBar { Size = (20, 352), At = From(488, 396) } };
        // Twelve rows of 84, a button of 64 and a gap of 20, make 1008 against the 352 in view, so
        // there is something to scroll. The 12 must match the count of buttons below.
        list.Content.Size = (400, 12 * 84);
        // Pivot and anchor both lie on the upper edge, so At counts down from the top: the first
        // button at 0, the twelfth at -924.
        list.Content.Add(
        [
            .. Enumerable.Range(0, 12).Select(i => new PaperButton("song" + (i + 1))
            {
                Text = $"{i + 1}ばん", Icon = "note", Size = (376, 64), Pivot = (0.5f, 1), Anchor = (0.5f, 1), At = (0, -i * 84),
            }),
        ]);
        return
        [
            new Label { Text = "おとの げきじょう", Style = Title, At = From(360, 130) },
            list,
            list.VerticalBar!,
            new Panel("sheet")
            {
                Size = (680, 352),
                At = From(880, 396),
                Children =
                [
                    new Label { Text = "[長調:ちょうちょう]と [短調:たんちょう]", Style = Look.Heading, At = (0, 122) },
                    new Label
                    {
                        Text = "[五線:ごせん]の いちばん [下:した]の [線:せん]は <color=#f9344c>ミ</color>の [音:おと]です。 <b>ゆっくり</b> [読:よ]んで <link=\"play\">ひいて</link> みよう。",
                        Style = Look.Body with { Align = TextAnchor.MiddleLeft, Link = (Palette.Blue, Palette.Blue) },
                        Size = (580, 0),
                        At = (0, 24),
                        OnLink = id => Log.Line("link " + id),
                    },
                    new ProgressBar { Share = 0.6f, Size = (580, 20), At = (0, -62) },
                    new Node { At = (0, -122), Size = (580, 72), Behaviours = [new Row { Spacing = 24 }], Children = [.. Medals()] },
                ],
            },
            new TextField("name") { Hint = "なまえ", Size = (212, 72), At = From(166, 654) },
            new TextField { Text = "ゆい", Size = (212, 72), At = From(403, 654) },
            new TextField { Text = "ゆい？", HasError = true, Size = (212, 72), At = From(640, 654) },
            new Dropdown("instrument") { Options = ["ピアノ", "オルガン", "ギター", "フルート"], Size = (212, 72), At = From(877, 654) },
            new TextField { Text = "ゆい", Interactable = false, Size = (212, 72), At = From(1114, 654) },
        ];
    }

    private static IEnumerable<Node> Medals() => new[] { "stamp/flower", "coin", "mark/right", "mark/wrong", "icon/lock" }.Select(path => new Image(path) { Size = (64, 64) });

    private static TextStyle Title => Look.Title with
    {
        Size = 72,
        Color = Palette.Paper,
        Outline = new TextOutline(Palette.Ink, 9, 7),
    };

    private static Node[] Music() =>
    [
        new Panel("staff") { Size = (1000, 250), At = From(640, 230), Children = [Written()] },
        new Image("conductor/greeting") { Size = (184, 230), At = From(114, 555) },
        new KeyboardCase(new Piano()) { At = From(640, 564) },
        new IconButton("hint") { Icon = "hint", At = From(1168, 476) },
        new IconButton("again") { Icon = "replay", At = From(1168, 576) },
    ];

    /// <summary>The staffs of the games are drawn for a gap of 20; a larger one is scaled.</summary>
    private static Node Written()
    {
        var chord = new Notes(3) { At = (250, 0) };
        chord.Set([Pitch.C4, Pitch.E4, Pitch.G4], Clef.G, Engraver.Ink);
        // An array, not a lazy sequence: the beam and the children below must get the very same
        // three notes.
        DefaultNote[] run =
        [
            Note(20, Pitch.G4, MusicNoteType.eightMinutesNote),
            Note(64, Pitch.A4, MusicNoteType.eightMinutesNote),
            Note(108, Pitch.H4, MusicNoteType.eightMinutesNote),
        ];
        var beam = new Beam(run);
        run[0].SetDirection(isUp: true);
        // Places count from the staff's middle before scaling: the staff's 720 become 900 on a
        // panel 1000 wide, and the last note at 318 comes to 397.5. The marker stands first to lie
        // behind the note at the same x, -46.
        return new Node("written")
        {
            Scale = (1.25f, 1.25f),
            Children =
            [
                new Box(Palette.Marker) { Size = (54, 164), Radius = 14, At = (-46, 0) },
                new Staff(720) { Clef = Clef.G, Key = KeySignatureType.DDur },
                Sign("Numbers/4", -222, 1),
                Sign("Numbers/4", -222, -1),
                Note(-172, Pitch.C4, MusicNoteType.fourMinutesNote, Palette.Red),
                Note(-116, Pitch.C5, MusicNoteType.fourMinutesNote, Palette.Blue),
                Note(-46, Pitch.Fis4, MusicNoteType.twoMinutesNote, sign: Accidental.Sharp),
                .. run,
                beam,
                Note(170, Pitch.Ais4, MusicNoteType.eightMinutesNote, sign: Accidental.Flat),
                Sign("Notes/quarterRest", 212, 0),
                chord,
                Note(318, Pitch.F4, MusicNoteType.oneMinutesNote),
            ],
        };
    }

    /// <summary>A picture from the table of signs, so many gaps above the middle line.</summary>
    private static Image Sign(string name, float x, float gaps)
    {
        var sign = new Image("InGame/MusicalScore/Sprites/" + name) { At = (x, gaps * DefaultNote.Gap), Tint = Engraver.Ink };
        // Works on the size that the picture brought along, so it must follow the constructor;
        // with a gap of 20 the factor is one half.
        sign.Size *= DefaultNote.Gap / 40;
        return sign;
    }

    private static DefaultNote Note(float x, Pitch pitch, MusicNoteType value, SKColor? colour = null, Accidental sign = Accidental.Natural)
    {
        // The note stays at y 0 whatever its pitch: its height on the staff comes from Display,
        // which is given the G clef, so the note fits only on such a staff.
        var note = new DefaultNote(value) { At = (x, 0) };
        note.Display(pitch, colour ?? Engraver.Ink, Clef.G, sign, accidentalIsShifted: false, exceptText: true);
        return note;
    }

    /// <summary>How a toggle gets a look of its own: raised paper, and the chosen one in colour.</summary>
    private sealed class Tab : Toggle
    {
        private readonly Label _label;

        /// <summary>
        /// Leaves the label without a style; OnCreate gives it the first one through OnSwitched.
        /// The label must be made here, as OnSwitched writes to it.
        /// </summary>
        public Tab(string name, string title)
            : base(name)
        {
            Size = (152, 60);
            Add(new Label { Text = title }.As(out _label));
        }

        protected override bool HasLook => true;

        protected override Rim Overhang => RaisedPaper.Reach;

        protected override void OnDraw(SKCanvas canvas) =>
            RaisedPaper.Draw(canvas, new SKRect(0, 0, Size.X, Size.Y), 24, IsOn ? PaperKind.Blue : PaperKind.Plain, Lift, ShowsFocus);

        protected override void OnCreate() => OnSwitched();

        protected override void OnSwitched()
        {
            _label.Style = Look.Body with { Color = IsOn ? SKColors.White : Palette.Ink };
            // Moves the lettering down with the paper; y points up here, hence the minus.
            _label.At = (0, -RaisedPaper.SinkOf(Lift));
        }

        protected override void OnStateChanged(WidgetState state, bool instant)
        {
            // Lift follows the state, and the label's place hangs on Lift, so it is set again even
            // when the tab has not been switched.
            OnSwitched();
            Repaint();
        }

        /// <summary>
        /// A pressed tab sinks and a highlighted one rises; Selected and Disabled lie at 0 like
        /// Normal.
        /// </summary>
        private float Lift => State switch { WidgetState.Pressed => -1, WidgetState.Highlighted => 1, _ => 0 };
    }
}
