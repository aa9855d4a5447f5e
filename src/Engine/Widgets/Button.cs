using SkiaSharp;

namespace Engine;

/// <summary>
/// A button of thick paper that gives way under the finger within a frame. What lies on it stands below
/// <see cref="Face"/> and moves with it. Without a <see cref="Kind"/> it draws nothing itself.
/// </summary>
public class Button : Clickable
{
    private float _lift;

    public Button()
        : this("") { }

    public Button(string name)
    {
        Name = name;
        Add(Face);
    }

    /// <summary>The moving part.</summary>
    public Node Face { get; } = new("face") { Fill = Rim.None };

    /// <summary>What lies on the button: <c>On = [icon, label]</c>.</summary>
    public NodeList On
    {
        get => Face.Children;
        init => Face.Children = value;
    }

    public Signal Clicked { get; } = new();

    public PaperKind? Kind { get; set => Redraw(ref field, value); }

    /// <summary>Half the height when not given.</summary>
    public float? Radius { get; init; }

    protected internal override bool HasLook => Kind != null;

    protected internal override Rim Overhang => RaisedPaper.Reach;

    protected internal override void OnDraw(SKCanvas canvas) => RaisedPaper.Draw(
        canvas, new SKRect(0, 0, Size.X, Size.Y), Radius ?? Size.Y / 2, State == WidgetState.Disabled ? PaperKind.Idle : Kind!, _lift, ShowsFocus, Tint);

    private protected override void Use() => Clicked.Raise();

    protected override void OnStateChanged(WidgetState state, bool instant)
    {
        var lift = state switch
        {
            WidgetState.Pressed => -1f,
            WidgetState.Highlighted => 1f,
            _ => 0f,
        };
        Repaint();
        if (Kind == null)
            return;
        // a finger is answered in the same frame; only the way back takes its time
        if (instant || state == WidgetState.Pressed)
            SetLift(lift);
        else
            _ = new Tween(this, nameof(_lift), 0.14f, Ease.Out, () => Towards(lift)) { OnRealTime = true };
    }

    private Action<float> Towards(float lift)
    {
        var from = _lift;
        return share => SetLift(from + ((lift - from) * share));
    }

    private void SetLift(float lift)
    {
        _lift = lift;
        Face.At = (0, -RaisedPaper.SinkOf(lift));
        Repaint();
    }
}
