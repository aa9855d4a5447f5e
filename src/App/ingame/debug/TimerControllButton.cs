/*
 * Flips the timer at a click and allows pausing only while it runs. The label names what the next
 * click will do, so it is rewritten after each flip.
 */
using Engine;

namespace InGame.corvane2019;

/// <summary>Stops the count of the time, while the game goes on.</summary>
public sealed class TimerControllButton : PaperButton
{
    private readonly Timer _timer;

    public TimerControllButton(Timer timer, Pause pause)
        : base("holdTimer")
    {
        _timer = timer;
        Style = Look.Number;
        Clicked.Add(() =>
        {
            timer.Enabled = !timer.Enabled;
            pause.CanPause = timer.Enabled;
            Show();
        });
        Show();
    }

    private void Show() => Text = "タイマー" + (_timer.Enabled ? "停止" : "再生");
}
