namespace Engine;

/// <summary>Gets the press of a finger on its node, and its release wherever the finger is by then.</summary>
public interface ITouched
{
    void OnPress(Touch touch);

    void OnRelease(Touch touch);
}

/// <summary>Gets a press and release on the same node with no drag between.</summary>
public interface IClicked
{
    void OnClick(Touch touch);
}

/// <summary>Takes drags. A node that also takes the press gets every move; others begin after 8 canvas units.</summary>
public interface IDragged
{
    /// <summary>Begins after 8 units all the same: only then is it clear which way the finger goes, and who wants it.</summary>
    bool WaitsForWay => false;

    /// <summary>Whether it wants this drag; if not, the next one above is asked.</summary>
    bool Takes(Touch touch) => true;

    void OnDragStart(Touch touch);

    void OnDrag(Touch touch);

    void OnDragEnd(Touch touch);
}

/// <summary>Hears of the mouse coming and going.</summary>
public interface IHovered
{
    void OnHover(bool isOver);
}

/// <summary>Takes the mouse wheel; steps are positive upwards.</summary>
public interface IWheeled
{
    void OnWheel(Vec2 steps);
}

/// <summary>Has the keyboard while it holds the focus.</summary>
public interface IFocused
{
    void OnFocus(bool hasFocus);

    /// <summary>True when the key was used up.</summary>
    bool OnKey(Key key);

    void OnText(string text);

    /// <summary>What an input method is composing, with its caret; empty when it is done.</summary>
    void OnComposing(string text, int caret, int length);
}

/// <summary>Takes what a finger drags onto it and lets go there.</summary>
public interface IDropped
{
    void OnDrop(Node dragged, Touch touch);
}
