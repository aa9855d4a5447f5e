using System.Collections;
using Engine;

namespace InGame.corvane2019;

/// <summary>
/// Shows a child who only looks on what to do: a hand comes from above, taps twice on the right place, and leaves.
/// It comes once in a play, and only while nothing has been touched.
/// </summary>
/// <param name="place">What is to be touched now; none when that cannot be shown.</param>
public sealed class TouchCue(Func<Node?> place) : Node("touchCue")
{
    private const float Patience = 4, Reach = 40;

    /// <summary>From the middle of the picture, which is turned over, to the finger's tip.</summary>
    private static readonly Vec2 Tip = (-16, -56);

    protected override void OnStart() => StartRoutine(Show());

    private IEnumerator Show()
    {
        yield return Wait.Seconds(Patience);
        if (place() is not { } shown)
            yield break;
        var hand = new Image("cue/touch") { Scale = (-1, 1), Turn = 180, Opacity = 0 };
        Add(hand);
        var down = View.ToCanvas(shown) - Tip;
        hand.At = down + (0, Reach);
        yield return hand.FadeTo(1, 0.2f);
        for (var tap = 0; tap < 2; tap++)
        {
            yield return hand.MoveTo(down, 0.2f, Ease.In);
            yield return Wait.Seconds(0.15);
            yield return hand.MoveTo(down + (0, Reach), 0.3f, Ease.Out);
        }

        yield return hand.FadeTo(0, 0.3f);
        Destroy();
    }
}
