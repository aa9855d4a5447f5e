/*
 * Draws a track with a handle for the ScrollView that bound itself through Serve, and moves that
 * view when touched. In its late update the view calls Follow, which copies position and seen
 * portion into _shown and repaints only on a change. Touches go the other way: Drag sets the
 * view's Position, then calls Follow. Serve must come before Follow, which needs the view.
 */
using SkiaSharp;

namespace Engine;

/// <summary>Shows which part of a scroll view is seen, and moves it by a finger on the handle or beside it.</summary>
public sealed class ScrollBar : Selectable, IDragged
{
    private const float LeastHandle = 72;

    private ScrollView? _view;
    private bool _isHorizontal;
    /// <summary>
    /// Distance from the start of the handle to the finger, fixed at the press so that the handle
    /// does not jump while dragged.
    /// </summary>
    private float _grip;
    private (float Share, float Seen) _shown;

    public ScrollBar()
        : this("") { }

    public ScrollBar(string name)
    {
        Name = name;
        Size = (24, 200);
    }

    protected internal override bool HasLook => true;

    protected internal override Rim Overhang => new(8, 8, 8, 12);

    private float Length => _isHorizontal ? Size.X : Size.Y;

    private float Thickness => _isHorizontal ? Size.Y : Size.X;

    /// <summary>
    /// With a length of 200 and a quarter seen, 50 would be too short to grasp, so it becomes 72.
    /// On a bar shorter than 72 the handle fills it all.
    /// </summary>
    private float HandleLength => Math.Max(Math.Min(LeastHandle, Length), Length * _shown.Seen);

    /// <summary>A finger may miss the narrow line.</summary>
    public override bool Contains(Vec2 own)
    {
        var fromMiddle = own - Middle;
        var (along, across) = _isHorizontal ? (fromMiddle.X, fromMiddle.Y) : (fromMiddle.Y, fromMiddle.X);
        return Math.Abs(along) <= Length / 2 && Math.Abs(across) <= Math.Max(48, Thickness) / 2;
    }

    public override void OnPress(Touch touch)
    {
        base.OnPress(touch);
        var from = AlongOf(touch) - HandleStart;
        // A press beside the handle takes it by its middle, so the Drag below brings it under the
        // finger at once.
        _grip = from >= 0 && from <= HandleLength ? from : HandleLength / 2;
        Drag(touch);
    }

    public void OnDragStart(Touch touch) { }

    public void OnDrag(Touch touch) => Drag(touch);

    public void OnDragEnd(Touch touch) { }

    internal void Serve(ScrollView view, bool isHorizontal) => (_view, _isHorizontal) = (view, isHorizontal);

    internal void Follow()
    {
        // The view counts Position.Y from the bottom and the bar from its top, so the vertical
        // share is turned round, as Drag turns it back.
        var now = _isHorizontal ? (_view!.Position.X, _view.Seen.X) : (1 - _view!.Position.Y, _view.Seen.Y);
        if (now == _shown)
            return;
        _shown = now;
        Repaint();
    }

    protected internal override void OnDraw(SKCanvas canvas)
    {
        Brush.Rect(canvas, new SKRect(0, 0, Size.X, Size.Y), Thickness / 2, new SKColor(0xffecd3a4));
        if (_shown.Seen >= 1)
            return;
        var handle = _isHorizontal ? SKRect.Create(HandleStart, 0, HandleLength, Thickness) : SKRect.Create(0, HandleStart, Thickness, HandleLength);
        var isIdle = State == WidgetState.Disabled;
        Brush.Rect(canvas, RaisedPaper.Moved(handle, 4), Thickness / 2, isIdle ? Palette.IdleEdge : Palette.OrangeEdge);
        Brush.Rect(canvas, handle, Thickness / 2, isIdle ? Palette.Idle : State == WidgetState.Pressed ? Palette.Mix(Palette.Orange, Palette.OrangeEdge, 0.35f) : Palette.Orange);
    }

    protected override void OnStateChanged(WidgetState state, bool instant) => Repaint();

    private float HandleStart => (Length - HandleLength) * Math.Clamp(_shown.Share, 0, 1);

    private float AlongOf(Touch touch)
    {
        var own = touch.In(this);
        return _isHorizontal ? own.X - PointOf(Vec2.Zero).X : PointOf(Vec2.One).Y - own.Y;
    }

    private void Drag(Touch touch)
    {
        // A handle that fills the bar has no way to go, and the division below would be by zero.
        if (!Interactable || _view == null || Length <= HandleLength)
            return;
        var share = Math.Clamp((AlongOf(touch) - _grip) / (Length - HandleLength), 0, 1);
        var position = _view.Position;
        _view.Position = _isHorizontal ? new Vec2(share, position.Y) : new Vec2(position.X, 1 - share);
        Follow();
    }
}
