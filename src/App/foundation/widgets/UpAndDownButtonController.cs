/*
 * Joins two buttons into one signal that carries the direction of the press.
 */
using Engine;

/// <summary>Two buttons that ask for one step up or down.</summary>
public sealed class UpAndDownButtonController : Behaviour
{
    public enum Direction
    {
        up,
        down,
    }

    public Signal<Direction> buttonEvent { get; } = new();

    /// <summary>
    /// Reads up before any press, as that is the enum's first value.
    /// </summary>
    public Direction lastClickedButton { get; set; }

    public required Button upButton { get; init; }

    public required Button downButton { get; init; }

    protected override void OnCreate()
    {
        upButton.Clicked.Add(() => Press(Direction.up));
        downButton.Clicked.Add(() => Press(Direction.down));
    }

    private void Press(Direction direction)
    {
        // Stored before the signal is raised, so a listener that reads lastClickedButton finds
        // this press.
        lastClickedButton = direction;
        buttonEvent.Raise(direction);
    }
}
