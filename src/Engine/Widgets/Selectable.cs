namespace Engine;

public enum WidgetState
{
    Normal,

    /// <summary>The mouse is above it.</summary>
    Highlighted,
    Pressed,

    /// <summary>It has the keyboard.</summary>
    Selected,
    Disabled,
}

/// <summary>What buttons, toggles and sliders have in common: a switch of its own, and a state that its look follows.</summary>
public abstract class Selectable : Node, ITouched, IHovered, IFocused
{
    private bool _isHeld, _isHovered, _hasFocus;

    protected Selectable() => State = WidgetState.Normal;

    /// <summary>Whether it can be used. Press and release reach it all the same; a click does not.</summary>
    public bool Interactable
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            Refresh(instant: !IsLive);
        }
    } = true;

    public WidgetState State { get; private set; }

    /// <summary>Keeps the look of one state whatever happens, for a page that shows them all.</summary>
    public WidgetState? Pose { get; init; }

    public Signal<Touch> Pressed { get; } = new();

    public Signal<Touch> Released { get; } = new();

    protected bool ShowsFocus => Pose is { } pose ? pose == WidgetState.Selected : _hasFocus && Focus.ByKeyboard && Interactable;

    public virtual void OnPress(Touch touch)
    {
        _isHeld = true;
        Refresh();
        Pressed.Raise(touch);
    }

    public virtual void OnRelease(Touch touch)
    {
        _isHeld = false;
        Refresh();
        Released.Raise(touch);
    }

    public void OnHover(bool isOver)
    {
        _isHovered = isOver;
        Refresh();
    }

    public virtual void OnFocus(bool hasFocus)
    {
        _hasFocus = hasFocus;
        Refresh();
        Repaint();
    }

    public virtual bool OnKey(Key key) => false;

    public virtual void OnText(string text) { }

    public virtual void OnComposing(string text, int caret, int length) { }

    /// <summary>The look follows the state; at once when nobody has seen the old one.</summary>
    protected virtual void OnStateChanged(WidgetState state, bool instant) { }

    protected internal override void OnEnable() => Refresh(instant: true);

    protected internal override void OnDisable()
    {
        (_isHeld, _isHovered) = (false, false);
        if (Focus.Node == this)
            Focus.Set(null);
        Refresh(instant: true);
    }

    private void Refresh(bool instant = false)
    {
        var state = Pose is { } pose ? pose
            : !Interactable ? WidgetState.Disabled
            : _isHeld ? WidgetState.Pressed
            : _isHovered ? WidgetState.Highlighted
            : _hasFocus ? WidgetState.Selected
            : WidgetState.Normal;
        if (state == State && !instant)
            return;
        State = state;
        OnStateChanged(state, instant);
    }
}
