namespace Engine;

/// <summary>How a motion spends its time: each gives the share of the way for a share of the time.</summary>
public static class Ease
{
    public static float Linear(float t) => t;

    public static float In(float t) => t * t;

    public static float Out(float t) => 1 - ((1 - t) * (1 - t));

    public static float InOut(float t) => t < 0.5f ? 2 * t * t : 1 - (2 * (1 - t) * (1 - t));

    public static float OutCubic(float t) => 1 - MathF.Pow(1 - t, 3);

    /// <summary>Goes a little too far and comes back: how paper lands.</summary>
    public static float OutBack(float t)
    {
        const float overshoot = 1.2f;
        var left = t - 1;
        return 1 + ((overshoot + 1) * left * left * left) + (overshoot * left * left);
    }

    public static float InBack(float t) => 1 - OutBack(1 - t);

    public static float InOutCirc(float t) => t < 0.5f
        ? (1 - MathF.Sqrt(1 - (4 * t * t))) / 2
        : (MathF.Sqrt(1 - MathF.Pow((-2 * t) + 2, 2)) + 1) / 2;

    public static float InOutBounce(float t) => t < 0.5f ? (1 - OutBounce(1 - (2 * t))) / 2 : (1 + OutBounce((2 * t) - 1)) / 2;

    public static float OutBounce(float t)
    {
        const float n = 7.5625f, d = 2.75f;
        return t switch
        {
            < 1 / d => n * t * t,
            < 2 / d => (n * (t -= 1.5f / d) * t) + 0.75f,
            < 2.5f / d => (n * (t -= 2.25f / d) * t) + 0.9375f,
            _ => (n * (t -= 2.625f / d) * t) + 0.984375f,
        };
    }
}
