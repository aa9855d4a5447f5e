/*
 * Covers the play between the right and the left hand with the score of the first and a button to
 * the second. Show fills in the texts and turns the node active, which starts OnEnable: the whole
 * sheet fades in, and then the mark pops up. Two hand cards are drawn by one method, with the left
 * hand mirrored from the fingertip table of the right. The way on is left to the GoToNextButton on
 * the button.
 */
using Engine;

namespace InGame.corvane2019;

/// <summary>Between the two hands of sight-reading: what the right one has played, and the way to the left one.</summary>
public sealed class RightHandDone : Node
{
    /// <summary>Seconds until it hides what was there before.</summary>
    public const float ComingTime = 0.2f;

    /// <summary>Where each finger's tip has its light dot, in the drawing of the right hand.</summary>
    private static readonly Vec2[] Tips = [(52, 92), (156, 60), (260, 46), (364, 56), (468, 84)];

    /// <summary>
    /// The tips are measured in a drawing 520 wide, which is shown 292 wide, so the factor is about
    /// 0.56.
    /// </summary>
    private const float Shrunk = 292f / 520;

    private readonly Label _appTitle, _stageText, _resultScoreText;
    private readonly Node _mark;

    public RightHandDone()
        : base("rightHandDone")
    {
        Active = false;
        Fill = Rim.None;
        // Keeps touches from reaching the finished play underneath.
        BlocksTouch = true;
        Children =
        [
            new Image("back/play") { Fill = Rim.None },
            new Panel("panel").Lies(240, 72, 800, 500),
            new Label { Name = "title", Style = Look.Heading }.Lies(240, 96, 800, 56).As(out _appTitle),
            new Label { Name = "stage", Style = Look.Body }.Lies(240, 146, 800, 44).As(out _stageText),
            HandCard(isLeft: false).Lies(300, 212, 320, 210),
            HandCard(isLeft: true).Lies(660, 212, 320, 210),
            new Image("mark/right").Lies(556, 186, 84, 84).As(out _mark),
            new Label { Name = "points", Style = Look.Score with { Size = 64 } }.Lies(300, 440, 320, 90).As(out _resultScoreText),
            new Label { Text = "つぎは こっち", Style = Look.Button with { Color = Palette.Hex(0xb35c00) } }.Lies(660, 440, 320, 90),
            new CorvaneDefaultButton("next") { Kind = PaperKind.Red, Icon = "next", IconLast = true, IconSize = 44, Text = "ひだりてへ", Style = Look.Button with { Size = 36 }, Behaviours = [new GoToNextButton()] }.Lies(470, 602, 340, 84),
            new Image("conductor/cheering").Lies(30, 330, 208, 260),
        ];
    }

    public void Show(string game, int stage, int score)
    {
        _appTitle.Text = game;
        // Stage 0 finds out where a child starts, so it gets a name instead of a number.
        _stageText.Text = stage == 0 ? LocalizationText.Get(Defines.TXT_GRADING_STAGE) : $"ステージ{stage}";
        _resultScoreText.Text = $"{score}<size=30> てん</size>";
        // Comes last, since it starts the fade and the texts should be in place by then.
        Active = true;
    }

    /// <summary>The bell and its curtains make room; then the right hand gets its flower.</summary>
    protected override void OnEnable()
    {
        // The mark is shrunk to nothing as well, or it would fade in with the sheet and have
        // nothing left to pop.
        Opacity = 0;
        (_mark.Scale, _mark.Turn) = (Vec2.Zero, 20);
        this.FadeTo(1, ComingTime).Then(() =>
        {
            _mark.ScaleTo(1, 0.26f, Ease.OutBack);
            _mark.TurnTo(0, 0.26f, Ease.OutBack);
        });
    }

    private static Node HandCard(bool isLeft)
    {
        // The left hand comes next and gets the thicker line. The picture is set in by that width,
        // and its corners shrink with it: 28 - 6 = 22, so they follow the inside of the border.
        var line = isLeft ? 6 : 4;
        var hand = new Node("hand") { Fill = line, ClipRadius = 28 - line, Children = [new Image(isLeft ? "hand/left" : "hand/right") { Size = (292, 168), At = (0, -39) }] };
        for (var i = 0; i < Tips.Length; i++)
        {
            var x = isLeft ? 520 - Tips[i].X : Tips[i].X;
            // Turns a point measured from the drawing's top left into one measured from the card's
            // middle, with y upwards. 146 is half the picture's width and 45 its top edge (-39 +
            // 84). The right thumb at (52, 92) lands near (-117, -7); mirrored, its x is 468 and
            // it lands near (117, -7).
            hand.Add(new Label { Text = $"{i + 1}", Style = Look.Number with { Size = 20 }, At = ((x * Shrunk) - 146, 45 - (Tips[i].Y * Shrunk)) });
        }

        return new Box(Palette.Hex(isLeft ? 0xfff1c4u : 0xfdf1dau))
        {
            Radius = 28,
            LineWidth = line,
            LineColour = isLeft ? Palette.Orange : Palette.Hex(0xe6cfa2),
            Children = [hand, new Label { Text = isLeft ? "ひだりて" : "みぎて", Style = Look.Button with { Size = 28 }, At = (0, 74) }],
        };
    }
}
