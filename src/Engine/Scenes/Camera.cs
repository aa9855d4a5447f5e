using System.Numerics;

namespace Engine;

/// <summary>Looks at the world: half the height of the picture is its size. The one enabled last draws.</summary>
public sealed class Camera : Behaviour
{
    public const float DefaultSize = 5;

    private static readonly List<Camera> Working = [];

    public float Size
    {
        get;
        set
        {
            field = value;
            Game.Looks.Change();
        }
    } = DefaultSize;

    /// <summary>Looks from behind: x mirrored, depth reversed.</summary>
    public bool FromBehind
    {
        get;
        set
        {
            field = value;
            Game.Looks.Change();
        }
    }

    public static Camera? Current => Working.Count > 0 ? Working[^1] : null;

    /// <summary>From world units to canvas units, for the camera that draws now.</summary>
    public static Matrix3x2 WorldToCanvas
    {
        get
        {
            if (Current is not { } camera)
                return Matrix3x2.CreateScale(Canvas.Height / 2 / DefaultSize);
            var perUnit = Canvas.Height / 2 / camera.Size;
            return Matrix3x2.CreateTranslation(-camera.Node.WorldPlace)
                * Matrix3x2.CreateRotation(-camera.Node.WorldTurn * (MathF.PI / 180))
                * Matrix3x2.CreateScale(camera.FromBehind ? -perUnit : perUnit, perUnit);
        }
    }

    protected internal override void OnEnable()
    {
        Working.Add(this);
        Game.Looks.Change();
    }

    protected internal override void OnDisable()
    {
        Working.Remove(this);
        Game.Looks.Change();
    }

    internal static void Forget() => Working.Clear();
}
