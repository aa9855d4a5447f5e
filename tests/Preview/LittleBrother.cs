/*
 * Feeds a running Player random input to see whether anything breaks. Play alternates one random
 * action with a wait of up to 0.3 seconds, so the scene moves on in between. The choices come from
 * one seeded Random, so adding, removing or reordering a draw changes the run that a seed stands
 * for. _fingers carries pressed fingers over to later actions, so that moves and releases go to
 * fingers that are down.
 */
using Engine;
using Preview;

namespace Tests.Playing;

/// <summary>Touches, drags and types whatever there is, with several fingers and no plan. The same seed does the same.</summary>
internal sealed class LittleBrother(Player player, int seed)
{
    private static readonly string[] Keys = ["a", "s", "d", "f", "tab", "return", "space", "escape", "left", "right", "up", "down", "backspace"];

    private readonly Random _random = new(seed);
    private readonly HashSet<long> _fingers = [];

    public void Play(int touches)
    {
        for (var i = 0; i < touches; i++)
        {
            Touch();
            player.Wait(_random.NextDouble() * 0.3);
        }
    }

    private void Touch()
    {
        // Drawn on each call, even when no key is pressed; moving it into its case would shift the
        // later draws.
        var key = new Key(Keys[_random.Next(Keys.Length)], Shift: _random.Next(4) == 0, Control: _random.Next(4) == 0);
        switch (_random.Next(12))
        {
            case < 5:
                // The full name is needed because the method Touch hides the type here. A finger
                // that is already down may be pressed again.
                var finger = _random.Next(4) == 0 ? _random.Next(3) : global::Engine.Touch.Mouse;
                _fingers.Add(finger);
                Game.Pointers.Press(finger, Place(), Clock.Seconds);
                break;
            case < 7:
                Each((each, place) => Game.Pointers.Move(each, place, Clock.Seconds));
                break;
            case < 9:
                Each((each, place) => Game.Pointers.Release(each, place, Clock.Seconds));
                _fingers.Clear();
                break;
            case 9:
                Game.Keys.Press(key, Clock.Seconds);
                Game.Keys.Release(key, Clock.Seconds);
                break;
            case 10:
                Game.Keys.Compose("ゆい"[.._random.Next(3)], 0, 0);
                // Types the tail from index 0 to 3, so index 3 types an empty text.
                Game.Keys.Type("はな1"[_random.Next(4)..]);
                break;
            default:
                Game.Pointers.Wheel(Place(), (0, _random.Next(-3, 4)));
                break;
        }
    }

    private void Each(Action<long, Vec2> tell)
    {
        foreach (var finger in _fingers)
            tell(finger, Place());
    }

    /// <summary>Mostly where something can be pressed.</summary>
    private Vec2 Place()
    {
        var tempting = Scenes.FindAll<Selectable>();
        // Without widgets the second draw is skipped. The upper bounds are exclusive, so x runs
        // from -640 to 639 and y from -360 to 359.
        if (tempting.Count == 0 || _random.Next(4) == 0)
            return (_random.Next(-640, 640), _random.Next(-360, 360));
        var widget = tempting[_random.Next(tempting.Count)];
        return View.ToCanvas(widget, widget.PointOf((_random.NextSingle(), _random.NextSingle())));
    }
}
