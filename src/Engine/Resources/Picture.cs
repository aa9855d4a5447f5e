using SkiaSharp;

namespace Engine;

/// <summary>
/// A recorded drawing with a size in units. It is sharp at every size, and each size at which it is shown is kept as
/// ready pixels, since playing a drawing back costs up to some milliseconds and a picture of its pixels next to nothing.
/// </summary>
public sealed class Picture
{
    private const int LargestSide = 4096;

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
        var matrix = canvas.TotalMatrix;
        var (scaleX, scaleY) = ScaleOf(matrix);
        var (width, height) = ((int)MathF.Round(into.Width * scaleX), (int)MathF.Round(into.Height * scaleY));
        if (width <= 0 || height <= 0)
            return;
        var paint = PaintOf(tint);
        if (width > LargestSide || height > LargestSide)
        {
            canvas.SaveLayer(into, paint);
            Replay(canvas, into);
            canvas.Restore();
            return;
        }

        var image = PicturePixels.Of(this, width, height);
        if (matrix is { SkewX: 0, SkewY: 0, ScaleX: > 0, ScaleY: > 0 })
        {
            // Upright on whole pixels: no blur, and many times faster.
            var corner = matrix.MapPoint(into.Left, into.Top);
            canvas.Save();
            canvas.ResetMatrix();
            canvas.DrawImage(image, MathF.Round(corner.X) - 1, MathF.Round(corner.Y) - 1, SKSamplingOptions.Default, paint);
            canvas.Restore();
            return;
        }

        into.Inflate(into.Width / width, into.Height / height);
        canvas.DrawImage(image, into, new SKSamplingOptions(SKFilterMode.Linear), paint);
    }

    /// <summary>Fills a box without stretching the corners: the rim, in units of the picture, keeps its thickness.</summary>
    public void DrawFrame(SKCanvas canvas, SKRect into, Rim rim, SKColor tint)
    {
        var (scale, _) = ScaleOf(canvas.TotalMatrix);
        if (scale <= 0)
            return;
        var image = PicturePixels.Of(this, (int)MathF.Ceiling(Width * scale), (int)MathF.Ceiling(Height * scale));
        var stretched = new SKRectI(
            1 + (int)(rim.Left * scale),
            1 + (int)(rim.Top * scale),
            image.Width - 1 - (int)(rim.Right * scale),
            image.Height - 1 - (int)(rim.Bottom * scale));
        var box = new SKRect((into.Left * scale) - 1, (into.Top * scale) - 1, (into.Right * scale) + 1, (into.Bottom * scale) + 1);
        canvas.Save();
        canvas.Scale(1 / scale);
        canvas.DrawImageNinePatch(image, stretched, box, SKFilterMode.Linear, PaintOf(tint));
        canvas.Restore();
    }

    /// <summary>Plays the drawing itself back into a box.</summary>
    internal void Replay(SKCanvas canvas, SKRect into)
    {
        canvas.Save();
        canvas.ClipRect(into);
        canvas.Translate(into.Left, into.Top);
        canvas.Scale(into.Width / Width, into.Height / Height);
        canvas.Translate(-_part.Left, -_part.Top);
        canvas.DrawPicture(_recording);
        canvas.Restore();
    }

    internal static Picture Read(string name, byte[] bytes)
    {
        using var data = SKData.CreateCopy(bytes);
        var recording = SKPicture.Deserialize(data) ?? throw new InvalidDataException("is no recorded drawing");
        return new Picture(name, recording, recording.CullRect);
    }

    private static (float X, float Y) ScaleOf(in SKMatrix matrix) =>
        (MathF.Sqrt((matrix.ScaleX * matrix.ScaleX) + (matrix.SkewY * matrix.SkewY)), MathF.Sqrt((matrix.SkewX * matrix.SkewX) + (matrix.ScaleY * matrix.ScaleY)));

    /// <summary>One paint for all, since a frame may draw hundreds of pictures and must allocate nothing.</summary>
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
