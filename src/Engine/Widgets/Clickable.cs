namespace Engine;

/// <summary>A widget that does something when it is clicked: by a finger, by Enter or Space, or by code.</summary>
public abstract class Clickable : Selectable, IClicked
{
    /// <summary>Nothing happens while the widget is not interactable.</summary>
    public void Click()
    {
        if (Interactable && IsAtWork)
            Use();
    }

    public void OnClick(Touch touch) => Click();

    public override bool OnKey(Key key)
    {
        if (key.Name is not ("return" or "space"))
            return false;
        if (!key.IsRepeat)
            Click();
        return true;
    }

    private protected abstract void Use();
}
