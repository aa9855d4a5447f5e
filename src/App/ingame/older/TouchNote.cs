/*
 * Polls the pointer each update and, once per press, tints the world node under it red and logs
 * its name and a running count.
 */
using Engine;
using SkiaSharp;

/// <summary>Colours whatever is touched in the world, and counts.</summary>
public sealed class TouchNote : Behaviour
{
    private int clickCount;
    private bool _isDown;

    protected override void OnUpdate()
    {
        // Comparing with the update before lets a held press act only once.
        var wasDown = _isDown;
        _isDown = Game.Pointers.IsHeld(Touch.Mouse);
        if (!_isDown || wasDown)
            return;
        Log.Line("Go!!!!");
        // A press that meets nothing ends here and does not raise the count.
        if (HitTest.InWorld(Game.Pointers.LastPlace, null) is not { } hit)
            return;
        hit.Tint = SKColors.Red;
        Log.Line($"{++clickCount}");
        Log.Line(hit.Name);
        if (hit.Tag == "incorrect")
            Log.Line("incorrect");
    }
}
