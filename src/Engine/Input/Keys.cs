namespace Engine;

/// <summary>Hands keys to whoever has the focus, else to the nodes that listen to that key, else to the screen.</summary>
public sealed class Keys
{
    private readonly Dictionary<string, long> _touches = [];
    private long _lastTouch = Touch.Mouse;

    /// <summary>Keys that nobody used. The topmost screen listens, for Escape and the like.</summary>
    public event Action<Key>? Unused;

    public void Press(Key key, double when)
    {
        if (Focus.Node.OrNone()?.Get<IFocused>()?.OnKey(key) == true)
            return;
        if (key.Name == "tab")
        {
            Focus.Next(key.Shift);
            return;
        }

        if (key.IsRepeat)
            return;
        if (Scenes.FindAll<KeyTouch>().FindLast(touch => touch.IsAtWork && touch.Key == key.Name && !HitTest.IsShut(touch.Node)) is { } target)
        {
            // numbers below the mouse's own are keys; each is used once, since fingers roll from key to key
            _touches[key.Name] = --_lastTouch;
            Game.Pointers.Press(_lastTouch, View.ToCanvas(target.Node), when, target.Node);
            return;
        }

        Unused?.Invoke(key);
    }

    public void Release(Key key, double when)
    {
        if (_touches.Remove(key.Name, out var id))
            Game.Pointers.Release(id, Game.Pointers.LastPlace, when);
    }

    public void Type(string text) => Focus.Node.OrNone()?.Get<IFocused>()?.OnText(text);

    public void Compose(string text, int caret, int length) => Focus.Node.OrNone()?.Get<IFocused>()?.OnComposing(text, caret, length);
}
