using SkiaSharp;

namespace Engine;

/// <summary>The ready pixels of all pictures, each with a clear border of one pixel. What was not shown for longest goes first.</summary>
internal static class PicturePixels
{
    private const long Room = 256 << 20;

    private static readonly Dictionary<Key, Kept> Images = [];
    private static readonly Lock Gate = new();
    private static long _size, _now;

    public static SKImage Of(Picture picture, int width, int height)
    {
        var key = new Key(picture, width, height);
        lock (Gate)
        {
            _now++;
            if (!Images.TryGetValue(key, out var kept))
            {
                kept = new Kept(Make(key));
                Images.Add(key, kept);
                _size += key.Bytes;
                if (_size > Room)
                    Shrink();
            }

            kept.LastShown = _now;
            return kept.Image;
        }
    }

    private static SKImage Make(Key key)
    {
        using var surface = SKSurface.Create(new SKImageInfo(key.Width + 2, key.Height + 2, SKColorType.Bgra8888, SKAlphaType.Premul));
        var canvas = surface.Canvas;
        canvas.ClipRect(SKRect.Create(1, 1, key.Width, key.Height));
        key.Picture.Replay(canvas, SKRect.Create(1, 1, key.Width, key.Height));
        return surface.Snapshot();
    }

    /// <summary>Images are left to the collector: a frame that is being drawn may still hold one.</summary>
    private static void Shrink()
    {
        foreach (var (key, _) in Images.Where(pair => pair.Value.LastShown < _now).OrderBy(pair => pair.Value.LastShown).ToArray())
        {
            if (_size <= Room / 2)
                return;
            Images.Remove(key);
            _size -= key.Bytes;
        }
    }

    private readonly record struct Key(Picture Picture, int Width, int Height)
    {
        public long Bytes => 4L * (Width + 2) * (Height + 2);
    }

    private sealed class Kept(SKImage image)
    {
        public SKImage Image { get; } = image;

        public long LastShown { get; set; }
    }
}
