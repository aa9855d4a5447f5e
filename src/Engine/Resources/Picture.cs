using SkiaSharp;

namespace Engine;

/// <summary>A recorded drawing with a size in units, sharp at every size. The screen keeps its pixels, so it is played back only when something about it changes.</summary>
public sealed class Picture
{
    [ThreadStatic]
    private static SKPaint? _paint;

    [ThreadStatic]
    private static SKColor _tint;

    private readonly SKPicture _recording;
    private readonly SKRect _part;

    private Picture(string name, SKPicture recording, SKRect part)
    {
        Name = name;
        _recording = recording;
        _part = part;
    }

    public string Name { get; }

    public float Width => _part.Width;

    public float Height => _part.Height;

    /// <summary>Records a drawing of this size; its origin is the upper left corner, y goes down.</summary>
    public static Picture Record(string name, float width, float height, Action<SKCanvas> draw)
    {
        var bounds = new SKRect(0, 0, width, height);
        using var recorder = new SKPictureRecorder();
        draw(recorder.BeginRecording(bounds));
        return new Picture(name, recorder.EndRecording(), bounds);
    }

    /// <summary>A piece of this picture as a picture of its own, measured from the upper left corner.</summary>
    public Picture Part(float x, float y, float width, float height) =>
        new(Name, _recording, SKRect.Create(_part.Left + x, _part.Top + y, width, height));

    /// <summary>Fills a box with the picture. The tint multiplies its colours, and its alpha the opacity.</summary>
    public void Draw(SKCanvas canvas, SKRect into, SKColor tint)
    {
        var isTinted = tint != SKColors.White;
        if (isTinted)
            canvas.SaveLayer(into, PaintOf(tint));
        Replay(canvas, _part, into);
        if (isTinted)
            canvas.Restore();
    }

    /// <summary>Fills a box without stretching the corners: the rim, in units of the picture, keeps its thickness.</summary>
    public void DrawFrame(SKCanvas canvas, SKRect into, Rim rim, SKColor tint)
    {
        ReadOnlySpan<float> fromX = [_part.Left, _part.Left + rim.Left, _part.Right - rim.Right, _part.Right];
        ReadOnlySpan<float> fromY = [_part.Top, _part.Top + rim.Top, _part.Bottom - rim.Bottom, _part.Bottom];
        ReadOnlySpan<float> toX = [into.Left, into.Left + rim.Left, into.Right - rim.Right, into.Right];
        ReadOnlySpan<float> toY = [into.Top, into.Top + rim.Top, into.Bottom - rim.Bottom, into.Bottom];
        canvas.SaveLayer(into, PaintOf(tint));
        for (var row = 0; row < 3; row++)
        {
            for (var column = 0; column < 3; column++)
                Replay(canvas, new SKRect(fromX[column], fromY[row], fromX[column + 1], fromY[row + 1]), new SKRect(toX[column], toY[row], toX[column + 1], toY[row + 1]));
        }

        canvas.Restore();
    }

    internal static Picture Read(string name, byte[] bytes)
    {
        using var data = SKData.CreateCopy(bytes);
        var recording = SKPicture.Deserialize(data) ?? throw new InvalidDataException("is no recorded drawing");
        return new Picture(name, recording, recording.CullRect);
    }

    private void Replay(SKCanvas canvas, SKRect from, SKRect into)
    {
        if (from.Width <= 0 || from.Height <= 0 || into.Width <= 0 || into.Height <= 0)
            return;
        canvas.Save();
        canvas.ClipRect(into);
        canvas.Translate(into.Left, into.Top);
        canvas.Scale(into.Width / from.Width, into.Height / from.Height);
        canvas.Translate(-from.Left, -from.Top);
        canvas.DrawPicture(_recording);
        canvas.Restore();
    }

    /// <summary>One paint for all, since a frame allocates nothing.</summary>
    private static SKPaint PaintOf(SKColor tint)
    {
        if (_paint == null || _tint != tint)
        {
            _paint ??= new SKPaint();
            _tint = tint;
            _paint.Color = SKColors.White.WithAlpha(tint.Alpha);
            _paint.ColorFilter?.Dispose();
            _paint.ColorFilter = tint.WithAlpha(255) == SKColors.White ? null : SKColorFilter.CreateBlendMode(tint.WithAlpha(255), SKBlendMode.Modulate);
        }

        return _paint;
    }
}
