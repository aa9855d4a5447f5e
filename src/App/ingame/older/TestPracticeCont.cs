/*
 * Puts a new word on the label at each press of the button, and the mode read at the start decides
 * between going round a list and drawing from one.
 */
using Engine;

/// <summary>Shows one word after the other, or any of them.</summary>
public sealed class TestPracticeCont : Behaviour
{
    /// <summary>
    /// Starts before the first word, so the first press gives index 0.
    /// </summary>
    private int counter = -1;

    public enum PlayMode
    {
        route,
        rest,
    }

    public PlayMode mode { get; init; }

    public required Label text { get; init; }

    public required Button button { get; init; }

    public IReadOnlyList<string> route { get; init; } = [];

    public IReadOnlyList<string> rest { get; init; } = [];

    protected override void OnStart()
    {
        button.Clicked.Add(mode == PlayMode.route ? goNext : goRandom);
        text.Text = "start";
    }

    private void goNext()
    {
        // Three words give 0, 1, 2, 0; the check keeps an empty list from dividing by zero.
        if (route.Count > 0)
            text.Text = route[counter = (counter + 1) % route.Count];
    }

    private void goRandom()
    {
        if (rest.Count > 0)
            text.Text = rest[Chance.Below(rest.Count)];
    }
}
