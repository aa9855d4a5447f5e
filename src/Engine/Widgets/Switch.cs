/*
 * Shows a Toggle as a sliding knob on a coloured track. When IsOn changes, Toggle calls
 * OnSwitched, which moves _knob between 0 (off) and 1 (on); OnDraw derives the knob's place, the
 * track's colours and the tick from that one number.
 */
using SkiaSharp;

namespace Engine;

/// <summary>A toggle that looks like a switch: green with a tick when on.</summary>
public sealed class Switch : Toggle
{
    /// <summary>
    /// Loaded at the first drawing that needs it and shared by all switches; if there is no
    /// picture, the tick is left out.
    /// </summary>
    private static readonly Lazy<Picture?> Tick = new(() => Resources.Load<Picture>("icon/check"));

    private float _knob;

    public Switch()
        : this("") { }

    public Switch(string name)
        : base(name) => Size = (112, 60);

    protected internal override bool HasLook => true;

    protected internal override Rim Overhang => RaisedPaper.Reach;

    /// <summary>A finger may miss the drawing a little.</summary>
    public override bool Contains(Vec2 own)
    {
        var fromMiddle = own - Middle;
        // Reaches 36 units up and down from the middle, so 6 beyond each edge at the usual height
        // of 60.
        return Math.Abs(fromMiddle.X) <= Size.X / 2 && Math.Abs(fromMiddle.Y) <= 36;
    }

    protected internal override void OnDraw(SKCanvas canvas)
    {
        var box = new SKRect(0, 0, Size.X, Size.Y);
        var radius = Size.Y / 2;
        if (ShowsFocus)
            Brush.Frame(canvas, new SKRect(-8, -8, Size.X + 8, Size.Y + 8), radius + 8, 6, Palette.FocusRing);
        var isIdle = State == WidgetState.Disabled;
        Brush.Rect(canvas, box, radius, isIdle ? Palette.IdleEdge : Palette.Mix(Palette.OffShade, Palette.OnShade, _knob));
        Brush.Rect(canvas, new SKRect(0, 5, Size.X, Size.Y), radius, isIdle ? Palette.Idle : Palette.Mix(Palette.Off, Palette.On, _knob));
        // At 112 by 60 the knob's middle travels from 30 to 82.
        var x = radius + ((Size.X - (2 * radius)) * _knob);
        Brush.Circle(canvas, x, radius + 3, radius - 4, Palette.Shadow);
        Brush.Circle(canvas, x, radius, radius - 4, isIdle ? Palette.Mix(Palette.Idle, Palette.Paper, 0.6f) : Palette.Paper);
        if (_knob > 0.5f)
            Tick.Value?.Draw(canvas, SKRect.Create(x - 14, radius - 14, 28, 28), isIdle ? new SKColor(255, 255, 255, 115) : SKColors.White);
    }

    protected override void OnSwitched()
    {
        var to = IsOn ? 1 : 0;
        // Outside a live scene the knob jumps to its end without a tween.
        if (!IsLive)
        {
            _knob = to;
            return;
        }

        _ = new Tween(this, nameof(_knob), 0.14f, Ease.Out, () =>
        {
            // Starts from where the knob stands, so a switch turned back halfway does not jump.
            var from = _knob;
            return share =>
            {
                _knob = from + ((to - from) * share);
                Repaint();
            };
        })
        { OnRealTime = true };
    }

    protected override void OnStateChanged(WidgetState state, bool instant) => Repaint();
}
