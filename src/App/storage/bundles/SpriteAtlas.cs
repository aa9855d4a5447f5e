using Engine;

/// <summary>Pictures that come together and are taken by name.</summary>
public sealed class SpriteAtlas(string name, IReadOnlyList<Picture> sprites)
{
    public string Name => name;

    public IReadOnlyList<Picture> Sprites => sprites;

    public Picture? GetSprite(string sprite) => sprites.FirstOrDefault(picture => picture.Name == sprite);
}
