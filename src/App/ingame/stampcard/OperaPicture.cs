using Corvane2018;
using Engine;

/// <summary>An opera's picture out of the downloaded ones. It covers the whole field; what does not fit is cut off evenly.</summary>
public sealed class OperaPicture : Node
{
    private readonly Image _image = new();

    public OperaPicture(string name)
        : base(name)
    {
        Fill = Rim.None;
        ClipRadius = 24;
        Children = [_image];
    }

    /// <summary>The old picture stays until the new one is there. Without any, the field is empty.</summary>
    public void Show(string sprite) => Run(async () =>
    {
        _image.Picture = (await AtlasManager.Instance.Get(Opera.Icons))?.GetSprite(sprite);
        if (_image.Picture is { } picture)
            _image.Size = new Vec2(picture.Width, picture.Height) * Math.Max(Size.X / picture.Width, Size.Y / picture.Height);
    });
}
