/*
 * Turns SDL events into calls on Game.Pointers and Game.Keys, and keeps the system's text input in
 * step with the field that is being written in. Handle takes one event at a time and converts its
 * time and place. Focus calls WriteIn when the field changes, which starts or stops text input,
 * and FollowField then reports where the field lies. The fields _writing, _writingArea and _caret
 * hold what SDL was last told, so that only changes are passed on.
 */
using SDL;
using static SDL.SDL3;

namespace Engine;

/// <summary>Hands what the system reports of mouse, fingers and keys to the game, in canvas units and on the game's clock.</summary>
internal sealed unsafe class WindowInput
{
    private readonly SDL_Window* _window;
    private Node? _writing;
    private SDL_Rect _writingArea;
    private int _caret;

    public WindowInput(SDL_Window* window)
    {
        _window = window;
        // These are assigned, not added, so a later WindowInput takes the hooks over from an
        // earlier one.
        Focus.TextInput = WriteIn;
        Clipboard.Read = () => SDL_GetClipboardText() ?? "";
        Clipboard.Write = text => SDL_SetClipboardText(text);
    }

    public void Handle(in SDL_Event e)
    {
        // The age of the event is taken off the game's clock: one that waited 5 ms while the clock
        // reached 10.000 counts as 9.995.
        var when = Clock.Seconds - ((SDL_GetTicksNS() - Math.Min(SDL_GetTicksNS(), e.common.timestamp)) / 1e9);
        switch (e.Type)
        {
            case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN when e.button.Button == SDLButton.SDL_BUTTON_LEFT:
                Press(Touch.Mouse, Place(e.button.x, e.button.y), when);
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_UP when e.button.Button == SDLButton.SDL_BUTTON_LEFT:
                Game.Pointers.Release(Touch.Mouse, Place(e.button.x, e.button.y), when);
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_MOTION:
                Game.Pointers.Move(Touch.Mouse, Place(e.motion.x, e.motion.y), when);
                break;
            // A held mouse goes on dragging outside the window, so its leaving is ignored.
            // Otherwise it is put beyond the upper right, as canvas places count from the middle.
            case SDL_EventType.SDL_EVENT_WINDOW_MOUSE_LEAVE when !Game.Pointers.IsHeld(Touch.Mouse):
                // so that nothing stays lit under a mouse that is gone
                Game.Pointers.Move(Touch.Mouse, (Canvas.Width, Canvas.Height), when);
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_WHEEL:
                Game.Pointers.Wheel(Place(e.wheel.mouse_x, e.wheel.mouse_y), (e.wheel.x, e.wheel.y));
                break;
            case SDL_EventType.SDL_EVENT_FINGER_DOWN:
                Press(Finger(e.tfinger), Place(e.tfinger), when);
                break;
            case SDL_EventType.SDL_EVENT_FINGER_MOTION:
                Game.Pointers.Move(Finger(e.tfinger), Place(e.tfinger), when);
                break;
            case SDL_EventType.SDL_EVENT_FINGER_UP:
                Game.Pointers.Release(Finger(e.tfinger), Place(e.tfinger), when);
                break;
            case SDL_EventType.SDL_EVENT_FINGER_CANCELED:
                Game.Pointers.Cancel(Finger(e.tfinger));
                break;
            // A key without a name matches no case and is dropped. Written text does not come from
            // here but from the text events below.
            case SDL_EventType.SDL_EVENT_KEY_DOWN when KeyNames.Of(e.key) is { } key:
                Game.Keys.Press(key, when);
                break;
            case SDL_EventType.SDL_EVENT_KEY_UP when KeyNames.Of(e.key) is { } key:
                Game.Keys.Release(key, when);
                break;
            case SDL_EventType.SDL_EVENT_TEXT_INPUT:
                Game.Keys.Type(e.text.GetText() ?? "");
                break;
            case SDL_EventType.SDL_EVENT_TEXT_EDITING:
                // SDL reports -1 for a start or length that is not set, which becomes 0 here.
                Game.Keys.Compose(e.edit.GetText() ?? "", Math.Max(0, e.edit.start), Math.Max(0, e.edit.length));
                break;
        }
    }

    /// <summary>Once a frame: the list of candidates stays beside the field, wherever that goes.</summary>
    public void FollowField()
    {
        // A field can go without Focus saying so; text input is then ended here.
        if (_writing.OrNone() is not { IsLive: true } field)
        {
            if (_writing != null)
                WriteIn(null);
            return;
        }

        int width, height;
        SDL_GetWindowSize(_window, &width, &height);
        var perUnit = View.Scale(width, height);
        Vec2 low = (float.MaxValue, float.MaxValue), high = (float.MinValue, float.MinValue);
        // The field may be turned or scaled, so all four corners are needed to find the upright
        // box around it. The extreme starting values give way to the first corner.
        foreach (var corner in (ReadOnlySpan<Vec2>)[(0, 0), (1, 0), (0, 1), (1, 1)])
        {
            var seen = View.ToCanvas(field, field.PointOf(corner));
            low = (Math.Min(low.X, seen.X), Math.Min(low.Y, seen.Y));
            high = (Math.Max(high.X, seen.X), Math.Max(high.Y, seen.Y));
        }

        // Canvas units run up from the middle, window coordinates down from the top left, so the
        // top edge comes from high.Y. With a height of 600, 2 per unit and high.Y at 50, y is 300
        // - 100 = 200.
        var area = new SDL_Rect
        {
            x = (int)((width / 2f) + (low.X * perUnit)),
            y = (int)((height / 2f) - (high.Y * perUnit)),
            w = (int)((high.X - low.X) * perUnit),
            h = (int)((high.Y - low.Y) * perUnit),
        };
        // SDL wants the caret as a distance from the left edge of the area, not of the window.
        var caret = field is TextField text ? (int)((width / 2f) + (text.CaretPlace.X * perUnit)) - area.x : 0;
        if (caret == _caret && area.x == _writingArea.x && area.y == _writingArea.y && area.w == _writingArea.w && area.h == _writingArea.h)
            return;
        (_writingArea, _caret) = (area, caret);
        SDL_SetTextInputArea(_window, &area, caret);
    }

    private void Press(long id, Vec2 place, double when)
    {
        // Remembered first, because the press can move the focus and so change _writing through
        // WriteIn. Only a field that stays the same needs its composition cleared.
        var field = _writing;
        Game.Pointers.Press(id, place, when);
        // the field has kept what was being composed when the caret was put elsewhere
        if (field != null && field == _writing)
            SDL_ClearComposition(_window);
    }

    private void WriteIn(Node? field)
    {
        if (field == _writing)
            return;
        if (_writing != null)
            SDL_StopTextInput(_window);
        (_writing, _writingArea) = (field, default);
        if (field == null)
            return;
        // The area is told before input starts, so that the candidates do not open at the place of
        // the previous field.
        FollowField();
        SDL_StartTextInput(_window);
    }

    /// <summary>
    /// Without the top bit the unsigned id can never become a negative number.
    /// </summary>
    private static long Finger(in SDL_TouchFingerEvent finger) => (long)((ulong)finger.fingerID & long.MaxValue);

    /// <summary>
    /// SDL gives fingers as fractions of the window, from 0 to 1, so they are scaled to mouse
    /// coordinates first.
    /// </summary>
    private Vec2 Place(in SDL_TouchFingerEvent finger)
    {
        int width, height;
        SDL_GetWindowSize(_window, &width, &height);
        return Place(finger.x * width, finger.y * height);
    }

    /// <summary>
    /// From window coordinates to canvas units: in a window of 800 by 600 with 2 per unit, (600,
    /// 100) becomes (100, 100).
    /// </summary>
    private Vec2 Place(float x, float y)
    {
        int width, height;
        SDL_GetWindowSize(_window, &width, &height);
        var perUnit = View.Scale(width, height);
        return ((x - (width / 2f)) / perUnit, ((height / 2f) - y) / perUnit);
    }
}
