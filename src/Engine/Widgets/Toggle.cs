namespace Engine;

/// <summary>Something that is on or off. Of a <see cref="ToggleGroup"/> one at most is on.</summary>
public class Toggle : Clickable
{
    private bool _isOn;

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

    public bool IsOn { get => _isOn; set => Set(value, tells: true); }

    /// <summary>Sets it without telling anybody, as a screen does that shows what is stored.</summary>
    public void Show(bool isOn) => Set(isOn, tells: false);

    internal void Set(bool isOn, bool tells)
    {
        if (_isOn == isOn || (!isOn && Group?.Holds(this) == true))
            return;
        _isOn = isOn;
        Repaint();
        OnSwitched();
        if (isOn)
            Group?.TurnOffOthers(this, tells);
        if (tells)
            Changed.Raise(isOn);
    }

    private protected override void Use() => IsOn = !IsOn;

    /// <summary>The look follows.</summary>
    protected virtual void OnSwitched() { }
}
