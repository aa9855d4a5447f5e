using System.Numerics;
using SkiaSharp;

namespace Engine;

/// <summary>
/// What the screen last showed of one node. It tells whether that has changed, and keeps the ready pixels of the look:
/// pixels can be put together again in any piece of the screen, while drawing a curve anew in a piece of it gives other edges.
/// </summary>
internal sealed class Shown(bool onGpu) : IDisposable
{
    /// <summary>Larger looks are kept only as far as they are seen.</summary>
    private const int Largest = 1 << 21;

    /// <summary>How much ready pixels may be enlarged while something grows.</summary>
    private const float MostEnlarged = 1.25f;

    /// <summary>In pictures.</summary>
    private const int LongUnseen = 120;

    private int _version, _around, _unseen;
    private Vec2 _size;
    private Matrix3x2 _toPixels;
    private bool _isExact, _isMoving, _isTurning;

    private Sheet? _sheet;
    private Matrix3x2 _sheetToPixels;
    private SKPointI _sheetAt;
    private bool _isCurrent, _isWhole, _isSliding;
    private SKPoint _way;
    private SKMatrix _toNow;

    /// <summary>The pixels that it last touched.</summary>
    public SKRectI Seen { get; private set; }

    /// <summary>Its place in the order of drawing.</summary>
    public int Number { get; set; } = -1;

    /// <summary>The last picture in which it was.</summary>
    public long Picture { get; set; }

    /// <summary>Notes how the look stands now; true when it is to be drawn again.</summary>
    public bool Take(in Step look)
    {
        var (version, size) = (look.Node.LookVersion, look.Node.Size);
        if (version != _version || size != _size || Picture == 0)
            _isCurrent = false;
        _isMoving = Picture != 0 && look.ToPixels != _toPixels;
        _isTurning = _isMoving && !IsSlide(_toPixels, look.ToPixels);
        // what was shown while it moved is drawn sharply as soon as it stands
        var isSame = _isCurrent && !_isMoving && _isExact && look.Around == _around && look.Seen == Seen;
        (_version, _size, _toPixels, _around, Seen) = (version, size, look.ToPixels, look.Around, look.Seen);
        // a long list keeps the pixels only of what it shows
        _unseen = Seen.IsEmpty ? _unseen + 1 : 0;
        if (_unseen == LongUnseen)
            Dispose();
        return !isSame;
    }

    /// <summary>Makes ready pixels where there are none that serve; false when those of another size or turn serve while it moves.</summary>
    public bool Prepare(in Step look)
    {
        if (NeedsPixels(look))
            Render(look);
        _isSliding = IsSlide(_sheetToPixels, look.ToPixels);
        if (_isSliding)
        {
            var way = look.ToPixels.Translation - _sheetToPixels.Translation;
            _way = new SKPoint(MathF.Round(way.X), MathF.Round(way.Y));
            _isExact = _way.X == way.X && _way.Y == way.Y;
        }
        else
        {
            _toNow = Pixels.ToSkia(ToNow(look));
            _isExact = false;
        }

        return _isExact;
    }

    /// <summary>Puts the ready pixels on the screen.</summary>
    public void Draw(SKCanvas canvas, SKPaint? paint)
    {
        if (_isSliding)
        {
            canvas.DrawImage(_sheet!.Image, _sheetAt.X + _way.X, _sheetAt.Y + _way.Y, SKSamplingOptions.Default, paint);
            return;
        }

        canvas.Save();
        canvas.Concat(_toNow);
        canvas.DrawImage(_sheet!.Image, _sheetAt.X, _sheetAt.Y, new SKSamplingOptions(SKFilterMode.Linear), paint);
        canvas.Restore();
    }

    public void Dispose()
    {
        _sheet?.Dispose();
        _sheet = null;
    }

    private bool NeedsPixels(in Step look)
    {
        if (_sheet == null || !_isCurrent)
            return true;
        if (!_isWhole)
            return _sheetToPixels != look.ToPixels || _sheetAt != look.Seen.Location || _sheet.Width != look.Seen.Width || _sheet.Height != look.Seen.Height;
        if (_sheetToPixels == look.ToPixels)
            return false;
        if (_isTurning)
            return Enlargement(ToNow(look)) > MostEnlarged;
        if (!IsSlide(_sheetToPixels, look.ToPixels))
            return true;
        var way = look.ToPixels.Translation - _sheetToPixels.Translation;
        return !_isMoving && (way.X != MathF.Round(way.X) || way.Y != MathF.Round(way.Y));
    }

    /// <summary>Neither size nor turn differ, so that ready pixels need only be put elsewhere.</summary>
    private static bool IsSlide(in Matrix3x2 a, in Matrix3x2 b) => a.M11 == b.M11 && a.M12 == b.M12 && a.M21 == b.M21 && a.M22 == b.M22;

    private void Render(in Step look)
    {
        var toPixels = _isTurning ? Matrix3x2.CreateScale(GrowthAhead(look.Node)) * look.ToPixels : look.ToPixels;
        var box = Pixels.Around(toPixels, DrawList.Reach(look.Node), 1);
        if (AreaOf(box) > Largest)
            (toPixels, box) = (look.ToPixels, Pixels.Around(look.ToPixels, DrawList.Reach(look.Node), 1));
        _isWhole = AreaOf(box) <= Largest;
        if (!_isWhole)
            box = look.Seen;
        if (_sheet == null || _sheet.Width != box.Width || _sheet.Height != box.Height)
        {
            _sheet?.Dispose();
            _sheet = new Sheet(Math.Max(1, box.Width), Math.Max(1, box.Height));
        }
        else
        {
            _sheet.Canvas.Clear(SKColors.Transparent);
        }

        (_sheetToPixels, _sheetAt, _isCurrent) = (toPixels, box.Location, true);
        _sheet.Canvas.Save();
        _sheet.Canvas.Translate(-box.Left, -box.Top);
        Painter.DrawLook(_sheet.Canvas, look with { ToPixels = toPixels });
        _sheet.Canvas.Restore();
        if (onGpu)
            _sheet.RenewImage();
    }

    /// <summary>How much larger it is going to be: its pixels are made for that size at once.</summary>
    private static float GrowthAhead(Node? node)
    {
        var growth = 1f;
        for (; node != null; node = node.Parent)
        {
            var scale = Math.Max(Math.Abs(node.Scale.X), Math.Abs(node.Scale.Y));
            if (scale > 0 && node.ScaleAhead > scale)
                growth *= node.ScaleAhead / scale;
        }

        return growth;
    }

    private static long AreaOf(SKRectI box) => (long)box.Width * box.Height;

    /// <summary>By how much the longer side of a pixel grows.</summary>
    private static float Enlargement(in Matrix3x2 m) => MathF.Sqrt(Math.Max((m.M11 * m.M11) + (m.M12 * m.M12), (m.M21 * m.M21) + (m.M22 * m.M22)));

    /// <summary>From where the ready pixels were made to where the look is now.</summary>
    private Matrix3x2 ToNow(in Step look) => Matrix3x2.Invert(_sheetToPixels, out var back) ? back * look.ToPixels : Matrix3x2.CreateScale(float.MaxValue);
}
