using Engine;

/// <summary>A short, fast drag on its node is a flick to one side.</summary>
public sealed class FlickGesture : Behaviour, IDragged
{
    private Vec2 beginPosition;
    private double beginTime;

    /// <summary>A drag that takes as long or longer is none.</summary>
    public float ThresholdSeconds { get; init; } = 1;

    /// <summary>In canvas units, along one axis.</summary>
    public float ThresholdDistance { get; init; } = 100;

    public Signal OnFlickLeft { get; } = new();

    public Signal OnFlickRight { get; } = new();

    public Signal OnFlickUp { get; } = new();

    public Signal OnFlickDown { get; } = new();

    public void OnDragStart(Touch touch) => (beginPosition, beginTime) = (touch.Start, Time.Now);

    public void OnDrag(Touch touch) { }

    public void OnDragEnd(Touch touch)
    {
        if (Time.Now - beginTime >= ThresholdSeconds)
            return;
        var way = touch.Place - beginPosition;
        if (Math.Abs(way.X) >= ThresholdDistance)
            (way.X < 0 ? OnFlickLeft : OnFlickRight).Raise();
        if (Math.Abs(way.Y) >= ThresholdDistance)
            (way.Y < 0 ? OnFlickDown : OnFlickUp).Raise();
    }
}
