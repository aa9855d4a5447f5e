/*
 * Does arithmetic on pairs of floats, axis by axis, and converts tuples and System.Numerics
 * vectors implicitly, so that they can be mixed with it.
 */
using System.Numerics;

namespace Engine;

/// <summary>A place, size or factor in the units of whoever holds it; x right, y up. Written as a pair: <c>At = (0, 150)</c>.</summary>
public readonly record struct Vec2(float X, float Y)
{
    public static readonly Vec2 Zero = default;
    public static readonly Vec2 One = new(1, 1);

    public float Length => MathF.Sqrt((X * X) + (Y * Y));

    public static implicit operator Vec2((float X, float Y) pair) => new(pair.X, pair.Y);

    public static implicit operator Vector2(Vec2 v) => new(v.X, v.Y);

    public static implicit operator Vec2(Vector2 v) => new(v.X, v.Y);

    public static Vec2 operator +(Vec2 a, Vec2 b) => new(a.X + b.X, a.Y + b.Y);

    public static Vec2 operator -(Vec2 a, Vec2 b) => new(a.X - b.X, a.Y - b.Y);

    public static Vec2 operator -(Vec2 a) => new(-a.X, -a.Y);

    /// <summary>
    /// Each axis has its own factor: (2, 3) * (4, 5) gives (8, 15).
    /// </summary>
    public static Vec2 operator *(Vec2 a, Vec2 b) => new(a.X * b.X, a.Y * b.Y);

    public static Vec2 operator *(Vec2 a, float k) => new(a.X * k, a.Y * k);

    public static Vec2 operator /(Vec2 a, float k) => new(a.X / k, a.Y / k);

    /// <summary>
    /// The share is not clamped: from (0, 10) to (10, 20), 0.5 gives (5, 15) and 1.5 overshoots to
    /// (15, 25).
    /// </summary>
    public static Vec2 Mix(Vec2 from, Vec2 to, float share) => new(from.X + ((to.X - from.X) * share), from.Y + ((to.Y - from.Y) * share));

    /// <summary>
    /// The decimal mark stays a point whatever the system's language.
    /// </summary>
    public override string ToString() => FormattableString.Invariant($"({X:0.##}, {Y:0.##})");
}
