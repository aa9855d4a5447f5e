namespace Engine;

/// <summary>Free space at the four sides of a box.</summary>
public readonly record struct Rim(float Left, float Top, float Right, float Bottom)
{
    public static readonly Rim None = default;

    public static implicit operator Rim(float all) => new(all, all, all, all);
}
