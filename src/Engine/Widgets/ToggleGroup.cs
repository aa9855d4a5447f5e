namespace Engine;

/// <summary>Toggles of which one is on.</summary>
public sealed class ToggleGroup
{
    private readonly List<Toggle> _all = [];

    /// <summary>Whether a press on the one that is on may turn it off.</summary>
    public bool MayBeEmpty { get; init; }

    public Toggle? Chosen => _all.Find(toggle => toggle.IsOn);

    private bool _isTurningOff;

    internal void Join(Toggle toggle)
    {
        _all.Add(toggle);
        if (toggle.IsOn)
            TurnOffOthers(toggle, tells: true);
    }

    internal void Leave(Toggle toggle) => _all.Remove(toggle);

    internal bool Holds(Toggle toggle) => !MayBeEmpty && !_isTurningOff && toggle.IsOn;

    internal void TurnOffOthers(Toggle chosen, bool tells)
    {
        _isTurningOff = true;
        foreach (var other in _all)
        {
            if (other != chosen)
                other.Set(false, tells);
        }

        _isTurningOff = false;
    }
}
