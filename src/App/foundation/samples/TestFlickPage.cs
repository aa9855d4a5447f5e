/*
 * Shows two buttons that each keep their own count from 0 to 10. A flick calls Step, which slides
 * the button out in the direction of the flick, changes the number between the two moves, and
 * brings the button in from the other side.
 */
using System.Globalization;
using Engine;

/// <summary>A page for developers: two counters that are turned by flicks to the left and to the right.</summary>
public sealed class TestFlickPage : Scene
{
    private const int Most = 10;
    private const float Turn = 0.3f;

    protected override void Build() => Canvas.Add(
        new Image("back/play"),
        Counter("btn1 : ", 110),
        Counter("btn2 : ", -110));

    private static PaperButton Counter(string name, float y)
    {
        var count = 0;
        var flick = new FlickGesture();
        var button = new PaperButton(name[..4]) { Size = (480, 160), At = (0, y), Text = name + "0", Behaviours = [flick] };
        flick.OnFlickLeft.Add(() => Step(1, -Canvas.Width));
        flick.OnFlickRight.Add(() => Step(-1, Canvas.Width));
        return button;

        void Step(int step, float way)
        {
            // At 10 a flick to the left would give 11 and is dropped, as is one to the right at 0.
            if (count + step is < 0 or > Most)
                return;
            button.At = (0, y);
            _ = new Chain(
                new Together(button.MoveTo((way, y), Turn), button.FadeTo(0, Turn)),
                new Call(() =>
                {
                    count += step;
                    button.Text = name + count.ToString(CultureInfo.InvariantCulture);
                    button.At = (-way, y);
                }),
                new Together(button.MoveTo((0, y), Turn), button.FadeTo(1, Turn)));
        }
    }
}
