using Engine;

/// <summary>Repeats an action as long as a finger rests on its node.</summary>
public sealed class CanvasLongPress : Behaviour, ITouched
{
    private double _nextTime;

    public Signal _onLongPress { get; } = new();

    public Signal _onRelease { get; } = new();

    public float _intervalAction { get; init; } = 0.2f;

    /// <summary>Whether the press itself counts too.</summary>
    public bool _callEventFirstPress { get; init; }

    public bool Pressed { get; set; }

    public void OnPress(Touch touch)
    {
        Pressed = true;
        if (_callEventFirstPress)
            _onLongPress.Raise();
        _nextTime = Time.RealNow + _intervalAction;
    }

    public void OnRelease(Touch touch)
    {
        Pressed = false;
        _onRelease.Raise();
    }

    protected override void OnUpdate()
    {
        if (!Pressed || Time.RealNow < _nextTime)
            return;
        _onLongPress.Raise();
        _nextTime += _intervalAction;
    }
}
