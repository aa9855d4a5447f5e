/*
 * Closes a play with a short scene that starts when the node becomes active. Curtains and valance
 * slide in from outside while the panel with the score pops up, and the bell swings above them.
 * The cloths and the bell are laid out at their resting places in the constructor, and the
 * animation starts away from there and returns. Points and Avatar fill the panel and play no part
 * in the timing.
 */
using System.Collections;
using Engine;

namespace InGame.corvane2019;

/// <summary>The end of a play: the curtains close halfway, the bell rings, and nothing that is touched counts any more.</summary>
public sealed class TimeUpPicture : Node
{
    private readonly Node _left, _right, _valance, _panel, _bell;
    private readonly Label _score;

    public TimeUpPicture()
        : base("timeUp")
    {
        Active = false;
        Fill = Rim.None;
        // From the moment it is active, touches no longer reach the game below.
        BlocksTouch = true;
        Children =
        [
            new Box(Palette.Dim) { Name = "dim", Fill = Rim.None },
            new Image("stage/curtain-left").Lies(0, 0, 260, 720).As(out _left),
            new Image("stage/curtain-right").Lies(1020, 0, 260, 720).As(out _right),
            new Image("stage/valance").Lies(0, 0, 1280, 92).As(out _valance),
            new Node("words")
            {
                Fill = Rim.None,
                Children =
                [
                    new Image("conductor/cheering").Lies(206, 330, 208, 260),
                    new Panel("panel").Lies(400, 196, 480, 360),
                    new Label { Text = "じかんです！", Style = Look.Title with { Size = 60 } }.Lies(400, 322, 480, 90),
                    new Label { Name = "points", Style = Look.Score with { Size = 72 } }.Lies(400, 424, 480, 90).As(out _score),
                ],
            }.As(out _panel),
            new Image("cue/bell") { Pivot = (0.5f, 1) }.Lies(530, 96, 220, 220).As(out _bell),
        ];
        // The bell turns about its top edge, so its position is that edge and not its middle: half
        // of its height of 220 upwards.
        _bell.At += (0, 110);
    }

    /// <summary>The child's own animal comes on stage too.</summary>
    public string? Avatar
    {
        init
        {
            // Joins the panel's node and so pops up together with the words. Null leaves the stage
            // without an animal.
            if (value != null)
                _panel.Add(new Image(Animals.Picture("cast", value)).Lies(892, 340, 186, 256));
        }
    }

    /// <summary>What the play has brought; nothing for a play without a score.</summary>
    public int? Points { set => _score.Text = value is { } points ? $"{points}<size=32> てん</size>" : ""; }

    protected override void OnEnable() => StartRoutine(Fall());

    private IEnumerator Fall()
    {
        // Each cloth starts away by its own size, 260 wide or 92 high, and so just outside the
        // picture.
        ComeFrom(_left, (-260, 0));
        ComeFrom(_right, (260, 0));
        ComeFrom(_valance, (0, 92));
        _panel.Scale = (0.92f, 0.92f);
        _panel.ScaleTo(1, 0.22f, Ease.OutBack);
        // Each swing waits for the one before, smaller and to the other side, and the last ends
        // upright: 4 times 0.225 makes 0.9 seconds.
        foreach (var degrees in new[] { 12, -9, 5, 0 })
            yield return _bell.TurnTo(degrees, 0.225f, Ease.InOut);
    }

    private static void ComeFrom(Node cloth, Vec2 away)
    {
        // Read before the cloth is moved away, as this is where it must come back to; the cloth
        // has to be at rest when this is called.
        var place = cloth.At;
        cloth.At = place + away;
        cloth.MoveTo(place, 0.35f);
    }
}
