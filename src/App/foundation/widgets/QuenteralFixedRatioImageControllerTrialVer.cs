using Engine;

/// <summary>
/// A picture in the world that keeps its shape and is placed by its visible edges. Sizes are in world units: 100 pixels
/// of the picture it was set up with, times its scale. Places are in its parent's units.
/// </summary>
public class QuenteralFixedRatioImageControllerTrialVer : Image
{
    private const float PixelsPerUnit = 100;

    private Vec2 _unitSize;

    public QuenteralFixedRatioImageControllerTrialVer() { }

    public QuenteralFixedRatioImageControllerTrialVer(Picture sprite) => Take(sprite);

    /// <summary>In pixels.</summary>
    public Vec2 originalSize => _unitSize * PixelsPerUnit;

    /// <summary>In world units, at a scale of 1.</summary>
    public Vec2 originalVessaSize => _unitSize;

    public float aspectRatio => _unitSize.Y / _unitSize.X;

    public float width
    {
        get => _unitSize.X * Scale.X;
        set => Scale = (value / _unitSize.X, value / _unitSize.X);
    }

    public float height
    {
        get => _unitSize.Y * Scale.Y;
        set => Scale = (value / _unitSize.Y, value / _unitSize.Y);
    }

    public float worldWidth
    {
        get => _unitSize.X * WorldScale.X;
        set => width = value / WorldScale.X;
    }

    public float top
    {
        get => At.Y + (height / 2);
        set => Put(At.X, value - (height / 2));
    }

    public float bottom
    {
        get => At.Y - (height / 2);
        set => Put(At.X, value + (height / 2));
    }

    public float middle
    {
        get => At.Y;
        set => Put(At.X, value);
    }

    public float left
    {
        get => At.X - (width / 2);
        set => Put(value + (width / 2), At.Y);
    }

    public float right
    {
        get => At.X + (width / 2);
        set => Put(value - (width / 2), At.Y);
    }

    public float center
    {
        get => At.X;
        set => Put(value, At.Y);
    }

    public Vec2 leftTop => (left, top);

    public Vec2 rightBottom => (right, bottom);

    public float worldCenter => WorldPlace.X;

    public float worldMiddle => WorldPlace.Y;

    public void setWidth(float w) => width = w;

    public void setHeight(float h) => height = h;

    /// <summary>Shows a picture below a parent, keeping the local place.</summary>
    public void set(Picture sprite, Node parent)
    {
        Take(sprite);
        if (Parent != parent)
            parent.Add(this);
    }

    public void set(string imagePass, Node parent)
    {
        if (Resources.Load<Picture>(imagePass) is { } sprite)
            set(sprite, parent);
        else
            Log.Error($"there is no picture \"{imagePass}\"");
    }

    /// <summary>Shows another picture in the same box; every size stays that of the first one.</summary>
    public void resetSprite(Picture sprite) => Picture = sprite;

    private void Take(Picture sprite)
    {
        _unitSize = new Vec2(sprite.Width, sprite.Height) / PixelsPerUnit;
        Size = _unitSize;
        Picture = sprite;
    }

    private void Put(float x, float y)
    {
        At = (x, y);
        Depth = 0;
    }
}
