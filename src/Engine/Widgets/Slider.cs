/*
 * Turns touches and the left and right keys into a Value between Least and Most, and draws it as a
 * filled line with a raised knob. Both ways end in the setter of Value, which alone rounds,
 * clamps, repaints and raises Changed. OnDraw and Follow use the same knob geometry in opposite
 * directions, so they must be changed together.
 */
using SkiaSharp;

namespace Engine;

/// <summary>A value between two ends, by finger, wheel or arrow keys.</summary>
public sealed class Slider : Selectable, IDragged
{
    private const float Knob = 56;

    public Slider()
        : this("") { }

    public Slider(string name)
    {
        Name = name;
        Size = (320, 72);
    }

    public Signal<float> Changed { get; } = new();

    public float Least { get; init; }

    public float Most { get; set => Redraw(ref field, value); } = 1;

    /// <summary>The value keeps to steps of this size; 0: any value.</summary>
    public float Step { get; init; }

    public float Value
    {
        get;
        set
        {
            // Steps count from Least, not from zero: with Least 1 and Step 2, 3.9 becomes 3.
            if (Step > 0)
                value = Least + (MathF.Round((value - Least) / Step) * Step);
            // Clamping comes after rounding, which can overshoot: from 0 to 10 in steps of 6, 10
            // rounds to 12 and comes back to 10.
            value = Math.Clamp(value, Least, Most);
            if (field == value)
                return;
            field = value;
            Repaint();
            Changed.Raise(value);
        }
    }

    protected internal override bool HasLook => true;

    protected internal override Rim Overhang => RaisedPaper.Reach;

    private float Share => Most > Least ? (Value - Least) / (Most - Least) : 0;

    public override void OnPress(Touch touch)
    {
        base.OnPress(touch);
        Follow(touch);
    }

    public void OnDragStart(Touch touch) => Follow(touch);

    public void OnDrag(Touch touch) => Follow(touch);

    public void OnDragEnd(Touch touch) { }

    public override bool OnKey(Key key)
    {
        if (!Interactable || key.Name is not ("left" or "right"))
            return false;
        // Without a step, a key moves the value by a twentieth of the range.
        var step = Step > 0 ? Step : (Most - Least) / 20;
        Value += key.Name == "right" ? step : -step;
        return true;
    }

    protected internal override void OnDraw(SKCanvas canvas)
    {
        var isIdle = State == WidgetState.Disabled;
        var middle = Size.Y / 2;
        // The knob's middle stays half a knob inside both ends: at a width of 320 it runs from 28
        // to 292.
        var x = (Knob / 2) + ((Size.X - Knob) * Share);
        Brush.Rect(canvas, new SKRect(0, middle - 8, Size.X, middle + 8), 8, isIdle ? Palette.Idle : new SKColor(0xffecd3a4));
        Brush.Rect(canvas, new SKRect(0, middle - 8, x, middle + 8), 8, isIdle ? Palette.IdleEdge : Palette.Orange);
        var knob = SKRect.Create(x - (Knob / 2), middle - (Knob / 2), Knob, Knob);
        RaisedPaper.Draw(canvas, knob, Knob / 2, isIdle ? PaperKind.Idle : PaperKind.Plain, State == WidgetState.Pressed ? -0.7f : 0, ShowsFocus);
    }

    protected override void OnStateChanged(WidgetState state, bool instant) => Repaint();

    private void Follow(Touch touch)
    {
        if (Interactable)
            Value = Least + ((Most - Least) * Math.Clamp((touch.In(this).X - PointOf(Vec2.Zero).X - (Knob / 2)) / (Size.X - Knob), 0, 1));
    }
}
