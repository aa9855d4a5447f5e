namespace Engine;

/// <summary>
/// Shows a part of its content. It follows the finger, glides on and stops where a finger stops it.
/// </summary>
public sealed class ScrollView : Node, IDragged, IWheeled, ITouched
{
    private const float WheelStep = 90, SlowSpeed = 12, CatchSpeed = 250;

    private readonly Node _catcher = new("catcher") { Fill = Rim.None, BlocksTouch = true, Active = false };
    private Vec2 _speed;
    private Vec2 _wheelTarget;
    private bool _isDragged, _isWheeling;
    private double _lastMove;

    public ScrollView()
        : this("") { }

    public ScrollView(string name)
    {
        Name = name;
        ClipRadius = 0;
        Children = [Content, _catcher];
    }

    /// <summary>What is scrolled. Its pivot and anchor say where it begins: upper left for a list that grows downwards.</summary>
    public Node Content
    {
        get;
        set
        {
            if (field == value)
                return;
            field?.Destroy();
            field = value;
            Insert(0, value);
        }
    } = new("content") { Pivot = (0, 1), Anchor = (0, 1) };

    public bool Horizontal { get; set; }

    public bool Vertical { get; set; } = true;

    /// <summary>Whether fingers may drag it. Code and bars always can move it.</summary>
    public bool Draggable { get; set; } = true;

    /// <summary>Stops hard at its ends instead of giving way.</summary>
    public bool Clamped { get; set; }

    public ScrollBar? HorizontalBar
    {
        get;
        set
        {
            field = value;
            value?.Serve(this, isHorizontal: true);
        }
    }

    public ScrollBar? VerticalBar
    {
        get;
        set
        {
            field = value;
            value?.Serve(this, isHorizontal: false);
        }
    }

    /// <summary>Raised when the content has moved.</summary>
    public Signal Scrolled { get; } = new();

    public Vec2 Speed
    {
        get => _speed;
        set
        {
            _speed = value;
            _isWheeling = false;
        }
    }

    /// <summary>From the lower left end (0, 0) to the upper right one (1, 1).</summary>
    public Vec2 Position
    {
        get
        {
            var (low, high) = Reach();
            return (Share(Content.At.X, high.X, low.X), Share(Content.At.Y, high.Y, low.Y));
        }
        set
        {
            var (low, high) = Reach();
            Speed = Vec2.Zero;
            Put((high.X + ((low.X - high.X) * value.X), high.Y + ((low.Y - high.Y) * value.Y)));
        }
    }

    /// <summary>How much of the content is seen at once.</summary>
    public Vec2 Seen => (Portion(Size.X, Content.Size.X), Portion(Size.Y, Content.Size.Y));

    public bool WaitsForWay => true;

    public bool Takes(Touch touch)
    {
        if (!Draggable)
            return false;
        var way = touch.Place - touch.Start;
        // a list that only goes up and down leaves sideways drags to others
        return (Horizontal && Vertical) || Horizontal == Math.Abs(way.X) > Math.Abs(way.Y);
    }

    public void OnPress(Touch touch) => Speed = Vec2.Zero;

    public void OnRelease(Touch touch) { }

    public void OnDragStart(Touch touch)
    {
        _isDragged = true;
        _lastMove = touch.When;
        Speed = Vec2.Zero;
    }

    public void OnDrag(Touch touch)
    {
        var step = touch.Step * (Horizontal ? 1 : 0, Vertical ? 1 : 0);
        var beyond = Beyond(Content.At);
        // pulled past its end it follows ever less
        step *= (Slack(beyond.X, step.X, Size.X), Slack(beyond.Y, step.Y, Size.Y));
        var seconds = Math.Max(touch.When - _lastMove, 0.004);
        _lastMove = touch.When;
        _speed = Vec2.Mix(_speed, step / (float)seconds, 0.6f);
        Put(Clamped ? Limited(Content.At + step) : Content.At + step);
    }

    public void OnDragEnd(Touch touch)
    {
        _isDragged = false;
        if (touch.When - _lastMove > 0.08)
            _speed = Vec2.Zero;
    }

    public void OnWheel(Vec2 steps)
    {
        var way = Vertical ? new Vec2(0, -steps.Y) : new Vec2(steps.Y + steps.X, 0);
        _speed = Vec2.Zero;
        _wheelTarget = Limited((_isWheeling ? _wheelTarget : Content.At) + (way * WheelStep));
        _isWheeling = true;
    }

    /// <summary>Glides until this place of the content, in its own units, stands in the middle or as near as it goes.</summary>
    public void GlideTo(Vec2 own)
    {
        _wheelTarget = Limited(Middle - AnchorOf(Content) - own);
        _speed = Vec2.Zero;
        _isWheeling = true;
    }

    protected internal override void OnDisable()
    {
        _isDragged = false;
        Speed = Vec2.Zero;
    }

    protected internal override void OnLateUpdate()
    {
        if (!_isDragged)
            Glide(Time.RealDelta);
        _catcher.Active = _speed.Length > CatchSpeed && !_isDragged;
        HorizontalBar?.Follow();
        VerticalBar?.Follow();
    }

    private static float Share(float at, float from, float to) => Math.Abs(to - from) < 0.01f ? 0 : (at - from) / (to - from);

    private static float Portion(float seen, float all) => all <= 0 ? 1 : Math.Clamp(seen / all, 0, 1);

    private static float Slack(float beyond, float step, float size) => beyond * step <= 0 ? 1 : MathF.Max(0.1f, 0.5f - (Math.Abs(beyond) / size));

    private static float Near(float from, float to, float seconds, float haste) =>
        Math.Abs(to - from) < 0.3f ? to : from + ((to - from) * (1 - MathF.Exp(-seconds * haste)));

    private Vec2 AnchorOf(Node content) => PointOf(content.Anchor);

    private void Glide(float seconds)
    {
        var at = Content.At;
        if (_isWheeling)
        {
            at = (Near(at.X, _wheelTarget.X, seconds, 16), Near(at.Y, _wheelTarget.Y, seconds, 16));
            _isWheeling = at != _wheelTarget;
        }
        else
        {
            at += _speed * seconds;
            _speed *= MathF.Exp(-seconds * (Beyond(at) == Vec2.Zero ? 2.4f : 18));
            if (_speed.Length < SlowSpeed)
                _speed = Vec2.Zero;
            var limited = Limited(at);
            at = Clamped ? limited : (Near(at.X, limited.X, seconds, 12), Near(at.Y, limited.Y, seconds, 12));
        }

        Put(at);
    }

    private void Put(Vec2 at)
    {
        if (at == Content.At)
            return;
        Content.At = at;
        Scrolled.Raise();
    }

    private Vec2 Beyond(Vec2 at) => at - Limited(at);

    private Vec2 Limited(Vec2 at)
    {
        var (low, high) = Reach();
        return (Math.Clamp(at.X, low.X, high.X), Math.Clamp(at.Y, low.Y, high.Y));
    }

    /// <summary>The least and greatest place of the content at which it still fills the view, or lies at its beginning when it is smaller.</summary>
    private (Vec2 Low, Vec2 High) Reach()
    {
        var begin = PointOf(Vec2.Zero) - AnchorOf(Content) - (Content.PointOf(Vec2.Zero) * Content.Scale);
        var end = PointOf(Vec2.One) - AnchorOf(Content) - (Content.PointOf(Vec2.One) * Content.Scale);
        var (lowX, highX) = end.X > begin.X ? (begin.X, begin.X) : (end.X, begin.X);
        // a short list hangs from the top
        var (lowY, highY) = end.Y > begin.Y ? (end.Y, end.Y) : (end.Y, begin.Y);
        return (new Vec2(lowX, lowY), new Vec2(highX, highY));
    }
}
