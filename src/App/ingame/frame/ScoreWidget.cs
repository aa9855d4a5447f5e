/*
 * Shows the sum of a play's score and, beside it, the latest change. When the score changes,
 * OnChanged shows the difference from the sum on screen, and Join waits a moment before it takes
 * the new sum over and hides the difference. The sum on screen therefore lags behind the score on
 * purpose. A change of colour alone redraws the sum without touching the number.
 */
using System.Collections;
using Engine;
using SkiaSharp;

namespace InGame.corvane2019;

/// <summary>Shows the score. What has just been won or lost stands beside it for a moment, and then joins the sum.</summary>
public sealed class ScoreWidget : Pill
{
    private const float Moment = 1;

    private readonly Label _scoreText = new() { Name = "score", Wraps = false };
    private readonly Label _plusScoreText = new() { Name = "change", Style = Look.Button with { Size = 28, Color = SKColors.White }, Wraps = false };
    private readonly Box _plus;
    /// <summary>
    /// The sum now on screen, which only Join moves on.
    /// </summary>
    private int _shown;

    public ScoreWidget(Score score)
        : base("score")
    {
        Score = score;
        Children =
        [
            new Image("mark/right") { At = (-62, 0), Size = (48, 48) },
            new Node("sum") { At = (26, 0), Size = (124, 64), Behaviours = [new Row { Spacing = 6 }], Children = [_scoreText, new Label { Text = "てん", Style = Look.Small with { Weight = TextWeight.Black } }] },
            new Box(Palette.Red) { Name = "plus", At = (-100, 31), Size = (80, 46), Radius = 23, LineWidth = 4, LineColour = Palette.Paper, Active = false, Children = [_plusScoreText] }.As(out _plus),
        ];
    }

    public Score Score { get; }

    protected override void OnCreate()
    {
        Score.Changed.Add(OnChanged);
        Score.Recolored.Add(Show);
        Show();
    }

    /// <summary>
    /// Undoes the subscriptions of OnCreate, so that the score does not go on calling a widget that
    /// is gone.
    /// </summary>
    protected override void OnDestroy()
    {
        Score.Changed.Remove(OnChanged);
        Score.Recolored.Remove(Show);
    }

    private void OnChanged()
    {
        // Measured from the sum on screen and not from the last change: with 10 shown, a score of
        // 15 gives +5, and 12 right after it gives +2.
        var change = Score.Value - _shown;
        _plus.Active = change != 0;
        _plus.Tint = change > 0 ? Palette.Red : Palette.Blue;
        // A loss brings its own minus sign; only a gain needs the plus written.
        _plusScoreText.Text = change > 0 ? $"+{change}" : $"{change}";
        if (change > 0)
        {
            _plus.Scale = (0.4f, 0.4f);
            _plus.ScaleTo(1, 0.26f, Ease.OutBack);
        }

        StartRoutine(Join());
    }

    private IEnumerator Join()
    {
        yield return Wait.Seconds(Moment);
        // Set before the colour is updated, because Recolored also leads to Show, which would
        // otherwise draw the old sum.
        _shown = Score.Shown;
        _plus.Active = false;
        Score.UpdateTextColor();
        Show();
    }

    private void Show()
    {
        _scoreText.Text = $"{_shown}";
        _scoreText.Style = Look.Heading with
        {
            Color = Score.ShownLevel switch
            {
                ScoreLevel.A => Palette.Hex(0x7f7f7f),
                ScoreLevel.B => Palette.Orange,
                _ => Palette.Red,
            },
        };
    }
}
