namespace Engine;

/// <summary>Makes the links of a label answer to taps.</summary>
internal sealed class LinkTouch(Label label) : Behaviour, IClicked
{
    public Action<string>? OnLink { get; set; }

    public void OnClick(Touch touch)
    {
        if (label.LinkAt(touch.In(label)) is { } link)
            OnLink?.Invoke(link);
    }
}
