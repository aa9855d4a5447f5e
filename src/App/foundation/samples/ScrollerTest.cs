using bresvaldiLib;
using Engine;

/// <summary>Shifts its target by the way from an anchor to a goal, in step with the music clock, which it starts.</summary>
public sealed class ScrollerTest : Behaviour
{
    public required Node target { get; init; }

    public required Node anchor { get; init; }

    public required Node goal { get; init; }

    public required MusicTime time { get; init; }

    protected override void OnStart()
    {
        StartRoutine(Mover.scroll(target, anchor.WorldPlace, goal.WorldPlace, time));
        MusicTimer.start();
    }
}
