using Engine;

/// <summary>Greys out the part of a scroll bar's picture that lies outside the view, to the left and to the right.</summary>
public sealed class GrayoutScrollBar : Behaviour
{
    public required Node _content { get; init; }

    public required Node _leftGrayout { get; init; }

    public required Node _rightGrayout { get; init; }

    /// <param name="value">Where the view stands, from 0 (left) to 1.</param>
    public void OnValueChange(float value)
    {
        var hidden = 1 - (Canvas.Width / _content.Size.X);
        _leftGrayout.Scale = (hidden * value, 1);
        _rightGrayout.Scale = (hidden * (1 - value), 1);
    }

    protected override void OnStart() => OnValueChange(0.5f);
}
