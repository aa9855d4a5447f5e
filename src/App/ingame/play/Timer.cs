/*
 * Subtracts each frame's time from the seconds left and shows them as minutes and seconds inside a
 * shrinking ring. Set gives the time, OnUpdate lowers it and raises OnFinish at zero, and Show
 * refreshes text and ring when the whole second changes. A pause only stops the subtraction.
 */
using Engine;
using SkiaSharp;

namespace InGame.corvane2019;

/// <summary>Counts a play down. It is switched off (<see cref="Node.Enabled"/>) when the time has run out.</summary>
public sealed class Timer : Node
{
    private static readonly SKColor Soon = Palette.Hex(0xc8640a), Now = Palette.Hex(0xff5c5c);

    private readonly Label _text = new() { Name = "time", At = (0, 3), Style = Look.Number with { Size = 24 }, Wraps = false };
    private double? _pauseStartTime;
    /// <summary>
    /// -1 matches no whole second, so the first Show writes the text.
    /// </summary>
    private int _shown = -1;
    private float _whole;
    private bool _isOver;

    public Timer()
        : base("timer")
    {
        Size = (80, 80);
        Add(_text);
        Set(120);
    }

    /// <summary>Once, when the time has run out.</summary>
    public Signal OnFinish { get; } = new();

    public Signal OnPauseStart { get; } = new();

    /// <summary>Says how long the pause was.</summary>
    public Signal<TimeSpan> OnPauseFinish { get; } = new();

    /// <summary>Seconds left.</summary>
    public float Seconds { get; private set; }

    /// <summary>
    /// Repeating a value raises nothing: _pauseStartTime is null outside a pause and keeps the
    /// first start within one.
    /// </summary>
    public bool IsPaused
    {
        get;
        set
        {
            field = value;
            if (value && _pauseStartTime == null)
            {
                _pauseStartTime = Clock.Seconds;
                OnPauseStart.Raise();
            }
            else if (!value && _pauseStartTime is { } start)
            {
                _pauseStartTime = null;
                OnPauseFinish.Raise(TimeSpan.FromSeconds(Clock.Seconds - start));
            }
        }
    }

    protected override bool HasLook => true;

    public void Set(int seconds)
    {
        // _whole is the ring's divisor, so the seconds must be above 0.
        Seconds = _whole = seconds;
        Show();
    }

    protected override void OnUpdate()
    {
        if (IsPaused || _isOver)
            return;
        Seconds -= Time.Delta;
        Show();
        if (Seconds > 0)
            return;
        // Both are set before the signal, so listeners find the timer already off, and enabling it
        // again cannot finish it twice.
        _isOver = true;
        Enabled = false;
        OnFinish.Raise();
    }

    protected override void OnDraw(SKCanvas canvas)
    {
        var ring = new SKRect(10, 7, 70, 67);
        Brush.Circle(canvas, 40, 40, 40, Palette.PaperEdge);
        Brush.Circle(canvas, 40, 37, 37, Palette.Paper);
        Brush.Arc(canvas, ring, 0, 360, 7, Palette.PaperRim);
        // 90 shown of 120 draws 270 degrees.
        Brush.Arc(canvas, ring, 0, 360 * Math.Max(0, _shown) / _whole, 7, Seconds > 10 ? Palette.On : Palette.Orange, round: true);
    }

    /// <summary>Once a second is enough for the eye, and leaves the frames between with nothing to draw.</summary>
    private void Show()
    {
        var whole = Math.Max(0, (int)Seconds);
        if (whole == _shown)
            return;
        _shown = whole;
        _text.Text = $"{whole / 60}:{whole % 60:00}";
        // The colour is chosen only when the whole second changes: counting down, 30.98 shows 0:30
        // still in ink, and 29.98 turns it.
        _text.Style = _text.Style with { Color = Seconds <= 10 ? Now : Seconds <= 30 ? Soon : Palette.Ink };
        Repaint();
    }
}
