/*
 * Ends a play by setting its timer to 1 and letting it run, after enabling it in case it was held.
 */
using Engine;

namespace InGame.corvane2019;

/// <summary>Ends the play within a second.</summary>
public sealed class FinishButton : PaperButton
{
    public FinishButton(Timer timer, TimerControllButton timerControllButton, Pause pause)
        : base("finish")
    {
        (Text, Style) = ("おわり", Look.Number);
        Clicked.Add(() =>
        {
            (timer.Enabled, timer.IsPaused) = (true, false);
            // Neither the hold button nor a pause may stop the timer during this last stretch.
            timerControllButton.Interactable = pause.CanPause = false;
            timer.Set(1);
        });
    }
}
