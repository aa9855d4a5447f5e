namespace Engine;

/// <summary>Something that is on or off. Of a <see cref="ToggleGroup"/> one at most is on.</summary>
public class Toggle : Selectable, IClicked
{
    public Toggle() { }

    public Toggle(string name) => Name = name;

    public Signal<bool> Changed { get; } = new();

    public ToggleGroup? Group
    {
        get;
        set
        {
            field?.Leave(this);
            field = value;
            value?.Join(this);
        }
    }

    public bool IsOn
    {
        get;
        set
        {
            if (field == value || (!value && Group?.Holds(this) == true))
                return;
            field = value;
            Repaint();
            OnSwitched();
            if (value)
                Group?.TurnOffOthers(this);
            Changed.Raise(value);
        }
    }

    /// <summary>Sets it without telling anybody, as a screen does that shows what is stored.</summary>
    public void Show(bool isOn)
    {
        var listeners = Changed.Cast<Action<bool>>().ToArray();
        Changed.Clear();
        IsOn = isOn;
        foreach (var listener in listeners)
            Changed.Add(listener);
    }

    public void OnClick(Touch touch) => Click();

    public void Click()
    {
        if (Interactable && IsAtWork)
            IsOn = !IsOn;
    }

    public override bool OnKey(Key key)
    {
        if (key.Name is not ("return" or "space"))
            return false;
        if (!key.IsRepeat)
            Click();
        return true;
    }

    /// <summary>The look follows.</summary>
    protected virtual void OnSwitched() { }
}
