using Engine;

/// <summary>A button that has to be held for two seconds, which a small child does not do by chance.</summary>
public sealed class LongPressButton : PaperButton
{
    public const float longPressIntervalSeconds = 2;

    private float pressingSeconds;
    private bool isEnabledLongPress = true, isPressing;

    public LongPressButton()
    {
        Pressed.Add(_ => isPressing = true);
        Released.Add(_ => (pressingSeconds, isEnabledLongPress, isPressing) = (0, true, false));
    }

    /// <summary>Every frame of a hold: the seconds so far.</summary>
    public Signal<float> onPress { get; } = new();

    /// <summary>Every frame of a hold: its progress from 0 to 1.</summary>
    public Signal<float> onPressPercentage { get; } = new();

    /// <summary>Once for a hold that lasted long enough, with <see cref="buttonId"/>.</summary>
    public Signal<int> onLongPress { get; } = new();

    /// <summary>At 0 a hold neither shows its progress nor comes to anything.</summary>
    public float longPressMaxSeconds { get; set; } = 2;

    public int buttonId { get; private set; }

    public float PressingPercentage() => Math.Clamp(pressingSeconds / longPressIntervalSeconds, 0, 1);

    public void SetButtonId(int id) => buttonId = id;

    public void RemoveAllListeners()
    {
        onPress.Clear();
        onPressPercentage.Clear();
        onLongPress.Clear();
        Clicked.Clear();
    }

    protected override void OnUpdate()
    {
        if (!isPressing || !isEnabledLongPress)
            return;
        pressingSeconds += Time.RealDelta;
        onPress.Raise(pressingSeconds);
        if (longPressMaxSeconds <= 0)
            return;
        onPressPercentage.Raise(PressingPercentage());
        if (pressingSeconds < longPressIntervalSeconds)
            return;
        isEnabledLongPress = false;
        onLongPress.Raise(buttonId);
    }
}
