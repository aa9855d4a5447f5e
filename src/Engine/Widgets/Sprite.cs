namespace Engine;

/// <summary>A picture in the world, where 100 pixels make one unit.</summary>
public class Sprite : Image
{
    public Sprite() { }

    /// <inheritdoc cref="Image(string)"/>
    public Sprite(string path)
        : base(path) { }

    protected override float Density => 100;
}
