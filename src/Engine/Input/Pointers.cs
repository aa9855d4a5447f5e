/*
 * Keeps one record per finger, mouse or key from press to release, so later moves go to the nodes
 * found at the press and not to whatever lies under the finger by then. Press makes the record,
 * Move may turn it into a drag, and Release or Cancel removes it and closes what is still open.
 * Handlers are found by climbing from the hit node through its parents, then called one by one
 * with failures logged. The mouse hovers only while it has no record.
 */
namespace Engine;

/// <summary>Hands every finger's press, moves and release to the nodes that they belong to.</summary>
public sealed class Pointers
{
    /// <summary>How far a finger may wander, in canvas units, before a list under it takes the touch for a drag.</summary>
    public const float DragDistance = 8;

    private readonly Dictionary<long, Held> _held = [];
    private Node? _hovered;

    /// <summary>Switched on by the screens on which several fingers play.</summary>
    public bool MultiTouch { get; set; }

    /// <summary>Where the mouse or the last finger was, in canvas units.</summary>
    public Vec2 LastPlace { get; private set; }

    public bool IsHeld(long id) => _held.ContainsKey(id);

    /// <param name="on">The node that gets it, when a key stands in for a finger.</param>
    public void Press(long id, Vec2 place, double when, Node? on = null)
    {
        // A refused press leaves no record, so its later moves and release reach no pressed or
        // dragged node.
        if (_held.ContainsKey(id) || (_held.Count > 0 && !MultiTouch))
            return;
        LastPlace = place;
        var touch = new Touch(id) { Place = place, Start = place, When = when };
        var hit = on ?? HitTest.At(place);
        // Runs for a press on nothing too: a null hit takes the focus away.
        Focus.PressedOn(hit);
        var held = _held[id] = new Held(touch) { Hit = hit, Pressed = Nearest<ITouched>(hit), Clicked = Nearest<IClicked>(hit) };
        if (held.Pressed is not { } pressed)
            return;
        // Set only when the pressed node itself would take the drag now; its drag then begins with
        // the first move, however short.
        if (NearestDrag(hit, touch, atOnce: true) == pressed)
            held.Dragged = pressed;
        held.IsPressed = true;
        Each<ITouched>(pressed, touched => touched.OnPress(touch));
    }

    public void Move(long id, Vec2 place, double when)
    {
        LastPlace = place;
        if (!_held.TryGetValue(id, out var held))
        {
            if (id == Touch.Mouse)
                Hover(HitTest.At(place));
            return;
        }

        var touch = held.Touch;
        // An event without movement would otherwise overwrite the last step with zero.
        if (touch.Place == place)
            return;
        (touch.Step, touch.Place, touch.When) = (place - touch.Place, place, when);
        // Measured straight from the start, not along the path: exactly 8 units is not yet far,
        // 8.1 is.
        var isFar = (touch.Place - touch.Start).Length > DragDistance;
        if (!held.IsDragging && (held.Dragged ?? (isFar ? NearestDrag(held.Hit, touch) : null)) is { } dragged)
        {
            (held.Dragged, held.IsDragging) = (dragged, true);
            // Another node takes over, so the pressed one gets its release before the drag starts,
            // and none later.
            if (dragged != held.Pressed)
                LetGo(held);
            Each<IDragged>(dragged, drag => drag.OnDragStart(touch));
        }

        // Stays true even if the finger returns. A node that drags from the press and moves 3
        // units has had OnDrag calls but can still be clicked; after 9 units it cannot.
        touch.IsDrag |= isFar && held.IsDragging;
        if (held is { IsDragging: true, Dragged.IsGone: false })
            Each<IDragged>(held.Dragged, drag => drag.OnDrag(touch));
    }

    public void Release(long id, Vec2 place, double when)
    {
        LastPlace = place;
        // Removed before any handler runs, so a handler that cancels this id finds nothing and
        // nobody is told twice.
        if (!_held.Remove(id, out var held))
            return;
        var touch = held.Touch;
        (touch.Place, touch.When) = (place, when);
        // Decided before the release handlers, which may move or remove nodes. Key ids lie below
        // the mouse's -1 and release at the last pointer place, so they skip the hit test.
        var isClick = !touch.IsDrag && held.Clicked is { IsGone: false } && (id < Touch.Mouse || Nearest<IClicked>(HitTest.At(place)) == held.Clicked);
        LetGo(held);
        // Leaving out the dragged node lets the test see what is beneath it, and makes drop
        // targets count as hits. The drop comes before the drag's end.
        if (touch.IsDrag && held.Dragged is { IsGone: false } dragged && Nearest<IDropped>(HitTest.At(place, dragged)) is { } goal)
            Each<IDropped>(goal, dropped => dropped.OnDrop(dragged, touch));
        EndDrag(held);
        if (isClick && held.Clicked is { IsGone: false, IsLive: true })
            Each<IClicked>(held.Clicked, click => click.OnClick(touch));
    }

    /// <summary>The system took a finger away: everything gets its release, nothing a click or a drop.</summary>
    public void Cancel(long id)
    {
        if (!_held.Remove(id, out var held))
            return;
        LetGo(held);
        EndDrag(held);
    }

    public void CancelAll()
    {
        // Works on a copy of the ids, since cancelling changes the dictionary and handlers run in
        // between.
        foreach (var id in _held.Keys.ToArray())
            Cancel(id);
    }

    public void Wheel(Vec2 place, Vec2 steps)
    {
        if (Nearest<IWheeled>(HitTest.At(place)) is { } node)
            Each<IWheeled>(node, wheeled => wheeled.OnWheel(steps));
    }

    private static void LetGo(Held held)
    {
        if (!held.IsPressed)
            return;
        held.IsPressed = false;
        if (held.Pressed is { IsGone: false } pressed)
            Each<ITouched>(pressed, touched => touched.OnRelease(held.Touch));
    }

    private static void EndDrag(Held held)
    {
        if (held is { IsDragging: true, Dragged.IsGone: false })
            Each<IDragged>(held.Dragged, drag => drag.OnDragEnd(held.Touch));
    }

    private static Node? Nearest<T>(Node? from)
    {
        for (var node = from; node != null; node = node.Parent)
        {
            if (node.Enabled && node is T)
                return node;
            foreach (var behaviour in node.Behaviours.Span)
            {
                if (behaviour is T && behaviour.IsAtWork)
                    return node;
            }
        }

        return null;
    }

    private static Node? NearestDrag(Node? from, Touch touch, bool atOnce = false)
    {
        for (var node = Nearest<IDragged>(from); node != null; node = Nearest<IDragged>(node.Parent))
        {
            var takes = false;
            // One willing handler is enough for the node. A handler that throws here is logged and
            // adds no yes.
            Each<IDragged>(node, drag => takes |= drag.Takes(touch) && !(atOnce && drag.WaitsForWay));
            if (takes)
                return node;
        }

        return null;
    }

    private static void Each<T>(Node node, Action<T> tell)
    {
        Tell(node, tell);
        foreach (var behaviour in node.Behaviours)
            Tell(behaviour, tell);
    }

    private static void Tell<T>(Living living, Action<T> tell)
    {
        if (living is not T handler || living.IsGone || !living.Enabled)
            return;
        try
        {
            tell(handler);
        }
        catch (Exception failure)
        {
            Log.Error($"{living.GetType().Name} on {living.Owner.Path}, touch", failure);
        }
    }

    private void Hover(Node? hit)
    {
        var over = Nearest<IHovered>(hit);
        if (over == _hovered)
            return;
        // The old node hears that the mouse left before the new one hears that it came; a node
        // that is gone is skipped.
        if (_hovered is { IsGone: false } old)
            Each<IHovered>(old, hovered => hovered.OnHover(false));
        _hovered = over;
        if (over != null)
            Each<IHovered>(over, hovered => hovered.OnHover(true));
    }

    private sealed class Held(Touch touch)
    {
        public Touch Touch => touch;

        public Node? Hit { get; init; }

        public Node? Pressed { get; init; }

        public Node? Clicked { get; init; }

        /// <summary>Known from the start when it takes the press as well, else as soon as the finger has gone far enough.</summary>
        public Node? Dragged { get; set; }

        public bool IsPressed { get; set; }

        public bool IsDragging { get; set; }
    }
}
