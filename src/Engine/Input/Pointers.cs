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
        if (_held.ContainsKey(id) || (_held.Count > 0 && !MultiTouch))
            return;
        LastPlace = place;
        var touch = new Touch(id) { Place = place, Start = place, When = when };
        var hit = on ?? HitTest.At(place);
        Focus.PressedOn(hit);
        var held = new Held(touch)
        {
            Pressed = Nearest<ITouched>(hit),
            Clicked = Nearest<IClicked>(hit),
            Dragged = NearestDrag(hit, touch),
        };
        _held[id] = held;
        if (held.Pressed is { } pressed)
        {
            Each<ITouched>(pressed, touched => touched.OnPress(touch));
            held.IsPressed = true;
        }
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
        if (touch.Place == place)
            return;
        (touch.Step, touch.Place, touch.When) = (place - touch.Place, place, when);
        var isFar = (touch.Place - touch.Start).Length > DragDistance;
        if (!held.IsDragging && held.Dragged is { } dragged && (isFar || dragged == held.Pressed))
        {
            held.IsDragging = true;
            if (dragged != held.Pressed)
                LetGo(held);
            Each<IDragged>(dragged, drag => drag.OnDragStart(touch));
        }

        touch.IsDrag |= isFar && held.IsDragging;
        if (held is { IsDragging: true, Dragged.IsGone: false })
            Each<IDragged>(held.Dragged, drag => drag.OnDrag(touch));
    }

    public void Release(long id, Vec2 place, double when)
    {
        LastPlace = place;
        if (!_held.Remove(id, out var held))
            return;
        (held.Touch.Place, held.Touch.When) = (place, when);
        var isClick = !held.Touch.IsDrag && held.Clicked is { IsGone: false } && (id < Touch.Mouse || Nearest<IClicked>(HitTest.At(place)) == held.Clicked);
        LetGo(held);
        if (held is { IsDragging: true, Dragged.IsGone: false })
        {
            if (held.Touch.IsDrag && Nearest<IDropped>(HitTest.At(place, held.Dragged)) is { } goal)
                Each<IDropped>(goal, dropped => dropped.OnDrop(held.Dragged, held.Touch));
            Each<IDragged>(held.Dragged, drag => drag.OnDragEnd(held.Touch));
        }

        if (isClick && held.Clicked is { IsGone: false, IsLive: true })
            Each<IClicked>(held.Clicked, click => click.OnClick(held.Touch));
    }

    /// <summary>The system took a finger away: everything gets its release, nothing a click.</summary>
    public void Cancel(long id)
    {
        if (!_held.TryGetValue(id, out var held))
            return;
        held.Touch.IsDrag = true;
        Release(id, held.Touch.Place, held.Touch.When);
    }

    public void CancelAll()
    {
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

    private static Node? NearestDrag(Node? from, Touch touch)
    {
        for (var node = Nearest<IDragged>(from); node != null; node = Nearest<IDragged>(node.Parent))
        {
            var takes = false;
            Each<IDragged>(node, drag => takes |= drag.Takes(touch));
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
        if (_hovered is { IsGone: false } old)
            Each<IHovered>(old, hovered => hovered.OnHover(false));
        _hovered = over;
        if (over != null)
            Each<IHovered>(over, hovered => hovered.OnHover(true));
    }

    private sealed class Held(Touch touch)
    {
        public Touch Touch => touch;

        public Node? Pressed { get; init; }

        public Node? Clicked { get; init; }

        public Node? Dragged { get; init; }

        public bool IsPressed { get; set; }

        public bool IsDragging { get; set; }
    }
}
