using SkiaSharp;

namespace Engine;

/// <summary>A picture in a box. Without a size of its own it takes the picture's.</summary>
public class Image : Node
{
    private bool _isSized;

    public Image() { }

    /// <param name="path">Where the picture lies among the resources. A missing one is a line in the log, and shows nothing.</param>
    public Image(string path)
    {
        Name = System.IO.Path.GetFileName(path);
        Picture = Resources.Load<Picture>(path);
        if (Picture == null)
            Log.Error($"there is no picture \"{path}\"");
    }

    public Picture? Picture
    {
        get;
        set
        {
            if (Redraw(ref field, value) && !_isSized && value != null)
                base.Size = new Vec2(value.Width, value.Height) / Density;
        }
    }

    public override Vec2 Size
    {
        get => base.Size;
        set
        {
            _isSized = true;
            base.Size = value;
        }
    }

    /// <summary>Fits the whole picture into the box without stretching it.</summary>
    public bool KeepsShape { get; set => Redraw(ref field, value); } = true;

    /// <summary>Corners of this rim keep their size when the picture fills the box.</summary>
    public Rim? Frame { get; set => Redraw(ref field, value); }

    /// <summary>How much of the picture is shown, from the left (or from below, see <see cref="FillsUpwards"/>).</summary>
    public float Share { get; set => Redraw(ref field, Math.Clamp(value, 0, 1)); } = 1;

    public bool FillsUpwards { get; set => Redraw(ref field, value); }

    /// <summary>How many units of the picture make one of the node's own.</summary>
    protected virtual float Density => 1;

    protected internal override bool HasLook => Picture != null;

    protected internal override void OnDraw(SKCanvas canvas)
    {
        if (Picture is not { } picture || Share <= 0)
            return;
        var box = new SKRect(0, 0, Size.X, Size.Y);
        if (Share < 1)
        {
            canvas.Save();
            canvas.ClipRect(FillsUpwards ? new SKRect(0, box.Bottom * (1 - Share), box.Right, box.Bottom) : new SKRect(0, 0, box.Right * Share, box.Bottom));
        }

        if (Frame is { } rim)
            picture.DrawFrame(canvas, box, rim, Tint);
        else
            picture.Draw(canvas, KeepsShape ? Fitted(picture, box) : box, Tint);
        if (Share < 1)
            canvas.Restore();
    }

    private static SKRect Fitted(Picture picture, SKRect box)
    {
        var scale = Math.Min(box.Width / picture.Width, box.Height / picture.Height);
        var (width, height) = (picture.Width * scale, picture.Height * scale);
        return SKRect.Create((box.Width - width) / 2, (box.Height - height) / 2, width, height);
    }
}
