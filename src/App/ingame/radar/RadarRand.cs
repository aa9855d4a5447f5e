/*
 * A routine runs while the behaviour is enabled: it picks a random target for each axis, moves the
 * values there evenly over a second and starts again. Each value goes through SetParam, which
 * makes the chart rebuild, and into its label if there is one.
 */
using System.Collections;
using System.Globalization;
using Engine;

/// <summary>Lets a radar chart wander from one chance shape to the next, a second each.</summary>
public sealed class RadarRand : Behaviour
{
    private Routine? _routine;

    public required RadarChartGraphic radar { get; init; }

    /// <summary>What says the values, one for each axis, if wanted.</summary>
    public IReadOnlyList<Label> radarTexts { get; init; } = [];

    protected override void OnEnable() => _routine = StartRoutine(Wander());

    protected override void OnDisable() => _routine?.Stop();

    private IEnumerator Wander()
    {
        while (true)
        {
            // Read anew, so each leg starts where the last one stopped, a little short of its
            // target, without a jump.
            var from = Enumerable.Range(0, radar.Length).Select(axis => radar.GetParam(axis)!.percent).ToArray();
            var to = from.Select(_ => (float)Chance.Fraction()).ToArray();
            for (var time = Time.Delta; time < 1; time += Time.Delta)
            {
                for (var axis = 0; axis < from.Length; axis++)
                    Show(axis, from[axis] + ((to[axis] - from[axis]) * time));
                yield return null;
            }
        }
    }

    private void Show(int axis, float value)
    {
        var param = radar.GetParam(axis)!;
        param.percent = value;
        radar.SetParam(axis, param);
        if (axis < radarTexts.Count)
            radarTexts[axis].Text = value.ToString("F4", CultureInfo.InvariantCulture);
    }
}
