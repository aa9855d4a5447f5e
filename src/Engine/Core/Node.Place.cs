using System.Numerics;

namespace Engine;

/// <summary>Where a node stands: size, pivot and anchor, all centred unless set.</summary>
public partial class Node
{
    private static int _moves;

    private Matrix3x2 _toWorld = Matrix3x2.Identity;
    private int _toWorldAsOf = -1;
    private Vec2 _size;

    /// <summary>From the anchor in the parent to the own pivot, in the parent's units.</summary>
    public Vec2 At { get; set => Set(ref field, value); }

    /// <summary>Given, or that of the parent when <see cref="Fill"/> is set.</summary>
    public virtual Vec2 Size
    {
        get => Fill is { } rim && Parent != null ? new(Parent.Size.X - rim.Left - rim.Right, Parent.Size.Y - rim.Top - rim.Bottom) : _size;
        set => Set(ref _size, value);
    }

    /// <summary>When set, the node always fills its parent but for this rim.</summary>
    public Rim? Fill
    {
        get;
        set
        {
            field = value;
            Moved();
        }
    }

    /// <summary>The point of the own box that stands at <see cref="At"/> and about which it turns: (0, 0) is lower left, (1, 1) upper right.</summary>
    public Vec2 Pivot { get; set => Set(ref field, value); } = (0.5f, 0.5f);

    /// <summary>The point of the parent's box from which <see cref="At"/> counts, in the same way.</summary>
    public Vec2 Anchor { get; set => Set(ref field, value); } = (0.5f, 0.5f);

    public Vec2 Scale { get; set => Set(ref field, value); } = Vec2.One;

    /// <summary>Degrees, against the clock.</summary>
    public float Turn { get; set => Set(ref field, value); }

    /// <summary>Degrees about the upright and the level axis: the picture is squeezed by their cosine.</summary>
    public float TurnY { get; set => Set(ref field, value); }

    public float TurnX { get; set => Set(ref field, value); }

    /// <summary>Smaller is nearer, in the world only. Depths add up the tree, unscaled.</summary>
    public float Depth { get; set => Set(ref field, value); }

    public float WorldDepth
    {
        get => Depth + (Parent?.WorldDepth ?? 0);
        set => Depth = value - (Parent?.WorldDepth ?? 0);
    }

    /// <summary>Its place in the units of the outermost tree: canvas units on a canvas, world units in the world.</summary>
    public Vec2 WorldPlace
    {
        get => ToWorld.Translation;
        set => At = ((Vec2)Vector2.Transform(value, Inverse(Parent?.ToWorld ?? Matrix3x2.Identity))) - AnchorPoint;
    }

    public float WorldTurn
    {
        get => Turn + (Parent?.WorldTurn ?? 0);
        set => Turn = value - (Parent?.WorldTurn ?? 0);
    }

    public Vec2 WorldScale
    {
        get => Parent == null ? Scale : Scale * Parent.WorldScale;
        set
        {
            var above = Parent?.WorldScale ?? Vec2.One;
            Scale = (value.X / Solid(above.X), value.Y / Solid(above.Y));
        }
    }

    /// <summary>From own units (origin at the pivot, y up) to those of the outermost tree.</summary>
    public Matrix3x2 ToWorld
    {
        get
        {
            if (_toWorldAsOf == _moves)
                return _toWorld;
            _toWorld = Parent == null ? ToParent : ToParent * Parent.ToWorld;
            _toWorldAsOf = _moves;
            return _toWorld;
        }
    }

    /// <summary>From own units to the parent's.</summary>
    internal Matrix3x2 ToParent
    {
        get
        {
            var place = AnchorPoint + At;
            var scale = Scale;
            if (TurnX != 0 || TurnY != 0)
                scale *= (MathF.Cos(TurnY * (MathF.PI / 180)), MathF.Cos(TurnX * (MathF.PI / 180)));
            if (Turn == 0)
                return new Matrix3x2(scale.X, 0, 0, scale.Y, place.X, place.Y);
            var (sin, cos) = MathF.SinCos(Turn * (MathF.PI / 180));
            return new Matrix3x2(scale.X * cos, scale.X * sin, -scale.Y * sin, scale.Y * cos, place.X, place.Y);
        }
    }

    private Vec2 AnchorPoint
    {
        get
        {
            if (Parent == null)
                return Vec2.Zero;
            var at = Parent.PointOf(Anchor);
            if (Fill is { } rim)
                at += ((rim.Left - rim.Right) / 2, (rim.Bottom - rim.Top) / 2);
            return at;
        }
    }

    /// <summary>A point of the own box, (0, 0) lower left and (1, 1) upper right, in own units.</summary>
    public Vec2 PointOf(Vec2 share) => (share - Pivot) * Size;

    /// <summary>The middle of the own box, in own units.</summary>
    public Vec2 Middle => PointOf((0.5f, 0.5f));

    /// <summary>Own units to those of the outermost tree, and back.</summary>
    public Vec2 PointToWorld(Vec2 own) => Vector2.Transform(own, ToWorld);

    public Vec2 PointFromWorld(Vec2 world) => Vector2.Transform(world, Inverse(ToWorld));

    /// <summary>Whether a point, in own units, lies in the own box.</summary>
    public virtual bool Contains(Vec2 own)
    {
        var low = PointOf(Vec2.Zero);
        var high = PointOf(Vec2.One);
        return own.X >= low.X && own.X <= high.X && own.Y >= low.Y && own.Y <= high.Y;
    }

    /// <summary>Says that this node, and with it all below, stands elsewhere now.</summary>
    protected void Moved()
    {
        _moves++;
        Game.Looks.Change();
    }

    private protected static Matrix3x2 Inverse(Matrix3x2 matrix) => Matrix3x2.Invert(matrix, out var inverse) ? inverse : Matrix3x2.Identity;

    private static float Solid(float scale) => scale == 0 ? 1 : scale;

    private void Set<T>(ref T field, T value)
        where T : IEquatable<T>
    {
        if (field.Equals(value))
            return;
        field = value;
        Moved();
    }
}
