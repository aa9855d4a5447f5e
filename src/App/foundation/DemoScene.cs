using Engine;
using InGame.corvane2018;
using SkiaSharp;

namespace Corvane2018;

/// <summary>Everything that screens are made of, in all its states: the place to try a widget and to copy it from.</summary>
public sealed class DemoScene : Scene
{
    private static readonly WidgetState[] States = [WidgetState.Normal, WidgetState.Highlighted, WidgetState.Pressed, WidgetState.Selected, WidgetState.Disabled];

    /// <summary>From one staff line to the next.</summary>
    private const float Space = 25;

    private static readonly SKColor Black = Palette.Hex(0x1c1a1d), Lines = Palette.Hex(0x5b5257);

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
        var tab = new Tab(name + "-tab", title) { At = From(760 + (number * 168), 48), Group = _tabs, IsOn = number == 0, Changed = { isOn => page.Active = isOn } };
        return new Node { Fill = Rim.None, Children = [page, tab] };
    }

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

    private static float Column(WidgetState state) => 160 + (240 * Array.IndexOf(States, state));

    private static Node[] Texts()
    {
        var list = new ScrollView("songs") { Size = (400, 352), At = From(260, 396), VerticalBar = new ScrollBar { Size = (20, 352), At = From(488, 396) } };
        list.Content.Size = (400, 12 * 84);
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
        new Panel("staff") { Size = (1000, 250), At = From(640, 230), Children = [Staff()] },
        new Image("conductor/greeting") { Size = (184, 230), At = From(114, 555) },
        Keyboard(8),
        new IconButton("hint") { Icon = "hint", At = From(1168, 476) },
        new IconButton("again") { Icon = "replay", At = From(1168, 576) },
    ];

    private static Node Staff() => new("lines")
    {
        Children =
        [
            new Box(Palette.Marker) { Size = (2.7f * Space, 8.2f * Space), Radius = 0.7f * Space, At = (-45, 0) },
            .. new[] { -4, -2, 0, 2, 4 }.Select(step => new Box(Lines) { Size = (900, 0.09f * Space), At = (0, HeightOf(step)) }),
            Sign("Clefs/GClef", -408, -2),
            Sign("Accidentals/sharp", -352, 4),
            Sign("Accidentals/sharp", -320, 1),
            Sign("Numbers/4", -270, 2),
            Sign("Numbers/4", -270, -2),
            .. Note("quarter", -200, -6, Palette.Red),
            .. Note("quarter", -122, 1, Palette.Blue),
            .. Note("half", -45, -2, Black),
            Box(30, 0.09f),
            Sign("Notes/quarterRest", 80, 0),
            Sign("Accidentals/natural", 132, 1),
            .. Note("quarter", 165, 1, Black),
            Sign("Notes/eighthRest", 235, 0),
            Sign("Accidentals/flat", 281, 4.2f),
            .. Note("quarter", 315, 3, Black),
            .. Note("whole", 395, 6, Black),
            Box(450, 0.16f),
        ],
    };

    private static Box Box(float x, float thickness) => new(Lines) { Size = (thickness * Space, 4.09f * Space), At = (x, 0) };

    /// <summary>A sign of the music font; steps are counted from the middle line.</summary>
    private static Image Sign(string name, float x, float step, SKColor? colour = null)
    {
        var sign = new Image("InGame/MusicalScore/Sprites/" + name) { At = (x, HeightOf(step)), Tint = colour ?? Black };
        sign.Size *= Space / 40;
        return sign;
    }

    private static IEnumerable<Node> Note(string kind, float x, int step, SKColor colour)
    {
        for (var line = 6; line <= Math.Abs(step); line += 2)
            yield return new Box(Lines) { Size = (2.1f * Space, 0.11f * Space), At = (x, HeightOf(Math.Sign(step) * line)) };
        if (kind != "whole")
        {
            var up = step < 0 ? 1 : -1;
            yield return new Box(colour) { Size = (0.13f * Space, 3.4f * Space), Radius = 0.06f * Space, At = (x + (up * 0.54f * Space), HeightOf(step) + (up * 1.75f * Space)) };
        }

        yield return Sign($"Notes/{kind}Note", x, step, colour);
    }

    private static float HeightOf(float step) => step * Space / 2;

    /// <summary>White keys from C; the letters of the computer play them too.</summary>
    private static Node Keyboard(int count)
    {
        const float Width = 104;
        var player = new Source { Group = Mixer.Main.Chords };
        var left = -(count - 1) * Width / 2;
        var white = Enumerable.Range(0, count).Select(i =>
            new Key(player, Pitch.C4.Get(i), "asdfghjk"[i]) { Size = (Width - 4, 300), At = (left + (i * Width), -6) });
        var black = Enumerable.Range(0, count - 1).Where(i => i % 7 is not (2 or 6)).Select(i =>
            new Key(player, Pitch.C4.Get(i) + 1, "wetyu"[i < 2 ? i : i - 1]) { Size = (Width * 0.6f, 162), At = (left + ((i + 0.5f) * Width), 63), IsBlack = true });
        return new Node("keyboard")
        {
            Size = (count * Width, 312),
            At = From(640, 564),
            Behaviours = [player],
            Children =
            [
                new Box(Palette.WoodDeep) { Size = ((count * Width) + 28, 360), Radius = 20, At = (0, -10) },
                new Box(Palette.Curtain) { Size = ((count * Width) + 4, 10), At = (0, 149) },
                .. white,
                .. black,
            ],
        };
    }

    /// <summary>How a toggle gets a look of its own: raised paper, and the chosen one in colour.</summary>
    private sealed class Tab : Toggle
    {
        private readonly Label _label;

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
            _label.At = (0, -RaisedPaper.SinkOf(Lift));
        }

        protected override void OnStateChanged(WidgetState state, bool instant)
        {
            OnSwitched();
            Repaint();
        }

        private float Lift => State switch { WidgetState.Pressed => -1, WidgetState.Highlighted => 1, _ => 0 };
    }

    private sealed class Key : Node, ITouched
    {
        private readonly Source _player;
        private readonly Pitch _pitch;
        private bool _isDown;

        public Key(Source player, Pitch pitch, char letter)
        {
            (_player, _pitch, Name) = (player, pitch, pitch.ToString());
            Add(new KeyTouch(letter.ToString()));
        }

        public bool IsBlack { get; init; }

        protected override bool HasLook => true;

        public void OnPress(Touch touch)
        {
            _isDown = true;
            Repaint();
            _player.PlayOneShot(Resources.Load<Clip>("InGame/Sounds/" + _pitch.ToAudioClipName()));
        }

        public void OnRelease(Touch touch)
        {
            _isDown = false;
            Repaint();
        }

        protected override void OnDraw(SKCanvas canvas)
        {
            var (face, edge) = _isDown ? (Palette.Marker, Palette.Hex(0xf3c766)) : IsBlack ? (Palette.Hex(0x3b2a33), Palette.Hex(0x241820)) : (Palette.Paper, Palette.Hex(0xe6d3b3));
            var radius = IsBlack ? 10 : 16;
            canvas.ClipRect(new SKRect(0, 0, Size.X, Size.Y));
            Brush.Rect(canvas, new SKRect(0, -radius, Size.X, Size.Y), radius, edge);
            Brush.Rect(canvas, new SKRect(0, -radius, Size.X, Size.Y - (_isDown ? 4 : 12)), radius, face);
            if (IsBlack && !_isDown)
                Brush.Rect(canvas, new SKRect(0, 0, 5, Size.Y - 14), 0, Palette.Hex(0x57434c));
        }
    }
}
