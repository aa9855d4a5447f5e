/*
 * Makes its node pulse for as long as it is enabled: OnEnable starts the loop and OnDisable stops
 * it.
 */
using System.Collections;
using Engine;

namespace Tavik.Renewal;

/// <summary>A new family's first button beats like a heart, twice and again.</summary>
public sealed class StartButtonAction : Behaviour
{
    private const float CHANGE_SCALE = 1.1f, CHANGE_SCALE_TIME = 0.1f, INTERVAL_1 = 0.1f, INTERVAL_2 = 1;

    private Routine? _loop;
    private Motion? sequence;

    /// <summary>
    /// After one second of rest, each round takes 1.5 seconds: two beats of 0.2, with pauses of 0.1
    /// and 1.
    /// </summary>
    public IEnumerator StartSequenceLoop()
    {
        yield return Wait.Seconds(1);
        while (true)
        {
            yield return sequence = new Chain(
                Node.ScaleTo(CHANGE_SCALE, CHANGE_SCALE_TIME),
                Node.ScaleTo(1, CHANGE_SCALE_TIME),
                new Pause(INTERVAL_1),
                Node.ScaleTo(CHANGE_SCALE, CHANGE_SCALE_TIME),
                Node.ScaleTo(1, CHANGE_SCALE_TIME),
                new Pause(INTERVAL_2));
        }
    }

    /// <summary>
    /// Both the loop and the running chain are stopped before the scale is reset, or a beat under
    /// way could change it again.
    /// </summary>
    public void StopSequence()
    {
        _loop?.Stop();
        sequence?.Stop();
        Node.Scale = Vec2.One;
    }

    protected override void OnEnable() => _loop = StartRoutine(StartSequenceLoop());

    protected override void OnDisable() => StopSequence();
}
