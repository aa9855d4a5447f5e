/*
 * Turns vectors clockwise, with y pointing up: 90 degrees takes (0, 1) to (1, 0).
 */
using Engine;

public static class VectorUtility
{
    public static Vec2 RotRadianClockWise(Vec2 v, float rad)
    {
        var (sin, cos) = MathF.SinCos(rad);
        return ((v.X * cos) + (v.Y * sin), (v.Y * cos) - (v.X * sin));
    }

    public static Vec2 RotDegreeClockWise(Vec2 v, float degree) => RotRadianClockWise(v, degree * (MathF.PI / 180));
}
