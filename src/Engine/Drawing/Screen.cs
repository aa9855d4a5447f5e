using SkiaSharp;

namespace Engine;

/// <summary>
/// Keeps the picture of a window up to date: finds out which pixels differ from the last picture and puts only those together anew.
/// What it draws on keeps its pixels between two calls.
/// </summary>
/// <param name="onGpu">A GPU draws one large piece faster than many small ones, and keeps copies of the pictures it is given.</param>
public sealed class Screen(bool onGpu = false) : IDisposable
{
    private readonly Dictionary<Node, Shown> _shown = [];
    private readonly DrawList _list = new();
    private readonly SKRegion _changed = new();
    private Action<SKCanvas>? _drawChanged;
    private (int Width, int Height) _size;
    private long _pictures;

    /// <summary>The pixels that the last call has changed.</summary>
    public SKRegion Changed => _changed;

    /// <summary>Draws what has changed since the last call; false when that is nothing.</summary>
    public bool Refresh(SKCanvas target, int width, int height)
    {
        if (!FindChanges(width, height))
            return false;
        DrawChanged(target);
        return true;
    }

    /// <summary>The same with several threads.</summary>
    public bool Refresh(Bands target)
    {
        if (!FindChanges(target.Width, target.Height))
            return false;
        target.Draw(_drawChanged ??= DrawChanged, _changed.Bounds);
        return true;
    }

    /// <summary>Puts the last picture together as a whole: no pixel may differ from what the changes have left.</summary>
    public void DrawAll(Bands target)
    {
        _changed.SetRect(new SKRectI(0, 0, _size.Width, _size.Height));
        target.Draw(_drawChanged ??= DrawChanged, _changed.Bounds);
    }

    /// <summary>The window has lost its pixels: the next call draws all of them.</summary>
    public void Forget() => _size = default;

    public void Dispose()
    {
        foreach (var shown in _shown.Values)
            shown.Dispose();
        _shown.Clear();
        _changed.Dispose();
    }

    /// <summary>Afterwards everything that lies in the changed pixels is ready to be put together.</summary>
    private bool FindChanges(int width, int height)
    {
        _changed.SetEmpty();
        _pictures++;
        _list.Build(Painter.CanvasToPixels(width, height), Painter.Frame(width, height));
        CompareLooks();
        if (_size != (width, height))
        {
            _size = (width, height);
            _changed.SetRect(new SKRectI(0, 0, width, height));
        }

        Game.Looks.Drawn();
        if (_changed.IsEmpty)
            return false;
        GrowOverLayers();
        if (onGpu)
            _changed.SetRect(_changed.Bounds);
        var isSharp = true;
        foreach (ref readonly var step in _list.Steps)
        {
            if (step.Kind == StepKind.Look && IsTouched(step.Seen))
                isSharp &= _shown[step.Node].Prepare(step);
        }

        // what is moving is shown less sharply than it can be; the next picture makes up for it
        if (!isSharp)
            Game.Looks.Change();
        return true;
    }

    private void CompareLooks()
    {
        var steps = _list.Steps;
        var furthest = -1;
        for (var i = 0; i < steps.Length; i++)
        {
            ref readonly var look = ref steps[i];
            if (look.Kind != StepKind.Look)
                continue;
            if (!_shown.TryGetValue(look.Node, out var shown))
                _shown.Add(look.Node, shown = new Shown(onGpu));
            var before = shown.Seen;
            // one that stood above another and now stands below it is drawn again
            var isOvertaken = shown.Number < furthest && shown.Number >= 0;
            furthest = Math.Max(furthest, shown.Number);
            if (shown.Take(look) || isOvertaken)
            {
                Add(before);
                Add(look.Seen);
            }

            (shown.Number, shown.Picture) = (i, _pictures);
        }

        foreach (var (node, shown) in _shown)
        {
            if (shown.Picture == _pictures)
                continue;
            Add(shown.Seen);
            shown.Dispose();
            _shown.Remove(node);
        }
    }

    private void Add(SKRectI pixels)
    {
        if (!pixels.IsEmpty)
            _changed.Op(pixels, SKRegionOperation.Union);
    }

    /// <summary>Layers that are touched are drawn as a whole.</summary>
    private void GrowOverLayers()
    {
        for (var hasGrown = true; hasGrown;)
        {
            hasGrown = false;
            foreach (ref readonly var step in _list.Steps)
            {
                if (!step.IsLayer || !IsTouched(step.Seen) || _changed.Contains(step.Seen))
                    continue;
                Add(step.Seen);
                hasGrown = true;
            }
        }
    }

    private bool IsTouched(SKRectI pixels) => !pixels.IsEmpty && _changed.Intersects(pixels);

    /// <summary>Only reads: several threads do this at the same time, each within the clip of its canvas.</summary>
    private void DrawChanged(SKCanvas target)
    {
        var saved = target.Save();
        var within = target.DeviceClipBounds;
        target.ClipRegion(_changed);
        target.Clear(Palette.House);
        target.ClipRect(Painter.Frame(_size.Width, _size.Height));
        var steps = _list.Steps;
        for (var i = 0; i < steps.Length; i++)
        {
            ref readonly var step = ref steps[i];
            if (step.Kind == StepKind.End)
            {
                Painter.CloseGroup(target, steps[step.End]);
            }
            else if (!IsTouched(Pixels.Common(step.Seen, within)))
            {
                if (step.Kind != StepKind.Look)
                    i = step.End;
            }
            else if (step.Kind == StepKind.Look)
            {
                _shown[step.Node].Draw(target, null);
            }
            else if (step.Kind == StepKind.Fade && step.End == i + 2)
            {
                // a single look needs no layer to be faded as a whole
                _shown[steps[i + 1].Node].Draw(target, Painter.FadedTo(step.Amount));
                i = step.End;
            }
            else
            {
                Painter.OpenGroup(target, step);
            }
        }

        target.RestoreToCount(saved);
    }
}
