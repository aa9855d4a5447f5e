/*
 * Puts three developer buttons on a play: hold the timer, finish, and leave. The timer button must
 * be built first, because the finish button takes it in order to switch it off.
 */
using Engine;

namespace InGame.corvane2019;

/// <summary>For developers, on the frame of every play.</summary>
public sealed class DebugControls : Node
{
    public DebugControls(Timer timer, Pause pause)
        : base("debug")
    {
        Fill = Rim.None;
        Children =
        [
            new TimerControllButton(timer, pause).Lies(116, 8, 148, 40).As(out var hold),
            new FinishButton(timer, hold, pause).Lies(116, 56, 148, 40),
            new PaperButton("return") { Text = "もどる", Style = Look.Number, Clicked = { ReturnButton.OnClickButton } }.Lies(280, 8, 100, 40),
        ];
    }
}
