/*
 * Lays out the card of one result and plays the fall of its medal. The constructor decides from
 * the category whether there is a score and from its group whether there is a medal, and size,
 * text column and visible parts follow from these two. The medal and its text are created out of
 * sight, and LetMedalDown later starts the routine that brings them in. Places are given from the
 * upper left corner and turned by In into the centre that a node needs.
 */
using System.Collections;
using Corvane2018.InGame;
using Engine;
using InGame.corvane2019;

/// <summary>The card of one result. Its medal hangs hidden behind the ribbon until it is let down.</summary>
public sealed class ScoreResult : Node
{
    private const string SCORE_STAGE = "40001", SCORE_TITLE = "40010", SCORE_WORD = "40011";
    private const float Height = 352, PuzzleHeight = 130;

    /// <summary>
    /// Indexed by the number of the result's medal, so the order must follow that enum. The text is
    /// looked up for each card, even one that shows no medal, so the number must lie within 0 to 2.
    /// </summary>
    private static readonly string[] Medals = ["どうメダル！", "ぎんメダル！", "きんメダル！"];

    private readonly Node medalImage, _medalText;

    public ScoreResult(Result result, float width)
        : base("resultCard")
    {
        var group = result.Category.GetGroup();
        // A composing puzzle has no score: its card is only 130 high, and both score labels and
        // their caption stay inactive.
        var hasScore = result.Category != Category.ComposingPuzzle;
        var hasMedal = group != Group.Collection;
        Size = (width, hasScore ? Height : PuzzleHeight);
        // The text stands right of the medal or takes the whole width. At width 440 it starts at
        // 232 and is 188 wide with a medal, or starts at 24 and is 392 wide without. A puzzle card
        // without a medal moves its stage text up by 8, to 52 through 112 of 130.
        var (x, down, wide) = hasMedal ? (232, 0, width - 252) : (24, hasScore ? 28 : -8, width - 48);
        Children =
        [
            new Panel("paper") { Fill = Rim.None },
            In(4, 10, width - 8, Size.Y - 18, new Node("behindRibbon")
            {
                ClipRadius = 0,
                Active = hasMedal,
                Children = [new Image("medal/" + result.Medal) { Size = (208, 260), Pivot = (0.5f, 1), Anchor = (0, 1), At = (124, 260) }.As(out medalImage)],
            }),
            In(20, -14, width - 40, 62, new Box(group.GetPaper().Edge) { Radius = 8 }),
            In(20, -20, width - 40, 62, new Box(group.GetPaper().Face) { Radius = 8 }),
            In(36, -20, width - 72, 62, new Label { Name = "game", Text = result.Category.ToDisplayName(), Style = Look.Heading with { Size = 32, Color = group.GetPaper().Text }, Wraps = false, LeastSize = 20 }),
            In(x, down + 60, wide, 60, new Label { Name = "stage", Text = StageOf(result), Style = Look.Heading with { Size = 28 }, LeastSize = 20 }),
            In(x, down + 134, wide, 36, new Label { Text = LocalizationText.Get(SCORE_TITLE), Style = Look.Small, Active = hasScore }),
            In(x, down + 168, wide, 90, new Label { Name = "score", Text = $"{result.Score}<size=28> {LocalizationText.Get(SCORE_WORD)}</size>", Style = Look.Score with { Size = 66 }, Wraps = false, LeastSize = 30, Active = hasScore }),
            In(0, 276, width, 56, new Label { Name = "medalText", Text = Medals[(int)result.Medal], Style = Look.Heading with { Size = 32 }, Active = false }.As(out _medalText)),
        ];
    }

    /// <summary>Down on its ribbon, and a little to and fro. In the collection there is none.</summary>
    public void LetMedalDown()
    {
        // Without a medal the node around the image is inactive, so no fall is started there.
        if (medalImage.IsLive)
            StartRoutine(Fall());
    }

    private static string StageOf(Result result) => result.Stage != 0 ? LocalizationText.Get(SCORE_STAGE, result.Stage) : LocalizationText.Get(Defines.TXT_GRADING_STAGE);

    private IEnumerator Fall()
    {
        // Here y counts upwards. At 260 the lower edge of the 260 high medal just meets the top of
        // its node; at 0 its upper edge does, and it hangs in full. Its text waits until this move
        // has ended.
        yield return medalImage.MoveTo((medalImage.At.X, 0), 0.6f, Ease.Out);
        _medalText.Active = true;
        _medalText.Scale = (0.4f, 0.4f);
        // Not waited for, so the text grows while the medal already swings.
        _medalText.ScaleTo(1, 0.26f, Ease.OutBack);
        // Four turns of a quarter second each, ever smaller, and the last brings the medal back
        // upright.
        foreach (var degrees in new[] { 6, -4, 2, 0 })
            yield return medalImage.TurnTo(degrees, 0.25f, Ease.InOut);
    }

    /// <summary>A place on the card, from its upper left corner, y down.</summary>
    private T In<T>(float x, float y, float width, float height, T part)
        where T : Node
    {
        (part.Size, part.Anchor, part.At) = ((width, height), (0, 1), (x + (width / 2), -y - (height / 2)));
        return part;
    }
}
